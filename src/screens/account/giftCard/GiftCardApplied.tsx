/*
 * Shows the credit that a redeemed card has brought, with a way to the main page and a way back to
 * the form. The way back is no navigation: clearing the gift card state in the store takes it out
 * of SUCCESS, and GiftCardScreen then renders the form in place of this card.
 */
import { Button } from '@/components/kit/buttons/Button';
import { Celebration } from '@/components/kit/drawings/Celebration';
import { Card } from '@/components/kit/layout/Card';
import { News } from '@/components/kit/notices/News';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAppDispatch } from '@/hooks/store';
import translate from '@/i18n';
import { goToMain } from '@/navigation/goToMain';
import { clearGiftCardError, type RedeemedGiftCard } from '@/state/giftCard/actions';
import { QuietLink } from '../QuietLink';
import { tellCredit } from './texts';

export function GiftCardApplied({ giftCard }: { giftCard?: RedeemedGiftCard }) {
  const dispatch = useAppDispatch();
  // One text for both the heading and what News is told to say, so the two can't differ.
  const title = tellCredit(giftCard);
  return (
    <Card classes="pt-6 pb-3">
      <News says={title} style={tailwind('items-center mb-6')}>
        <Celebration width={200} />
        <TitleText role="heading" text={title} classes="text-xl text-center mt-4" />
      </News>
      <Button testID="gift-card__shop-now" isFullLength onPress={() => goToMain()}>
        {translate('buttons.shopNow')}
      </Button>
      <QuietLink
        testID="use-another-coupon"
        text={translate('coupon.useAnotherGiftCard')}
        onPress={() => dispatch(clearGiftCardError())}
      />
    </Card>
  );
}
