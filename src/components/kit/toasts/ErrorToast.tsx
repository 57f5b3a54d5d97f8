/*
 * Draws the box of an error toast: an optional warning icon, the message and a close button. The
 * caller's classes come after the defaults in each list, so another ground or text colour replaces
 * the one given here. `showErrorToast` passes a white `color`, so the black default holds only
 * where the box is drawn without one.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import X from 'lucide-react-native/icons/x';
import { View } from 'react-native';
import Toast from 'react-native-toast-message';

import translate from '@/i18n';
import { PressableButton } from '../buttons/PressableButton';
import { tailwind } from '../style';
import { TitleText } from '../text/TitleText';

interface Props {
  text?: string;
  onPressClose?: () => void;
  /** Classes of the box, such as another ground. */
  classes?: string;
  textClasses?: string;
  /** Of the icons. */
  color?: string;
  showErrorIcon?: boolean;
}

/** What went wrong, or why something can't be done. */
export function ErrorToast({
  text = '',
  onPressClose,
  classes = '',
  textClasses = '',
  color = '#000',
  showErrorIcon = false,
}: Props) {
  // The button is laid over the corner and takes no room in the row; `pr-8` keeps the message
  // clear of the cross.
  return (
    <View
      role="alert"
      style={tailwind(
        `w-11/12 max-w-120 flex-row items-center bg-gray-600 rounded-md shadow-lg pl-4 pr-8 py-3 ${classes}`,
      )}
    >
      {showErrorIcon && <CircleAlert size={20} color={color} />}
      <View style={tailwind('flex-1 ml-2')}>
        <TitleText text={text} classes={`text-white text-sm text-center ${textClasses}`} />
      </View>
      <PressableButton
        testID="error-toast-close-button"
        classes="absolute -top-1 -right-1 p-4"
        accessibilityLabel={translate('buttons.close')}
        cancelable={false}
        onPress={() => {
          // The caller's handler runs first, while the toast is still up; hiding it follows even
          // where there is no handler.
          onPressClose?.();
          Toast.hide();
        }}
      >
        <X size={12} strokeWidth={3} color={color} />
      </PressableButton>
    </View>
  );
}
