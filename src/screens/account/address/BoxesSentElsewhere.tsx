import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useHasActiveFlexSubscription } from '@/hooks/plan/upsell';
import { useFriendlyDate } from '@/hooks/timing/useFriendlyDate';
import translate from '@/i18n';

interface Props {
  /** The street that each box goes to, by delivery date. */
  streets: Readonly<Record<string, string>>;
}

/** Tells a customer with a new address that boxes on their way still go to the old one. */
export function BoxesSentElsewhere({ streets }: Props) {
  const heading = useHasActiveFlexSubscription()
    ? 'header.editDeliveryAddress.nextOrders'
    : 'pageNames.deliveryAddress';
  return (
    <View style={tailwind('gap-4 mb-4')}>
      {Object.entries(streets).map(([date, street]) => (
        <Box key={date} date={date} street={street} />
      ))}
      <BaseText text={translate(heading)} classes="text-base text-center mt-4" />
    </View>
  );
}

function Box({ date, street }: { date: string; street: string }) {
  const day = useFriendlyDate(date);
  return (
    <View>
      <TitleText text={street} classes="text-xl text-center" />
      <BaseText
        text={`${translate('deliveryScreen.arrivingDeliveries')} · ${day}`}
        classes="text-sm text-grey-dark text-center"
      />
    </View>
  );
}
