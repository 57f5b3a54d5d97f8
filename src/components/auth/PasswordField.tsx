import { useContext, useLayoutEffect, useState } from 'react';
import { View } from 'react-native';

import translate from '@/i18n';
import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Input, type InputProps } from '@/components/kit/inputs/Input';
import { PressableText } from '@/components/kit/text/PressableText';
import { tailwind } from '@/components/kit/style';
import { sessionReplay } from '@/services/sessionReplay';

/** A password, hidden until its owner wants to see it. */
export function PasswordField({ classes, ...input }: InputProps) {
  const { hasActiveZoomText, isNarrow } = useContext(DeviceInfoContext);
  const [isShown, setIsShown] = useState(false);
  // "Show" puts it on the screen in clear, and we mask nothing in a recording.
  useLayoutEffect(() => sessionReplay.pause(), []);
  return (
    <View style={tailwind(classes ?? '')}>
      <Input
        // Beside "Show", the French label has no room for a larger one.
        textSize={isNarrow && hasActiveZoomText ? 'xs' : undefined}
        {...input}
        secureTextInput={!isShown}
        keyboardType="ascii-capable"
        textInputClasses="pr-24"
        labelEndRoom={76}
      />
      <PressableText
        text={translate(isShown ? 'loginModal.hide' : 'loginModal.show')}
        pressableClasses="absolute right-0 top-2 h-12 px-3 justify-center"
        textClasses="text-sm text-teal"
        hitSlop={NO_SLOP}
        onPress={() => setIsShown(!isShown)}
      />
    </View>
  );
}
