import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { Input } from '@/components/kit/inputs/Input';
import { NO_INPUT } from '@/components/kit/inputs/Input/fieldTypes';
import { tailwind } from '@/components/kit/style';
import { showErrorToast } from '@/components/kit/toasts';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useRequest } from '@/hooks/useRequest';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { clearCoupon, fetchCoupon, fetchIsCouponValid } from '@/state/coupon/actions';
import { getCouponError } from '@/state/coupon/texts';
import type { CouponRecord } from '@/state/coupon/types';
import { CART_TYPES } from '@/state/delivery/cartTypes';
import { CouponLink } from './CouponLink';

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
  const [typed, setTyped] = useState(autoFillValue);
  const [complaint, setComplaint] = useState<string>();
  useEffect(() => () => dispatch(clearCoupon()), [dispatch]);

  const apply = async () => {
    const code = typed.trim();
    if (!code) {
      if (allowEmptyCoupon) setComplaint(getCouponError(undefined));
      return;
    }
    setComplaint(undefined);
    const answer = await send(
      isSubscriptionForm || !userId
        ? fetchIsCouponValid(code)
        : fetchCoupon({ code, userId, cartOrigin }),
    );
    if (!answer) return;
    const { coupon } = answer.state.couponReducer;
    if (answer.ok && !isCouponErrorEval(coupon)) {
      setShowCouponForm?.(false);
      return;
    }
    const text = getCouponError(coupon.error);
    setComplaint(text);
    showErrorToast({ text, position: 'top', showErrorIcon: true });
  };

  return (
    <View style={tailwind(classes)}>
      <View style={tailwind('flex-row items-start gap-2')}>
        <View style={tailwind('flex-1')}>
          <Input
            InputTestID="coupon"
            placeholder={translate('coupon.enterPromo')}
            input={{ ...NO_INPUT, value: typed, onChange: setTyped }}
            meta={{ touched: true, error: complaint }}
            readOnly={isPending}
            onSubmitEditing={() => void apply()}
          />
        </View>
        <View style={tailwind('w-28 mt-2')}>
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
      <CouponLink text={translate('buttons.cancel')} onPress={handleCancel} />
    </View>
  );
}
