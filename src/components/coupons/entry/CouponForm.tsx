/*
 * Takes a promo code, has it checked and shows a refusal below the field. The typed text lives in
 * the caller's entry, not in the form. The check is the one the page shares, if a context provides
 * it, or else the form's own. Applying writes the trimmed code to the entry first and then starts
 * the check, which reads it from there.
 */
import { useContext, useEffect, useId, useState } from 'react';
import { View } from 'react-native';

import { useWrongFields } from '@/components/frames/useWrongFields';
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
import { PageCheckContext } from './useCheckBeforeBuying';
import type { CodeEntry } from './useCodeEntry';
import { useCouponCheck, type CheckedFor } from './useCouponCheck';

export interface CouponFormProps extends CheckedFor {
  entry: CodeEntry;
  handleCancel?: () => void;
  classes?: string;
  /** An empty field is complained of, not ignored. */
  allowEmptyCoupon?: boolean;
}

/** Takes a code, and shows why it was refused. */
export function CouponForm({
  entry,
  handleCancel,
  classes = '',
  allowEmptyCoupon = false,
  ...checkedFor
}: CouponFormProps) {
  const dispatch = useAppDispatch();
  const ownCheck = useCouponCheck(entry, checkedFor);
  // The form's own check is set up even when the page has one, because hooks can't be called
  // conditionally. With a shared check, the form shows the same progress and refusal as the button
  // that buys.
  const { check, isChecking, refusal: codeRefusal } = useContext(PageCheckContext) ?? ownCheck;
  // Never set back to false. Typing hides the complaint because it also needs an empty field, and
  // emptying the field again brings it back.
  const [isCodeMissed, setCodeMissed] = useState(false);
  const { fields, leadToWrongField } = useWrongFields();
  const messageId = useId();
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  // The effect consists of its cleanup: nothing happens on mount, and clearCoupon goes out when
  // the form leaves the screen.
  useEffect(() => () => dispatch(clearCoupon()), [dispatch]);

  const { typed = '' } = entry;
  const code = typed.trim();
  // The empty object is a refusal without an error code. It is truthy, so the field turns red, and
  // the message falls back to the general text.
  const refusal = isCodeMissed && !code ? {} : codeRefusal;
  const apply = () => {
    if (code) {
      // The code in force may not have been typed here.
      entry.type(code);
      // Has to follow entry.type(), since the check reads the entry at once and does not wait for
      // a render.
      check();
    } else if (allowEmptyCoupon) {
      setCodeMissed(true);
      leadToWrongField();
    }
  };

  return (
    <View style={tailwind(classes)}>
      <View style={tailwind(hasActiveZoomText ? '' : 'flex-row items-center gap-2')}>
        <View style={tailwind(hasActiveZoomText ? '' : 'flex-1')}>
          <Fieldset isSaving={isChecking} fields={fields} onSubmit={apply}>
            <Input
              InputTestID="coupon"
              placeholder={translate('coupon.enterPromo')}
              keyboardType="ascii-capable"
              selectTextOnFocus
              input={{ ...NO_INPUT, value: typed, onChange: entry.type }}
              height={hasActiveZoomText ? '16' : '12'}
              problemId={refusal && messageId}
              textInputClasses={refusal ? 'border-red-500' : ''}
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
