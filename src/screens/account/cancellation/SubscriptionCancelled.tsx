/*
 * Replaces the form in the same screen once the cancellation has succeeded. On appearing it closes
 * the earlier steps, announces the result to screen readers, and lists the orders that can no
 * longer be stopped. The button at the end closes the screen that remains.
 */
import { useNavigation } from '@react-navigation/native';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { useEffect } from 'react';
import { View } from 'react-native';

import { useLiveText } from '@/components/kit/announce';
import { Button } from '@/components/kit/buttons/Button';
import { Card } from '@/components/kit/layout/Card';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { getFormattedDateWithFullDay } from '@/formatting/dates';
import { useAppSelector } from '@/hooks/store';
import { useCloseScreen } from '@/hooks/useCloseScreen';
import translate from '@/i18n';
import { closing } from '@/navigation/closing';
import { selectEnRouteOrders } from '@/state/delivery/selectors';

/** Confirms the cancellation, and lists the orders that still arrive. */
export function SubscriptionCancelled() {
  const navigation = useNavigation();
  const close = useCloseScreen();
  // Not a matter of the order's status: in the test, on May 2, the box of May 7 is listed and that
  // of May 14 isn't, though both are 'SCHEDULED'.
  const ordersOnTheirWay = useAppSelector(selectEnRouteOrders);

  // Going back must not lead to the steps of the cancellation.
  useEffect(() => {
    // Done in an effect, because the navigation state must not be changed while the page is being
    // drawn.
    navigation.dispatch(closing('CancelSubscriptionBenefits'));
  }, [navigation]);

  // Takes the same text as the visible title, so that what is announced and what is shown can't
  // differ.
  const live = useLiveText(translate('cancelSubscriptionReasonsScreen.done.title'));

  // Without collapsable={false}, Android could drop the plain View around the texts. Without
  // orders on their way, the title and description stand alone.
  return (
    <Card classes="py-6">
      <View role="alert" aria-live={live} collapsable={false} style={tailwind('items-center mb-6')}>
        <CircleCheck size={44} color={getColor('green')} />
        <TitleText
          role="heading"
          text={translate('cancelSubscriptionReasonsScreen.done.title')}
          classes="text-xl text-center mt-3"
        />
        <BaseText
          text={translate('cancelSubscriptionReasonsScreen.done.description')}
          classes="text-sm text-center mt-2"
        />
        {ordersOnTheirWay.map(({ order_id, delivery_date }) => (
          <BaseText
            key={order_id}
            text={translate('cancelSubscriptionReasonsScreen.done.onItsWay', {
              date: getFormattedDateWithFullDay(delivery_date),
            })}
            classes="text-sm text-center mt-2"
          />
        ))}
      </View>
      <Button testID="cancellation__close" isFullLength onPress={close}>
        {translate('buttons.close')}
      </Button>
    </Card>
  );
}
