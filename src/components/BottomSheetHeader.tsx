/*
 * Puts the grab bar above a row with a way back on the left and a close button on the right.
 * Without a back button an empty `View` stands in its place, since `justify-between` needs two
 * children to keep the close button at the right edge.
 */
import X from 'lucide-react-native/icons/x';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import translate from '../i18n';
import { PressableButton } from './PressableButton';
import { SheetBackButton } from './SheetBackButton';
import { GrabBar } from './sheet/GrabBar';
import { getColor, styleOf, tailwind } from './style';

export interface BottomSheetHeaderProps {
  showBackButton?: boolean;
  /**
   * Goes straight to the back button, so it has no effect while `showBackButton` is false.
   */
  onBackButtonPress?: () => void;
  headerStyles?: StyleProp<ViewStyle>;
}

interface Props extends BottomSheetHeaderProps {
  onClose: () => void;
}

/** The top of a modal sheet: a bar to grab, a way back and a way out. */
export const BottomSheetHeader = ({
  showBackButton = false,
  onBackButtonPress,
  headerStyles,
  onClose,
}: Props) => (
  <View style={styleOf('bg-white rounded-t-xl px-4 pt-2 pb-1', headerStyles)}>
    <GrabBar />
    <View style={tailwind('flex-row items-center justify-between')}>
      {showBackButton ? <SheetBackButton onBackButtonPress={onBackButtonPress} /> : <View />}
      <PressableButton
        testID="BottomSheet__close-button"
        accessibilityLabel={translate('buttons.close')}
        classes="w-11 h-11 -mr-2 items-center justify-center"
        onPress={onClose}
      >
        <X size={24} color={getColor('black')} />
      </PressableButton>
    </View>
  </View>
);
