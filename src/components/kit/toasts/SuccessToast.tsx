/*
 * Draws the box that `toastConfig` uses for both success and info toasts. A string is set as a
 * bold centred title, while any other node is drawn as given and brings its own style.
 */
import X from 'lucide-react-native/icons/x';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import Toast from 'react-native-toast-message';

import translate from '@/i18n';
import { PressableButton } from '../buttons/PressableButton';
import { getColor, tailwind } from '../style';
import { TitleText } from '../text/TitleText';

interface Props {
  /** A sentence; an element is drawn as it comes. */
  text?: ReactNode;
  onPressClose?: () => void;
}

/** Good news, and news. */
export function SuccessToast({ text = '', onPressClose }: Props) {
  // The cross is 12 points and `p-4` adds 16 on each side, which makes 44. `-my-4` takes 32 back,
  // so the button adds only 12 to the row's height.
  return (
    <View
      role="status"
      style={tailwind(
        'w-11/12 max-w-120 flex-row items-center bg-teal rounded-md shadow-lg px-4 py-3',
      )}
    >
      <View style={tailwind('flex-1')}>
        {typeof text === 'string' ? (
          <TitleText text={text} classes="text-white text-sm text-center" />
        ) : (
          text
        )}
      </View>
      <PressableButton
        // 44 points to press, in the room of the cross alone.
        classes="p-4 -my-4 -mr-4 -ml-1"
        accessibilityLabel={translate('buttons.close')}
        cancelable={false}
        onPress={() => {
          // Toasts ordered through `showToast` carry only a text, so for them closing does no more
          // than hide.
          onPressClose?.();
          Toast.hide();
        }}
      >
        <X size={12} strokeWidth={3} color={getColor('white')} />
      </PressableButton>
    </View>
  );
}
