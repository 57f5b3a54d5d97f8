import TicketPercent from 'lucide-react-native/icons/ticket-percent';
import { useState } from 'react';
import { View } from 'react-native';

import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { getColor, tailwind } from '@/components/kit/style';
import { useSelectedPlan } from '@/hooks/plan/purchase';
import { useAppSelector } from '@/hooks/store';
import { selectCouponInForce } from '@/state/coupon/selectors';
import type { SelectedPlan } from '@/state/upsell/types';
import { replaceTextHTMLEntities } from '@/utilities/html';
import { multiBoxPriceSelector } from './multiBoxPriceSelector';
import { MultiBoxToggled } from './MultiBoxToggled';
import { MultiBoxUnToggled } from './MultiBoxUnToggled';

interface Props {
  /** A plan that was chosen on the screen but not saved. */
  localPlan?: SelectedPlan;
  testID?: string;
  /** Shows the discounts of the selected plan instead of those of `localPlan`. */
  showGetToKnowYou?: boolean;
  /** If false, only the coupon's message can be shown. */
  showMultibox?: boolean;
}

/** A banner for a coupon that covers several boxes. For any other coupon, its message. */
export function MultiBoxPromo({
  localPlan,
  testID,
  showGetToKnowYou = false,
  showMultibox = true,
}: Props) {
  const { plan } = useSelectedPlan();
  const code = useAppSelector((state) => selectCouponInForce(state).code);
  const [toggled, setToggled] = useState(false);
  const [shownCode, setShownCode] = useState(code);
  if (code !== shownCode) {
    setShownCode(code);
    setToggled(false);
  }

  const priced = showGetToKnowYou ? plan : localPlan?.plan;
  const discounts = priced?.variable_coupon_pricing;
  if (showMultibox && discounts?.length) {
    return (
      <View testID={testID} style={tailwind('bg-teal-lightest')}>
        <MultiBoxUnToggled
          toggled={toggled}
          setToggled={setToggled}
          discountTotal={multiBoxPriceSelector(discounts)}
        />
        {toggled && (
          <MultiBoxToggled discounts={discounts} mealsPrice={priced?.pricing.basePrice} />
        )}
      </View>
    );
  }

  const message = replaceTextHTMLEntities(plan?.pricing.coupon.message ?? '');
  if (!message) return null;
  return (
    <Alert
      type={TYPES.INFO}
      desc={message}
      customIcon={<TicketPercent size={20} color={getColor('teal-dark')} />}
      alertStyleClasses="w-full rounded-none border-0"
      numberOfLines={0}
    />
  );
}
