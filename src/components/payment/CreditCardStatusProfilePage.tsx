import { View } from 'react-native';

import { CCWarning } from '@/components/kit/drawings/payment';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { tWithComponent } from '@/components/kit/text/tWithComponent';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';

/** Warns of a card on file that has expired or soon will. */
export function CreditCardStatusProfilePage() {
  const expiry = useAppSelector((state) => state.paymentReducer.paymentInfo?.expiryInfo);
  if (!expiry?.isExpired && !expiry?.isExpiringSoon) return null;
  const text = expiry.isExpired
    ? translate('creditCardStatus.cardExpiredProfilePage')
    : tWithComponent(translate('creditCardStatus.cardExpiringSoonProfilePage'), [
        <TitleText key="days" text={expiry.daysUntilExpiry} classes="text-sm text-red-500" />,
      ]);
  return (
    <View style={tailwind('flex-row items-center gap-3 p-3 mb-3 bg-red-50 rounded-sm')}>
      <CCWarning />
      <BaseText text={text} classes="flex-1 text-sm text-red-500" />
    </View>
  );
}
