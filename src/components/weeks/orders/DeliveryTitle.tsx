import { View } from 'react-native';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { asHeading } from '@/formatting/asHeading';
import { OrderStatusPill } from '../status/OrderStatusPill';

interface Props {
  /** As people read them. */
  date: string;
  items?: string;
  status?: string;
}

/** The top row of the card of a week or of a past order. */
export const DeliveryTitle = ({ date, items, status }: Props) => (
  <View style={tailwind('flex-row items-start justify-between gap-3')}>
    <View style={tailwind('flex-shrink')}>
      <TitleText text={asHeading(date)} role="heading" classes="text-lg leading-7" />
      {!!items && <BaseText text={items} classes="text-grey-dark" />}
    </View>
    <OrderStatusPill orderStatus={status} />
  </View>
);
