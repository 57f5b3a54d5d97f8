import Check from 'lucide-react-native/icons/check';
import { Text, View, type Insets } from 'react-native';

import { Pressable } from '../buttons/Pressable';
import { pressedBySpace } from '../buttons/pressProps';
import { FACES, getColor, MAX_ZOOM_ALLOWED, tailwind, useTextStyle } from '../style';

interface Props {
  /** The mark shows this and nothing else: a press changes it only when the screen does. */
  isChecked?: boolean;
  onPress?: () => void;
  label?: string;
  /** Off: only the box can be pressed, not its label. */
  textClickable?: boolean;
  labelClasses?: string;
  containerClasses?: string;
  checkboxClasses?: string;
  /** Classes of the box itself, such as "rounded-xl" for a round one. */
  iconClasses?: string;
  /** The colour of the ticked box, as a text class. */
  fillColorClass?: string;
  hitSlop?: Insets;
  testID?: string;
}

const HIT_SLOP = { top: 12, right: 12, bottom: 12, left: 12 };

export function CheckBox({
  isChecked = false,
  onPress,
  label = '',
  textClickable = true,
  labelClasses = '',
  containerClasses = '',
  checkboxClasses = '',
  iconClasses = '',
  fillColorClass = 'text-teal',
  hitSlop = HIT_SLOP,
  testID,
}: Props) {
  const press = () => onPress?.();
  const fill = tailwind(fillColorClass).color;
  const textStyle = useTextStyle();
  const text = label !== '' && (
    <Text
      maxFontSizeMultiplier={MAX_ZOOM_ALLOWED}
      style={textStyle(
        FACES.link,
        `text-black text-sm no-underline flex-shrink ml-3 ${labelClasses}`,
      )}
    >
      {label}
    </Text>
  );
  return (
    <View testID={testID} style={tailwind(`flex-row flex-wrap items-center ${containerClasses}`)}>
      <Pressable
        role="checkbox"
        aria-checked={isChecked}
        aria-label={label}
        hitSlop={hitSlop}
        onPress={press}
        {...pressedBySpace(press)}
        style={tailwind(`flex-row items-start flex-shrink py-0.5 border-black ${checkboxClasses}`)}
      >
        <View
          style={[
            tailwind(
              `w-5 h-5 items-center justify-center border rounded-sm ` +
                `${isChecked ? 'border-teal' : 'border-grey-dark'} ${iconClasses}`,
            ),
            isChecked && { backgroundColor: fill, borderColor: fill },
          ]}
        >
          {isChecked && <Check size={14} strokeWidth={3.5} color={getColor('white')} />}
        </View>
        {textClickable && text}
      </Pressable>
      {!textClickable && text}
    </View>
  );
}
