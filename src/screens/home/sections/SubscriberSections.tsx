import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { GrowingPart } from '@/components/frames/GrowingPart';
import { ChangeShield } from '@/components/kit/overlays/ChangeShield';
import { tailwind } from '@/components/kit/style';
import { useAppSelector } from '@/hooks/store';
import { useLatch } from '@/hooks/timing/useLatch';
import { GeneralMessageBanner } from '../blocks/GeneralMessageBanner';
import { useGeneralMessageApp } from '../blocks/useGeneralMessageApp';
import { HomeDeliveries } from '../deliveries/HomeDeliveries';
import { KeptRoom } from '@/components/kit/placeholders/KeptRoom';
import { selectAreOffersAwaited } from '@/state/coupon/offers';
import { selectIsInvited } from '../selectors';
import { ForYouSection } from './ForYouSection';
import { HomeGreeting } from './HomeGreeting';
import { ReferralBanner } from './ReferralBanner';
import { useRememberedBanners } from './useRememberedBanners';

interface Props {
  /** Stands above them, and may come late too. */
  notice?: ReactNode;
  /** The week whose discount sheet is open. */
  discountDate?: string;
  openDiscountBottomSheet: (date: string) => void;
}

export function SubscriberSections({ notice, discountDate, openDiscountBottomSheet }: Props) {
  const message = useGeneralMessageApp();
  const hadMessage = useAppSelector((state) => !!state.deliveryReducer.homeBanners?.hasMessage);
  // The weeks show at once from what was saved. The banners between them have their room kept.
  const areOffersKnown = useLatch(!useAppSelector(selectAreOffersAwaited));
  const wasLeft = useLatch(!useIsFocused());
  const isInvited = useAppSelector(selectIsInvited);
  useRememberedBanners();
  return (
    <>
      {/* The invitation can be closed. If none comes, its room goes when the page is out of sight. */}
      <GrowingPart keepsHeight={!isInvited && !wasLeft}>
        {notice}
        <View style={tailwind('gap-3 px-4 pt-3')}>
          <HomeGreeting />
          <GeneralMessageBanner {...message} />
          {!message && hadMessage && !areOffersKnown && (
            <KeptRoom>
              <GeneralMessageBanner title=" " description={' \n '} />
            </KeptRoom>
          )}
          <ReferralBanner areOffersKnown={areOffersKnown} discountDate={discountDate} />
        </View>
      </GrowingPart>
      <View>
        <HomeDeliveries
          areOffersKnown={areOffersKnown}
          openDiscountBottomSheet={openDiscountBottomSheet}
        />
        {/* At the top of the page, a message that comes late pushes the weeks down. */}
        <ChangeShield subject="" state={!!message} />
      </View>
      <ForYouSection />
    </>
  );
}
