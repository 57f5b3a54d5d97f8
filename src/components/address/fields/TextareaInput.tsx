/*
 * Wraps the multiline input and writes a line such as "12/150" below it. The count is not measured
 * here: the caller passes the current length, and without it the line stays at 0.
 */
import { useContext } from 'react';
import { View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Input, type InputProps } from '@/components/kit/inputs/Input';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';

interface Props extends InputProps {
  currentTextLength?: number;
}

/** Room for a few sentences, with a count of what is used of it. */
export function TextareaInput({ currentTextLength = 0, maxLength = 150, ...input }: Props) {
  // Zoomed text gets twice the height, 200 instead of 100, and 12 lines instead of 8.
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  return (
    <View>
      <Input
        {...input}
        multiline
        maxLength={maxLength}
        numberOfLines={hasActiveZoomText ? 12 : 8}
        textInputHeight={hasActiveZoomText ? 200 : 100}
      />
      <BaseText
        text={`${currentTextLength}/${maxLength} ${translate('deliveryAddress.placeholders.characters')}`}
        classes="mt-1 text-right text-grey-dark"
      />
    </View>
  );
}
