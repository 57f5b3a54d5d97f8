import { NavigationContext } from '@react-navigation/native';
import X from 'lucide-react-native/icons/x';
import { useContext } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import translate from '@/i18n';
import { PressableButton } from './PressableButton';
import { getColor, styleOf } from '../style';

interface Props {
  /** Without it the button goes back. */
  onPress?: () => void;
  /** Of the box around the button. */
  classes?: string;
  styles?: StyleProp<ViewStyle>;
}

/** The cross that closes pages, modals and sheets. */
export function ModalCloseButton({ onPress, classes = '', styles }: Props) {
  const navigation = useContext(NavigationContext);
  const goBack = () => {
    if (navigation?.canGoBack()) navigation.goBack();
  };
  return (
    <View style={styleOf(classes, styles)}>
      <PressableButton
        testID="modal__close-button"
        accessibilityLabel={translate('buttons.close')}
        onPress={() => (onPress ?? goBack)()}
        // Large enough for a thumb, while the cross itself keeps to the margin of the page.
        classes="w-11 h-11 -m-2 items-center justify-center rounded-full"
      >
        <X size={24} color={getColor('black')} />
      </PressableButton>
    </View>
  );
}

/** @public */
export default ModalCloseButton;
