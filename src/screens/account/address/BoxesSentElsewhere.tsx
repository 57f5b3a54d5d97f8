/*
 * Lists the street and day of the boxes that go to another address than the new one. The selector
 * gives an object with dates as keys and streets as values, and an empty object draws nothing.
 */
import { View } from 'react-native';
import { shallowEqual } from 'react-redux';

import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAppSelector } from '@/hooks/store';
import { useFriendlyDate } from '@/hooks/timing/useFriendlyDate';
import translate from '@/i18n';
import { selectBoxesSentElsewhere } from '@/state/delivery/boxAddresses';

/** Tells a customer with a new address that boxes on their way still go to the old one. */
export function BoxesSentElsewhere() {
  // Compared entry by entry, so that a new object with the same dates and streets doesn't draw the
  // list again.
  const streets = useAppSelector(selectBoxesSentElsewhere, shallowEqual);
  return Object.entries(streets).map(([date, street]) => (
    <Box key={date} date={date} street={street} />
  ));
}

/**
 * A component of its own because it calls a hook, which must not run inside the loop above.
 */
function Box({ date, street }: { date: string; street: string }) {
  const day = useFriendlyDate(date);
  return (
    <View style={tailwind('my-2')}>
      <TitleText text={street} classes="text-xl text-center" />
      <BaseText
        text={`${translate('deliveryScreen.arrivingDeliveries')} · ${day}`}
        classes="text-sm text-grey-dark text-center"
      />
    </View>
  );
}
