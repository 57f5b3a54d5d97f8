import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { News } from '@/components/kit/notices/News';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';

interface Props {
  text: string;
  onRetry: () => void;
  testID: string;
}

/** Says that a part of the page could not be had, without taking the rest of it away. */
export function SummaryNotice({ text, onRetry, testID }: Props) {
  return (
    <News
      says={text}
      style={tailwind('flex-row flex-wrap items-center gap-3 mb-3 p-3 rounded-md bg-golden-light')}
    >
      <BaseText text={text} classes="flex-1 min-w-40 text-sm" />
      <ButtonWithLogAnalyticsOnPress testID={testID} variant="SECONDARY" isSmall onPress={onRetry}>
        {translate('failure.tryAgain')}
      </ButtonWithLogAnalyticsOnPress>
    </News>
  );
}
