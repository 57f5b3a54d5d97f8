import { View } from 'react-native';

import { PurchaseContext } from '@/hooks/plan/purchase';
import { OneClickReactivationSignup } from './OneClickReactivationSignup';
import { OneClickSuccessScreen } from './OneClickSuccessScreen';

interface Props {
  hasReactivated?: boolean;
  isSubscribed?: boolean;
  /** A code that is checked and applied as soon as the offer shows. */
  reactivationCoupon?: string;
  testID?: string;
}

/** Offers a former subscriber the plan that she had. */
export function OneClickReactivation({
  hasReactivated,
  isSubscribed,
  reactivationCoupon,
  testID,
}: Props) {
  return (
    <View testID={testID}>
      {hasReactivated && isSubscribed ? (
        <OneClickSuccessScreen />
      ) : (
        <PurchaseContext value="reactivation">
          <OneClickReactivationSignup reactivationCoupon={reactivationCoupon} />
        </PurchaseContext>
      )}
    </View>
  );
}
