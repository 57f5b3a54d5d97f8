/*
 * Marks a frozen product with a snowflake and a word. The icon is hidden from screen readers,
 * since the text says the same. ProductCard uses pillClasses to lay the pill over the picture.
 */
import Snowflake from 'lucide-react-native/icons/snowflake';

import { Pill } from '@/components/kit/buttons/Pill';
import { getColor } from '@/components/kit/style';
import translate from '@/i18n';

interface Props {
  pillClasses?: string;
  testID?: string;
}

export const FrozenPill = ({ pillClasses = '', testID }: Props) => (
  <Pill
    testID={testID}
    text={translate('productDetail.frozen')}
    icon={<Snowflake size={14} color={getColor('teal-dark')} aria-hidden />}
    pillClasses={`py-0.5 pl-1.5 rounded-full border border-teal bg-teal-lightest ${pillClasses}`}
    textClasses="text-xs font-bold text-teal-dark"
  />
);
