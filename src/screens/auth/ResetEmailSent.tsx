import { DeliveryTruck } from '@/components/kit/drawings/DeliveryTruck';
import { News } from '@/components/kit/notices/News';
import { BaseText } from '@/components/kit/text/BaseText';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';

/** Says the same whether the address has an account or not. */
export const ResetEmailSent = () => (
  <News says={translate('forgotPassword.sent')} style={tailwind('items-center px-4')}>
    <DeliveryTruck width={128} />
    <TitleText text={translate('forgotPassword.sent')} role="heading" classes="text-2xl mt-6" />
    <BaseText
      text={translate('forgotPassword.sentSubtext')}
      classes="text-base text-grey-dark text-center mt-2"
    />
  </News>
);
