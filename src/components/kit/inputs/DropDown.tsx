import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useEffect, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { Pressable } from '../buttons/Pressable';
import { BaseText } from '../text/BaseText';
import { useFormField } from './formFields';
import { Picker } from './Picker';
import { getColor, tailwind } from '../style';
import { TitleText } from '../text/TitleText';

export const TYPES = { DEFAULT: 'default', ERROR: 'error' } as const;

const LOOKS = {
  default: { box: 'border-grey-dark', title: '' },
  error: { box: 'border-red', title: 'text-red' },
};

interface Props {
  values?: readonly string[];
  onValueSelected: (value: string) => void;
  /** The current choice, or what to say while there is none. */
  defaultText?: string;
  titleText?: string;
  classes?: string;
  /** Runs once the choices are open. */
  onPress?: () => void;
  /** The field's message, as the forms library gives it. */
  error?: string;
  /** The `id` of the view that shows it. */
  messageId?: string;
  touched: boolean | undefined;
  onBlur: () => void;
  testID?: string;
}

const NO_VALUES: readonly string[] = [];

/** A form field with a fixed set of answers. */
export function DropDown({
  values = NO_VALUES,
  onValueSelected,
  defaultText = '',
  titleText = '',
  classes = '',
  onPress,
  error,
  messageId,
  touched,
  onBlur,
  testID,
}: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const [state, setState] = useState<keyof typeof LOOKS>(TYPES.DEFAULT);
  const hasError = Boolean(error && touched);
  useEffect(() => setState(hasError ? TYPES.ERROR : TYPES.DEFAULT), [hasError, error]);
  const look = LOOKS[state];
  const control = useFormField(hasError);

  return (
    <>
      <Pressable
        ref={control}
        role="button"
        aria-expanded={isOpen}
        accessibilityHint={state === TYPES.ERROR ? error : undefined}
        {...(hasError && { 'aria-describedby': messageId })}
        testID={testID}
        onPress={() => {
          // An iPhone would bring it back for the field before, once an answer is chosen.
          Keyboard.dismiss();
          setIsOpen(true);
          onPress?.();
        }}
        style={tailwind(
          `bg-white border rounded-sm min-h-12 my-2 px-2 pb-2 ${look.box} ${classes}`,
        )}
      >
        <TitleText
          text={titleText}
          numberOfLines={2}
          classes={`font-light text-gray-700 ${look.title}`}
          styles={LABEL}
        />
        <View style={tailwind('flex-grow flex-row justify-between items-center')}>
          <BaseText
            text={defaultText}
            classes={`text-sm flex-shrink ${values.includes(defaultText) ? 'font-bold' : 'text-grey-dark'}`}
          />
          <ChevronDown size={20} color={getColor('grey-dark')} />
        </View>
      </Pressable>
      {isOpen && (
        <Picker
          isVisible
          title={titleText}
          values={values}
          selectedValue={defaultText}
          onBlur={onBlur}
          onBackdropPress={() => setIsOpen(false)}
          onValueSelected={(value) => {
            setIsOpen(false);
            onValueSelected(value);
            setState(TYPES.DEFAULT);
          }}
        />
      )}
    </>
  );
}

/** Where a text field beside it has its label. */
const LABEL = { marginTop: 1, fontSize: 12, lineHeight: 16 };
