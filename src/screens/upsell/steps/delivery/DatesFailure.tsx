import { News } from '@/components/kit/notices/News';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { PressableText } from '@/components/kit/text/PressableText';
import translate from '@/i18n';

/** Stands under a date field whose calendar has nothing to offer. */
export const DatesFailure = ({ onRetry }: { onRetry: () => void }) => (
  <News says={translate('signUpSteps.datesFailed')} style={tailwind('mt-2')}>
    <BaseText text={translate('signUpSteps.datesFailed')} classes="text-sm text-red-500" />
    <PressableText
      text={translate('failure.tryAgain')}
      classes="min-h-11 justify-center self-start"
      textClasses="text-sm text-teal underline"
      onPress={onRetry}
    />
  </News>
);
