/*
 * Lays a grab bar over a row with the back button at its left and the cross at its right. An
 * `onDismiss` passed in replaces the sheet's own `dismiss`, so the cross then closes nothing
 * unless that callback does.
 */
import X from 'lucide-react-native/icons/x';
import { useContext } from 'react';
import { View } from 'react-native';

import translate from '@/i18n';
import { PressableButton } from '../buttons/PressableButton';
import { SheetBackButton } from './SheetBackButton';
import { GrabBar } from './GrabBar';
import { SheetContext, type BottomSheetHeaderProps } from './SheetContext';
import { getColor, styleOf, tailwind } from '../style';

/** The top of a modal sheet: a bar to grab, a way back and a way out. */
export function BottomSheetHeader({
  showBackButton = false,
  onBackButtonPress,
  headerStyles,
  onDismiss,
}: BottomSheetHeaderProps) {
  // Undefined outside a sheet: without `onDismiss` the cross then does nothing.
  const sheet = useContext(SheetContext);
  // The empty View holds the left place: alone in a `justify-between` row, the cross would move
  // there.
  return (
    <View style={styleOf('bg-white rounded-t-xl px-4 pt-2 pb-1', headerStyles)}>
      <GrabBar />
      <View style={tailwind('flex-row items-center justify-between')}>
        {showBackButton ? <SheetBackButton onBackButtonPress={onBackButtonPress} /> : <View />}
        <PressableButton
          testID="BottomSheet__close-button"
          accessibilityLabel={translate('buttons.close')}
          classes="w-11 h-11 -mr-2 items-center justify-center rounded-full"
          onPress={() => (onDismiss ?? sheet?.dismiss)?.()}
        >
          <X size={24} color={getColor('black')} />
        </PressableButton>
      </View>
    </View>
  );
}

/** @public */
export default BottomSheetHeader;
