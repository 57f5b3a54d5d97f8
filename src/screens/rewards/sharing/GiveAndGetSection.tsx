/*
 * Shows the customer's referral offer with the amounts that each side gets, and a button that
 * shares its link. The offer comes from `useUserPromotions`; this section doesn't fetch it, it
 * draws what is there. The link goes through `useShareLink`, which opens the share sheet at most
 * once in three seconds.
 */
import { View } from 'react-native';

import { Button } from '@/components/kit/buttons/Button';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { formatMoney } from '@/formatting/money';
import { useUserPromotions } from '@/hooks/promotions';
import translate from '@/i18n';
import { useShareLink } from './useShareLink';

/** The customer's own link, and what it is worth to both sides. */
export function GiveAndGetSection() {
  const offer = useUserPromotions().userPromotions?.giveget;
  // Called before the early return, because hooks must run in the same order on each render. Until
  // there is an offer the link is undefined, and sharing does nothing.
  const share = useShareLink(offer?.shareable_url, 3_000);
  if (!offer?.is_active) return null;
  // Whole dollars, put into both the title and the description.
  const amounts = {
    give: formatMoney(offer.give, { decimalPlaces: 0 }),
    get: formatMoney(offer.get, { decimalPlaces: 0 }),
  };
  return (
    <View style={tailwind('gap-1 pt-5 border-t border-grey')}>
      <TitleText text={translate('shareField.giveAndGet.title', amounts)} classes="text-base" />
      <BaseText
        text={translate('shareField.giveAndGet.description', amounts)}
        classes="text-sm text-grey-dark"
      />
      <Button
        testID="give-and-get__share-button"
        variant="SECONDARY"
        isFullLength
        isDisabled={!offer.shareable_url}
        buttonClasses="mt-2"
        onPress={() => share()}
      >
        {translate('buttons.share')}
      </Button>
    </View>
  );
}
