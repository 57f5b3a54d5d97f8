import { View } from 'react-native';

import { Button } from '@/components/kit/buttons/Button';
import { Celebration } from '@/components/kit/drawings/Celebration';
import { Card } from '@/components/kit/layout/Card';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAppDispatch } from '@/hooks/store';
import translate from '@/i18n';
import { goToMain } from '@/navigation/navigationRef';
import { clearGiftCardError, type RedeemedGiftCard } from '@/state/giftCard/actions';
import { QuietLink } from '../QuietLink';
import { tellCredit } from './texts';

export function GiftCardApplied({ giftCard }: { giftCard?: RedeemedGiftCard }) {
  const dispatch = useAppDispatch();
  return (
    <Card classes="pt-6 pb-3">
      <View role="status" style={tailwind('items-center mb-6')}>
        <Celebration width={200} />
        <TitleText role="heading" text={tellCredit(giftCard)} classes="text-xl text-center mt-4" />
      </View>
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
