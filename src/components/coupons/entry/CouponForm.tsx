import { useContext, useEffect, useState } from 'react';
import { View } from 'react-native';

import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Input } from '@/components/kit/inputs/Input';
import { NO_INPUT } from '@/components/kit/inputs/Input/fieldTypes';
import { tailwind } from '@/components/kit/style';
import { hideToast, showErrorToast } from '@/components/kit/toasts';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useIsShown } from '@/hooks/useIsShown';
import { useRequest } from '@/hooks/useRequest';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { clearCoupon, fetchCoupon, fetchIsCouponValid } from '@/state/coupon/actions';
import { getCouponError } from '@/state/coupon/texts';
import type { CouponRecord } from '@/state/coupon/types';
import { CART_TYPES } from '@/state/delivery/cartTypes';
import { CouponMessage } from './CouponMessage';

export interface CouponFormProps {
  handleCancel?: () => void;
  setShowCouponForm?: (isShown: boolean) => void;
  /** What the field begins with. */
  autoFillValue?: string;
  classes?: string;
  /** Checks the code for a subscription, not for a cart. */
  isSubscriptionForm?: boolean;
  /** An empty field is complained of, not ignored. */
  allowEmptyCoupon?: boolean;
  cartOrigin?: string;
}

const isCouponErrorEval = ({ state, error, isValid }: CouponRecord): boolean =>
  state === STATES.ERROR || !!error || isValid === false;

/** Checks a code. A good one becomes the coupon in force and closes the form. */
export function CouponForm({
  handleCancel,
  setShowCouponForm,
  autoFillValue = '',
  classes = '',
  isSubscriptionForm = false,
  allowEmptyCoupon = false,
  cartOrigin = CART_TYPES.CURATED,
}: CouponFormProps) {
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => state.userReducer.user?.id);
  const { send, isPending } = useRequest();
  const isWanted = useIsShown();
  const [typed, setTyped] = useState(autoFillValue);
  const [refusal, setRefusal] = useState<Pick<CouponRecord, 'error'>>();
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  useEffect(() => () => dispatch(clearCoupon()), [dispatch]);

  const apply = async () => {
    const code = typed.trim();
    if (!code) {
      if (allowEmptyCoupon) setRefusal({});
      return;
    }
    // The refusal of the last code must not stand beside the success of this one.
    if (refusal) hideToast();
    setRefusal(undefined);
    const check = { isEntered: true, isWanted };
    const answer = await send(
      isSubscriptionForm || !userId
        ? fetchIsCouponValid(code, check)
        : fetchCoupon({ code, userId, cartOrigin, ...check }),
    );
    if (!answer) return;
    const { coupon } = answer.state.couponReducer;
    if (answer.ok && !isCouponErrorEval(coupon)) {
      setShowCouponForm?.(false);
      return;
    }
    setRefusal({ error: coupon.error });
    showErrorToast({ text: getCouponError(coupon.error), position: 'top', showErrorIcon: true });
  };

  return (
    <View style={tailwind(classes)}>
      <View style={tailwind(hasActiveZoomText ? '' : 'flex-row items-center gap-2')}>
        <View style={tailwind(hasActiveZoomText ? '' : 'flex-1')}>
          <Input
            InputTestID="coupon"
            placeholder={translate('coupon.enterPromo')}
            input={{ ...NO_INPUT, value: typed, onChange: setTyped }}
            height={hasActiveZoomText ? '16' : '12'}
            textInputClasses={refusal ? 'border-red-500' : ''}
            readOnly={isPending}
            onSubmitEditing={() => void apply()}
          />
        </View>
        <View style={tailwind(hasActiveZoomText ? 'mt-2' : 'w-24 mt-2')}>
          <ButtontWithLoader
            testID="coupon-apply"
            variant="SECONDARY"
            buttonClasses="px-1"
            textClasses="text-sm"
            isLoading={isPending}
            onPress={() => void apply()}
          >
            {translate('coupon.apply')}
          </ButtontWithLoader>
        </View>
      </View>
      <CouponMessage
        isCouponError={!!refusal}
        errorCode={refusal?.error}
        handleCancel={handleCancel}
      />
    </View>
  );
}
