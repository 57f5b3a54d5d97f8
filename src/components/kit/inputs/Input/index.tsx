import {
  useEffect,
  useEffectEvent,
  useId,
  useImperativeHandle,
  useRef,
  useState,
  type ComponentRef,
  type Ref,
} from 'react';
import {
  Platform,
  StyleSheet,
  Text,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
} from 'react-native';

import { formatContact } from '@/formatting/phoneNumbers';
import translate from '@/i18n';
import { contentTypeProps, type ContentType } from './contentType';
import { NO_INPUT, NO_META, type FieldInput, type FieldMeta } from './fieldTypes';
import { FloatingLabel } from './FloatingLabel';
import { BORDER_COLORS, TYPES, type InputState } from './inputState';
import { selectOnFocus } from './selectOnFocus';
import { heightOf, textSizeOf, topMarginOf } from './sizes';
import { useAutomaticValue } from './useAutomaticValue';
import { useLiveText } from '../../announce';
import { forgetPress } from '../../buttons/restOfPress';
import { useOnceDrawn } from '../../useOnceDrawn';
import { useFormField, useReturnKey } from '../formFields';
import { SheetTextInput } from '../../sheets/SheetTextInput';
import { FACES, getColor, MAX_ZOOM_ALLOWED, styleOf } from '../../style';
import { textGrowth } from '../../style/textGrowth';

export { TYPES, type InputState };

export type TextField = ComponentRef<typeof TextInput>;

export interface InputProps {
  ref?: Ref<TextField>;
  /** The field's value and handlers, as the forms library hands them over. */
  input?: FieldInput;
  meta?: FieldMeta;
  /** The floating label, and the field's name for screen readers. */
  placeholder?: string;
  accessibilityLabel?: string;
  /** In place of the field's own message. */
  errorText?: string;
  /** Says what is wrong with the field, where the form does that elsewhere: the `id` of the view. */
  problemId?: string;
  classes?: string;
  /** Steps "1" to "5". */
  marginTop?: string;
  /** Steps "8" to "20"; screens take "16" for large texts. */
  height?: string;
  /** In points, in place of the step. */
  textInputHeight?: number;
  textSize?: string | number;
  textInputClasses?: string;
  /** Points at the field's end that its label leaves to a button. */
  labelEndRoom?: number;
  inputStyles?: StyleProp<TextStyle>;
  multiline?: boolean;
  numberOfLines?: number;
  /** Hides what is typed. */
  secureTextInput?: boolean;
  keyboardType?: TextInputProps['keyboardType'];
  inputContentType?: ContentType | '';
  maxLength?: number;
  /** Turning it off empties the field. */
  editable?: boolean;
  /** What is typed is not taken. */
  readOnly?: boolean;
  /** What is typed replaces what stands there. */
  selectTextOnFocus?: boolean;
  isPhoneField?: boolean;
  /** Written into an empty field once. */
  defaultValue?: string;
  /** What the app knows of the customer; see `useAutomaticValue`. */
  autoFillValue?: string;
  hasValue?: boolean;
  onChange?: (text: string) => void;
  onSubmitEditing?: () => void;
  /** Editing has ended with this value. */
  onInputComplete?: (value: string) => void;
  onInputFocus?: () => void;
  onInputBlur?: () => void;
  /** The value grew by two characters or more at once, as when a password manager fills it. */
  handleAutofillSubmit?: () => void;
  InputTestID?: string;
  testID?: string;
  /** For fields inside a bottom sheet, which then makes room for the keyboard. */
  useBottomSheetInput?: boolean;
}

