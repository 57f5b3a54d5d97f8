import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';

import { getColor } from '@/components/kit/style';

/** Of a closed and of an open row. */
export const ACCORDION_ICONS = {
  plus: <ChevronDown size={20} color={getColor('black')} />,
  minus: <ChevronUp size={20} color={getColor('black')} />,
};
