/*
 * Draws a translated teal label with a chevron inside `PressableDebounce`, which runs a burst of
 * presses once.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';

import translate from '@/i18n';
import { getColor, tailwind } from '../style';
import { TitleText } from '../text/TitleText';
import { PressableDebounce } from './PressableDebounce';

interface Props {
  onPress?: () => void;
  /**
   * The chevron is there unless this is false.
   */
  showCaret?: boolean;
  /** Reads "View all". */
  viewAll?: boolean;
  /**
   * Also the label under which presses are reported to analytics; without it they are not.
   */
  testID?: string;
}

/** Beside the title of a section: leads to more of the same. */
export const ViewMoreButton = ({ onPress, showCaret = true, viewAll = false, testID }: Props) => (
  <PressableDebounce
    testID={testID}
    onPress={onPress}
    hitSlop={20}
    style={tailwind('flex-row items-center py-3 -my-3')}
  >
    <TitleText
      text={translate(viewAll ? 'buttons.viewAll' : 'buttons.viewMore')}
      classes="text-sm text-teal"
    />
    {showCaret && <ChevronRight size={18} color={getColor('teal')} />}
  </PressableDebounce>
);
