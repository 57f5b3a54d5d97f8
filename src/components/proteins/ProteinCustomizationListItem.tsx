/*
 * Draws one protein as a card that acts as a radio button: picture, name, optional weight, and at
 * the bottom either its price or a check mark. It holds no state; the list tells it whether it is
 * selected and how wide to be, and hears of a press through `onPress`.
 */
import { Image } from 'expo-image';
import Check from 'lucide-react-native/icons/check';
import { useContext, type ReactNode } from 'react';
import { View } from 'react-native';
import { Pressable } from '@/components/kit/buttons/Pressable';
import { ANSWERS_AT_ONCE, pressedBySpace } from '@/components/kit/buttons/pressProps';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { getColor, styleOf, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { ImageHelper } from '@/services/images';

export interface ProteinCard {
  title: string;
  weight?: string;
  /**
   * Null or an empty string leaves the grey area at its usual height, so the names of neighbouring
   * cards stay level.
   */
  picture?: string | null;
  /** What choosing it would mean for the price. */
  price: ReactNode;
}

interface Props extends ProteinCard {
  /**
   * Set by the list, which multiplies the same number to find its scroll offset; a card that chose
   * its own width would make that offset wrong.
   */
  width: number;
  isSelected: boolean;
  disabled: boolean;
  onPress: () => void;
}

export function ProteinCustomizationListItem({
  title,
  weight,
  picture,
  price,
  width,
  isSelected,
  disabled,
  onPress,
}: Props) {
  // On a short screen the picture area is lower, which leaves more height for the rest.
  const { isShort } = useContext(DeviceInfoContext);
  // Both looks share the 2-wide border set below and differ in colour alone, so selecting a card
  // doesn't shift its content.
  const look = isSelected ? 'border-teal bg-teal-lightest' : 'border-grey bg-white';
  // The spread props stand after `onPress`, so one of the same name in them would win. The
  // picture's label is empty because the title already names the card.
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      disabled={disabled}
      onPress={onPress}
      {...pressedBySpace(onPress)}
      {...ANSWERS_AT_ONCE}
      style={styleOf(`border-2 rounded-lg overflow-hidden ${look}`, { width })}
    >
      <View style={tailwind(`${isShort ? 'h-14' : 'h-22'} bg-gray-100`)}>
        {picture ? (
          <Image
            source={ImageHelper.resizeContentfulImage(picture, 320, 220)}
            contentFit="cover"
            accessibilityLabel=""
            accessibilityIgnoresInvertColors
            style={tailwind('w-full h-full')}
          />
        ) : null}
      </View>
      <View style={tailwind('flex-grow px-2.5 py-2')}>
        <TitleText text={title} classes="text-xs" />
        {weight ? <BaseText text={weight} classes="text-grey-dark" /> : null}
        <View style={tailwind('flex-grow justify-end min-h-11 pt-1')}>
          {isSelected ? <CheckMark /> : price}
        </View>
      </View>
    </Pressable>
  );
}

/**
 * Stands where the price was, in a box with a minimum height that softens the change. It is hidden
 * from screen readers, since `aria-checked` already tells the state.
 */
const CheckMark = () => (
  <View style={tailwind('self-end items-center justify-center w-6 h-6 rounded-full bg-teal')}>
    <Check size={16} strokeWidth={3} color={getColor('white')} aria-hidden />
  </View>
);
