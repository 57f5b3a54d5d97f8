import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Pressable } from '@/components/kit/buttons/Pressable';
import { pressedBySpace } from '@/components/kit/buttons/pressProps';
import { tailwind } from '@/components/kit/style';

interface Props {
  name: string;
  isChosen: boolean;
  isDisabled: boolean;
  onPress: () => void;
  /** What stands before the radio button. */
  children: ReactNode;
}

/** One way to pay. The whole row can be pressed; once chosen it stays so, with what is typed below. */
export function PaymentOption({ name, isChosen, isDisabled, onPress, children }: Props) {
  const press = () => {
    if (!isChosen) onPress();
  };
  return (
    <Pressable
      role="radio"
      aria-label={name}
      aria-checked={isChosen}
      disabled={isDisabled}
      onPress={press}
      {...(!isDisabled && pressedBySpace(press))}
      style={tailwind('flex-row items-center gap-3 min-h-14 py-2')}
    >
      <View style={tailwind('flex-1')}>{children}</View>
      <View
        style={tailwind(
          `w-6 h-6 items-center justify-center border-2 rounded-full ` +
            `${isChosen ? 'border-teal' : 'border-grey-dark'} ${isDisabled ? 'opacity-50' : ''}`,
        )}
      >
        {isChosen && <View style={tailwind('w-3 h-3 rounded-full bg-teal')} />}
      </View>
    </Pressable>
  );
}
