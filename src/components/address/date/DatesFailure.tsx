import { News } from '@/components/kit/notices/News';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { PressableText } from '@/components/kit/text/PressableText';
import translate from '@/i18n';

/** Stands under a date field whose dates may be missing, or out of date. */
export const DatesFailure = ({ onRetry }: { onRetry: () => void }) => (
  <News says={translate('deliveryAddress.dates.failed')} style={tailwind('mt-2')}>
    <BaseText text={translate('deliveryAddress.dates.failed')} classes="text-sm text-red-500" />
    <PressableText
      text={translate('failure.tryAgain')}
      classes="min-h-11 justify-center self-start"
      textClasses="text-sm text-teal underline"
      onPress={onRetry}
    />
  </News>
);
