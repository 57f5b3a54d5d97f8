import { useContext, useEffect, useId, useRef, useState } from 'react';
import { View } from 'react-native';

import { RevealContext } from '@/components/frames/pageScrolling';
import { useWrongFields } from '@/components/frames/useWrongFields';
import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { Input, type TextField } from '@/components/kit/inputs/Input';
import { NO_INPUT } from '@/components/kit/inputs/Input/fieldTypes';
import { tailwind } from '@/components/kit/style';
import { useAppDispatch } from '@/hooks/store';
import translate from '@/i18n';
import { clearCoupon } from '@/state/coupon/actions';
import { CouponMessage } from './CouponMessage';
import type { Refusal } from './useCouponCheck';
import { useOpenForm } from './useTypedCode';

export interface CouponFormProps {
  handleCancel?: () => void;
  /** The code in force, with which the field begins. */
  autoFillValue?: string;
  classes?: string;
  /** An empty field is complained of, not ignored. */
  allowEmptyCoupon?: boolean;
  isChecking: boolean;
  /** Of the last code that was checked. */
  refusal?: Refusal;
  onCheck: (code: string, onRefused?: () => void) => void;
}

/** In milliseconds. Sooner, the second half of a double press would land on something else. */
const SHOW_CHECK_AFTER = 500;

/** Takes a code, and shows why it was refused. */
export function CouponForm({
  handleCancel,
  autoFillValue = '',
  classes = '',
  allowEmptyCoupon = false,
  isChecking,
  refusal: lastRefusal,
  onCheck,
}: CouponFormProps) {
  const dispatch = useAppDispatch();
  const [typed, setTyped] = useState(autoFillValue);
  const [submitted, setSubmitted] = useState<'code' | 'nothing'>();
  const { fields, leadToWrongField } = useWrongFields();
  const messageId = useId();
  const field = useRef<TextField>(null);
  const reveal = useContext(RevealContext);
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  useEffect(() => () => dispatch(clearCoupon()), [dispatch]);

  // A form that was opened anew has had no code refused.
  const refusal = submitted && (submitted === 'code' ? lastRefusal : {});

  const code = typed.trim();
  const apply = () => {
    if (code) {
      setSubmitted('code');
      onCheck(code);
    } else if (allowEmptyCoupon) {
      setSubmitted('nothing');
      leadToWrongField();
    }
  };

  useOpenForm(() => {
    if (!code || code.toUpperCase() === autoFillValue.toUpperCase()) return undefined;
    setSubmitted('code');
    // The button that was pressed may be far away.
    onCheck(code, leadToWrongField);
    // On a slow line, the press would seem to do nothing. Once the code is good, the field is gone.
    setTimeout(() => field.current && reveal(field.current), SHOW_CHECK_AFTER);
    return code.toUpperCase();
  });

  return (
    <View style={tailwind(classes)}>
      <View style={tailwind(hasActiveZoomText ? '' : 'flex-row items-center gap-2')}>
        <View style={tailwind(hasActiveZoomText ? '' : 'flex-1')}>
          <Fieldset isSaving={isChecking} fields={fields}>
            <Input
              ref={field}
              InputTestID="coupon"
              placeholder={translate('coupon.enterPromo')}
              input={{ ...NO_INPUT, value: typed, onChange: setTyped }}
              height={hasActiveZoomText ? '16' : '12'}
              problemId={refusal && messageId}
              textInputClasses={refusal ? 'border-red-500' : ''}
              onSubmitEditing={apply}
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
            onPress={apply}
          >
            {translate('coupon.apply')}
          </ButtontWithLoader>
        </View>
      </View>
      <CouponMessage
        messageId={messageId}
        isCouponError={!!refusal}
        errorCode={refusal?.error}
        handleCancel={handleCancel}
      />
    </View>
  );
}
