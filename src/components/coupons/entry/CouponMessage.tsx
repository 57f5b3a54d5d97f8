/*
 * Shows the line below the code field: the reason for a refusal, if there is one, and always the
 * link to cancel. The flag decides whether a reason shows, not the error code, so a refusal
 * without a code still gets a text.
 */
import { useContext } from 'react';
import { View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { News } from '@/components/kit/notices/News';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';
import { getCouponError } from '@/state/coupon/texts';
import type { CouponModel } from '@/state/coupon/types';
import { CouponLink } from './CouponLink';

interface Props {
  /**
   * The form gives the same id to its input, which ties the message to the field.
   */
  messageId?: string;
  errorCode?: CouponModel['error'];
  isCouponError?: boolean;
  handleCancel?: () => void;
}

/** Below the field: why the code was refused, and the way out of the form. */
export function CouponMessage({
  messageId,
  errorCode,
  isCouponError = false,
  handleCancel,
}: Props) {
  // Without a message the link stands alone and needs no stacking, even with enlarged text.
  const isStacked = useContext(DeviceInfoContext).hasActiveZoomText && isCouponError;
  const verdict = getCouponError(errorCode);
  return (
    <View style={tailwind(isStacked ? 'mt-2' : 'flex-row items-center gap-2')}>
      {isCouponError && (
        <News id={messageId} accessible says={verdict} style={tailwind('flex-shrink')}>
          <BaseText testID="coupon-error" text={verdict} classes="text-red-500" />
        </News>
      )}
      <CouponLink text={translate('buttons.cancel')} onPress={handleCancel} />
    </View>
  );
}