/** The text field of every form. */
export function Input({
  ref,
  input = NO_INPUT,
  meta = NO_META,
  placeholder = '',
  accessibilityLabel = placeholder,
  errorText,
  problemId,
  classes = '',
  marginTop = '2',
  height = '12',
  textInputHeight = heightOf(height),
  textSize = 'sm',
  textInputClasses = '',
  labelEndRoom = 0,
  inputStyles,
  multiline = false,
  numberOfLines = 3,
  secureTextInput = false,
  keyboardType = 'default',
  inputContentType = '',
  maxLength,
  editable = true,
  readOnly = false,
  selectTextOnFocus = false,
  isPhoneField = false,
  defaultValue = '',
  autoFillValue = '',
  hasValue = false,
  onChange,
  onSubmitEditing,
  onInputComplete,
  onInputFocus,
  onInputBlur,
  handleAutofillSubmit,
  InputTestID = '',
  testID,
  useBottomSheetInput = false,
}: InputProps) {
  const value = input.value ?? '';
  const isPrefilled = defaultValue !== '' || autoFillValue !== '';
  const holdsValue = value !== '' || isPrefilled;
  const [state, setState] = useState<InputState>(isPrefilled ? TYPES.DEFAULT_VALUE : TYPES.DEFAULT);
  const [isFocused, setIsFocused] = useState(false);
  const hasTyped = useRef(false);
  const showsError = Boolean(meta.touched && meta.error);
  const ground = getColor(showsError ? 'red-50' : 'white');
  const message = errorText ?? meta.error;
  const messageId = useId();
  const isLine = !multiline && editable;
  const control = useFormField<TextField>(showsError || !!problemId, isLine);
  const returnKey = useReturnKey(control, keyboardType);
  useImperativeHandle<TextField | null, TextField | null>(ref, () => control.current);
  useLiveText(showsError && message);
  useEffect(() => {
    if (selectTextOnFocus && Platform.OS === 'web') selectOnFocus(control.current);
  }, [control, selectTextOnFocus]);

  useAutomaticValue({ input, meta, hasTyped, defaultValue, autoFillValue, setState });

  const previousLength = useRef(0);
  const compareLength = (length: number) => {
    if (length - previousLength.current >= 2) handleAutofillSubmit?.();
    previousLength.current = length;
  };
  const compareDrawn = useEffectEvent(compareLength);
  useEffect(() => compareDrawn(value.length), [value]);

  const wasEditable = useRef(editable);
  const followEditable = useEffectEvent(() => {
    if (wasEditable.current === editable) return;
    wasEditable.current = editable;
    setState(editable ? TYPES.DEFAULT : TYPES.DISABLED);
    if (!editable) input.onChange('');
  });
  useEffect(() => followEditable(), [editable]);

  useEffect(() => {
    if (showsError && !meta.active && value === '') setState(TYPES.ERROR);
  }, [showsError, meta.active, value]);

  useEffect(() => {
    if (hasValue && holdsValue && !isFocused) setState(TYPES.DEFAULT_VALUE);
  }, [hasValue, holdsValue, isFocused]);

  const handleFocus = () => {
    setState(TYPES.FOCUSED);
    setIsFocused(true);
    onInputFocus?.();
    input.onFocus();
  };

  const finishEditing = useOnceDrawn(() => {
    if (!editable) setState(TYPES.DISABLED);
    else if (meta.error) setState(TYPES.ERROR);
    else setState(value === '' ? TYPES.DEFAULT : TYPES.FILLED);
    onInputBlur?.();
    onInputComplete?.(value);
    if (isPhoneField) input.onChange(formatContact(value));
  });

  const handleBlur = () => {
    input.onBlur();
    setIsFocused(false);
    finishEditing();
  };

  const handleChange = (text: string) => {
    if (readOnly) return;
    forgetPress();
    hasTyped.current = true;
    input.onChange(text);
    onChange?.(text);
    // At each key, as a busy phone draws several at once.
    compareLength(text.length);
  };

  // A phone fills in other fields than the one with the focus, and what was wrong is right then.
  const look = state === TYPES.ERROR && !meta.error ? TYPES.FILLED : state;
  // An iPhone's page makes no room for what is typed in a field that scrolls by itself.
  const growsWithText = multiline && Platform.OS === 'ios';
  const Field = useBottomSheetInput ? SheetTextInput : TextInput;
  // Phones begin a sentence with a capital letter; e-mail addresses, passwords and codes must not.
  const isVerbatim = keyboardType === 'ascii-capable' || keyboardType === 'email-address';
  // An iPhone corrects names. With spell checking off too, it might no longer offer the person's own name and address.
  const keepsNames = Platform.OS === 'ios' && !multiline && !isVerbatim;

  return (
    <View
      testID={testID}
      style={[{ marginTop: topMarginOf(marginTop) }, styleOf(classes, inputStyles)]}
    >
      <View>
        <Field
          ref={control}
          testID={`input__text-${InputTestID}`}
          aria-label={accessibilityLabel}
          // TalkBack reads the text of a filled field, and as its name only this.
          {...(Platform.OS === 'android' &&
            !secureTextInput && {
              placeholder: accessibilityLabel,
              placeholderTextColor: 'transparent',
            })}
          value={value}
          onChangeText={handleChange}
          onFocus={handleFocus}
          onBlur={handleBlur}
          onSubmitEditing={onSubmitEditing}
          {...(isLine && returnKey)}
          // The return key puts a phone's keyboard away. In a browser it would only lose the person's place.
          {...(Platform.OS === 'web' && { blurOnSubmit: false })}
          editable={editable}
          selectTextOnFocus={selectTextOnFocus && Platform.OS !== 'web'}
          // Else a short scroll that begins on the field opens an iPhone's keyboard.
          rejectResponderTermination={false}
          multiline={multiline}
          scrollEnabled={!growsWithText}
          numberOfLines={multiline && !growsWithText ? numberOfLines : undefined}
          secureTextEntry={secureTextInput}
          keyboardType={keyboardType}
          maxLength={maxLength}
          maxFontSizeMultiplier={MAX_ZOOM_ALLOWED}
          // An iPhone's number pad words its button once, as the field is first drawn.
          inputAccessoryViewButtonLabel={translate('buttons.done')}
          {...(isVerbatim && { autoCapitalize: 'none', autoCorrect: false })}
          {...(keepsNames && { autoCorrect: false, spellCheck: true })}
          {...contentTypeProps(inputContentType)}
          {...(showsError && { accessibilityHint: message })}
          {...((showsError || problemId) && {
            'aria-invalid': true,
            'aria-describedby': showsError ? messageId : problemId,
          })}
          style={[
            styles.text,
            multiline && styles.multiline,
            {
              ...(growsWithText ? { minHeight: textInputHeight } : { height: textInputHeight }),
              fontSize: textSizeOf(textSize),
              backgroundColor: ground,
              borderColor: getColor(BORDER_COLORS[look]),
            },
            styleOf(textInputClasses, inputStyles),
          ]}
        />
        {placeholder !== '' && (
          <FloatingLabel
            text={placeholder}
            isRaised={isFocused || holdsValue}
            isFocused={isFocused}
            hasValue={holdsValue}
            multiline={multiline}
            textSize={textSizeOf(textSize)}
            fieldHeight={textInputHeight}
            ground={ground}
            endRoom={labelEndRoom}
          />
        )}
      </View>
      {showsError && (
        <Text
          id={messageId}
          testID="input__error-text"
          role="alert"
          // React Native hands a text's `aria-live` on to nobody.
          accessibilityLiveRegion="polite"
          style={styles.error}
        >
          {message}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  text: {
    padding: 8,
    // Where larger text is higher than its room, Android's field keeps the finger that would scroll the page.
    paddingTop: 15,
    paddingBottom: 6,
    borderWidth: 1,
    borderRadius: 4,
    // A browser's ring around the field with the focus lies on the border.
    outlineColor: getColor('teal-500'),
    outlineOffset: -1,
    color: getColor('black'),
    fontFamily: FACES.bold,
    textAlignVertical: 'center',
    // Android would add room below and cut the feet of large letters.
    includeFontPadding: false,
  },
  multiline: { paddingTop: 30, textAlignVertical: 'top' },
  error: {
    marginTop: 4,
    fontSize: 12 * textGrowth,
    color: getColor('red-500'),
    fontFamily: FACES.regular,
  },
});
