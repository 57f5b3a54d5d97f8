import { useState } from 'react';
import { View } from 'react-native';

import translate from '@/i18n';
import { Input, type InputProps } from '@/components/kit/inputs/Input';
import PressableText from '@/components/kit/text/PressableText';
import { tailwind } from '@/components/kit/style';

/** A password, hidden until its owner wants to see it. */
export function PasswordField({ classes, ...input }: InputProps) {
  const [isShown, setIsShown] = useState(false);
  return (
    <View style={tailwind(classes ?? '')}>
      <Input {...input} secureTextInput={!isShown} textInputClasses="pr-24" />
      <PressableText
        text={translate(isShown ? 'loginModal.hide' : 'loginModal.show')}
        pressableClasses="absolute right-0 top-2 h-12 px-3 justify-center"
        textClasses="text-sm text-teal"
        onPress={() => setIsShown(!isShown)}
      />
    </View>
  );
}
