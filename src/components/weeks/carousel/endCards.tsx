/*
 * Two cards that show an icon over an underlined text in place of a date. Neither takes a press
 * itself, despite looking like a link.
 */
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Truck from 'lucide-react-native/icons/truck';
import { getColor } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';

export const PastOrdersCard = () => (
  <>
    <Truck size={24} color={getColor('teal')} />
    <BaseText text={translate('deliveryScreen.viewAll')} classes={`${LINK} mt-1`} styles={SMALL} />
  </>
);

export const FutureDeliveryCard = () => (
  <>
    <CalendarDays size={20} color={getColor('teal')} />
    <BaseText
      text={translate('myMenuScreen.futureDelivery')}
      classes={`${LINK} mt-1.5`}
      styles={SMALL}
    />
  </>
);

/**
 * Both constants are read when a card renders, after the module has run, so they can stand below
 * the cards.
 */
const LINK = 'text-teal text-center underline';
const SMALL = { fontSize: 12, lineHeight: 16 };
