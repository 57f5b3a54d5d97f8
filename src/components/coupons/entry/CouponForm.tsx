import { useContext, useEffect, useState } from 'react';
import { View } from 'react-native';

import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { Input } from '@/components/kit/inputs/Input';
import { NO_INPUT } from '@/components/kit/inputs/Input/fieldTypes';
import { tailwind } from '@/components/kit/style';
import { useAppDispatch } from '@/hooks/store';
import translate from '@/i18n';
import { clearCoupon } from '@/state/coupon/actions';
import { CouponMessage } from './CouponMessage';
import type { Refusal } from './useCouponCheck';

export interface CouponFormProps {
  handleCancel?: () => void;
  setShowCouponForm?: (isShown: boolean) => void;
  /** What the field begins with. */
  autoFillValue?: string;
  classes?: string;
  /** An empty field is complained of, not ignored. */
  allowEmptyCoupon?: boolean;
  isChecking: boolean;
  /** Gives the refusal, null when the code is in force, and nothing where there is nothing to say. */
  onCheck: (code: string) => Promise<Refusal | null | undefined>;
}

/** Checks a code. A good one becomes the coupon in force and closes the form. */
export function CouponForm({
  handleCancel,
  setShowCouponForm,
  autoFillValue = '',
  classes = '',
  allowEmptyCoupon = false,
  isChecking,
  onCheck,
}: CouponFormProps) {
  const dispatch = useAppDispatch();
  const [typed, setTyped] = useState(autoFillValue);
  const [refusal, setRefusal] = useState<Refusal>();
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  useEffect(() => () => dispatch(clearCoupon()), [dispatch]);

  const apply = async () => {
    const code = typed.trim();
    if (!code) {
      if (allowEmptyCoupon) setRefusal({});
      return;
    }
    setRefusal(undefined);
    const answer = await onCheck(code);
    if (answer) setRefusal(answer);
    else if (answer === null) setShowCouponForm?.(false);
  };

  return (
    <View style={tailwind(classes)}>
      <View style={tailwind(hasActiveZoomText ? '' : 'flex-row items-center gap-2')}>
        <View style={tailwind(hasActiveZoomText ? '' : 'flex-1')}>
          <Fieldset isSaving={isChecking}>
            <Input
              InputTestID="coupon"
              placeholder={translate('coupon.enterPromo')}
              input={{ ...NO_INPUT, value: typed, onChange: setTyped }}
              height={hasActiveZoomText ? '16' : '12'}
              textInputClasses={refusal ? 'border-red-500' : ''}
              onSubmitEditing={() => void apply()}
            />
          </Fieldset>
        </View>
        <View style={tailwind(hasActiveZoomText ? 'mt-2' : 'w-24 mt-2')}>
          <ButtontWithLoader
            testID="coupon-apply"
            variant="SECONDARY"
            buttonClasses="px-1"
            textClasses="text-sm"
            isLoading={isChecking}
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
