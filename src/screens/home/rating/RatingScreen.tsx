import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, type ComponentRef } from 'react';
import { Keyboard, Platform, TextInput, type View } from 'react-native';

import { useBackPress } from '@/components/kit/overlays/useBackPress';
import { BottomSheetWrapper, type SheetHandle } from '@/components/kit/sheets/BottomSheetWrapper';
import type { SheetBody } from '@/components/kit/sheets/Sheet';
import { useRewardsNavigation } from '@/hooks/navigation';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { useIsEligibleForReactivation } from '@/hooks/plan/upsell';
import { useRequest } from '@/hooks/useRequest';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { EXPIRY_TIMES, expirySet } from '@/state/expiry/actions';
import { entityName, postRatingsV2, resetRatings } from '@/state/rating/actions';
import type { OrderToRate } from '@/state/rating/types';
import { constructPayload, type Choices } from './choices';
import { RatingForm } from './RatingForm';

const SNAP_POINTS = ['90%', '30%'] as const;
const ROOM_ABOVE_FIELD = 16;

/** Asks how the latest delivery was. Another order begins with a sheet of its own. */
export function RatingScreen() {
  const order = useAppSelector((state) => state.ratingReducer.orderToRate);
  return order ? <RatingSheet key={order.orderId} order={order} /> : null;
}

function RatingSheet({ order }: { order: OrderToRate }) {
  const { dispatch, getState } = useAppStore();
  const openInRewards = useRewardsNavigation();
  const userId = useAppSelector((state) => state.userReducer.user?.id);
  const isEligibleForReactivation = useIsEligibleForReactivation();
  const { send, isPending: isSaving, error } = useRequest();
  const sheet = useRef<SheetHandle>(null);
  const body = useRef<SheetBody>(null);
  const form = useRef<ComponentRef<typeof View>>(null);

  // Once the alert is drawn and the button has its focus back: either would stop the movement.
  useEffect(() => {
    if (error) body.current?.scrollTo({ y: 0, animated: true });
  }, [error]);

  // An iPhone looks for the field only before the sheet has made room for the keyboard.
  useEffect(() => {
    if (Platform.OS !== 'ios') return undefined;
    const listener = Keyboard.addListener('keyboardDidShow', () => {
      if (!form.current) return;
      TextInput.State.currentlyFocusedInput()?.measureLayout(form.current, (_x, y) =>
        body.current?.scrollTo({ y: Math.max(0, y - ROOM_ABOVE_FIELD), animated: true }),
      );
    });
    return () => listener.remove();
  }, []);

  const putOff = () => {
    dispatch(resetRatings());
    dispatch(expirySet(entityName, EXPIRY_TIMES.RATINGS_SKIP, true));
  };

  const onRest = (index: number) => {
    if (index !== -1) return;
    // Read anew: the sheet can finish its movement after the order has been saved.
    const { orderToRate, postState } = getState().ratingReducer;
    // The stars are kept until the service has them.
    if (postState === STATES.FETCHING) sheet.current?.present();
    else if (orderToRate?.orderId === order.orderId) putOff();
  };

  const close = () => {
    if (!isSaving) sheet.current?.close();
  };
  useBackPress(useIsFocused(), close);

  const onSave = (choices: Choices) => {
    if (!userId) return;
    const payload = constructPayload(userId, order, choices);
    if (payload.products.length === 0) {
      putOff();
      if (!isEligibleForReactivation) openInRewards('UnifiedReferral');
      return;
    }
    // A success takes the order, and so this sheet, away. The middleware says thank you.
    void send(postRatingsV2(payload));
  };

  return (
    <BottomSheetWrapper
      ref={sheet}
      bodyRef={body}
      isModal={false}
      snapPoints={SNAP_POINTS}
      isScrollView
      enableDynamicSizing
      showOverlay={false}
      panToClose={!isSaving}
      isLoweredByHandle
      // Otherwise an iPhone's keyboard pushes the handle beneath the clock.
      keyboardBehavior="extend"
      keyboardBlurBehavior="restore"
      accessibilityLabel={translate('ratings.subTitle')}
      onDismiss={onRest}
    >
      <RatingForm
        ref={form}
        order={order}
        isSaving={isSaving}
        hasFailed={!!error}
        onSave={onSave}
        onSkip={close}
      />
    </BottomSheetWrapper>
  );
}
