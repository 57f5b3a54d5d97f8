/*
 * Renders a strip from what `useCardExpiry` tells: nothing while neither flag is set, a pink one
 * for an expired card, or a yellow one with the days that are left. Both strips end in the same
 * link, which opens `UserPayment` in the account with `directToEditScreen` set.
 */
import { View } from 'react-native';

import { useCardExpiry } from '@/hooks/cardExpiry';
import { useAccountNavigation } from '@/hooks/navigation';
import translate from '@/i18n';
import { IS_IOS } from '@/services/device/platform';
import { BaseText } from '@/components/kit/text/BaseText';
import { LinkText } from '@/components/kit/text/LinkText';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { tWithComponent } from '@/components/kit/text/tWithComponent';

/** Warns of a card on file that expires soon or has expired, and leads to where it is replaced. */
export function CreditCardStatusBanner() {
  const expiry = useCardExpiry();
  const openInAccount = useAccountNavigation();
  // A missing expiry record ends here too, as both flags are read through `?.`.
  if (!expiry?.isExpired && !expiry?.isExpiringSoon) return null;
  // The key is needed because the link is an item of the text array in both strips.
  const link = (
    <LinkText
      key="link"
      text={translate('creditCardStatus.updateNow')}
      classes="text-xs text-teal-dark underline"
      onPress={() => openInAccount('UserPayment', { directToEditScreen: true })}
    />
  );
  // If both flags are set, the expired strip wins.
  return expiry.isExpired ? (
    // On iOS it reaches the edges of the page.
    <View style={tailwind(`px-4 py-3 mb-2 bg-pink-light ${IS_IOS ? '-mx-4' : 'rounded-md'}`)}>
      <BaseText text={[translate('creditCardStatus.cardExpired'), ' ', link]} numberOfLines={0} />
    </View>
  ) : (
    <View style={tailwind('px-4 py-3 mb-2 bg-yellow rounded-md')}>
      <BaseText
        text={[
          ...tWithComponent(translate('creditCardStatus.cardExpiringSoon'), [
            <TitleText key="days" text={expiry.daysUntilExpiry} classes="text-xs" />,
          ]),
          ' ',
          link,
        ]}
        numberOfLines={0}
      />
    </View>
  );
}
