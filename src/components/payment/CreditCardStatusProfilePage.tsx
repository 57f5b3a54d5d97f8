/*
 * Draws a red notice with a card icon when the expiry hook reports a card that has expired or is
 * close to it, and nothing otherwise.
 */
import { View } from 'react-native';

import { CCWarning } from '@/components/kit/drawings/payment';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { tWithComponent } from '@/components/kit/text/tWithComponent';
import { useCardExpiry } from '@/hooks/cardExpiry';
import translate from '@/i18n';

/** Warns of a card on file that has expired or soon will. */
export function CreditCardStatusProfilePage({ classes = 'mb-3' }: { classes?: string }) {
  const expiry = useCardExpiry();
  // Also leaves when the hook returns nothing, so `expiry` is certain to be there below.
  if (!expiry?.isExpired && !expiry?.isExpiringSoon) return null;
  // Expired wins if both flags are set. Only the other text carries the number of days, as an
  // element of its own inside the sentence.
  const text = expiry.isExpired
    ? translate('creditCardStatus.cardExpiredProfilePage')
    : tWithComponent(translate('creditCardStatus.cardExpiringSoonProfilePage'), [
        <TitleText key="days" text={expiry.daysUntilExpiry} classes="text-sm text-red-500" />,
      ]);
  return (
    <View style={tailwind(`flex-row items-center gap-3 p-3 bg-red-50 rounded-sm ${classes}`)}>
      <CCWarning />
      <BaseText text={text} classes="flex-1 text-sm text-red-500" />
    </View>
  );
}
