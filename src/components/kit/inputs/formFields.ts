import {
  createContext,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  type ComponentRef,
  type RefObject,
} from 'react';
import { Platform, type TextInputProps, type View } from 'react-native';

import { useOnceDrawn } from '../useOnceDrawn';

type Control = ComponentRef<typeof View>;

interface FormField {
  control: Control | null;
  isWrong: boolean;
  /** A text field of one line that can be typed in. */
  isLine: boolean;
}

/** The fields of a form, from top to bottom. */
export type FormFields = Set<FormField>;

export const FormFieldsContext = createContext<FormFields | undefined>(undefined);

/** Does what the button of the form does. */
export const FormSubmitContext = createContext<(() => void) | undefined>(undefined);

/** Counts a control among the fields of its form. It takes the reference. */
export function useFormField<Element extends Control>(isWrong: boolean, isLine = false) {
  const fields = useContext(FormFieldsContext);
  const ref = useRef<Element>(null);
  const field = useRef<FormField>({ control: null, isWrong, isLine });
  useLayoutEffect(() => {
    field.current.control = ref.current;
    field.current.isWrong = isWrong;
    field.current.isLine = isLine;
  });
  useLayoutEffect(() => {
    const own = field.current;
    fields?.add(own);
    return () => void fields?.delete(own);
  }, [fields]);
  return ref;
}

/**
 * In a field of one line, the return key leads to the next such field. In the last one it sends the form. On a phone
 * it is also the key that puts the keyboard away, and sends nothing while other fields follow.
 */
export function useReturnKey(
  control: RefObject<Control | null>,
  keyboardType: TextInputProps['keyboardType'],
): TextInputProps | undefined {
  const fields = useContext(FormFieldsContext);
  const submit = useContext(FormSubmitContext);
  const send = useOnceDrawn(() => submit?.());
  const [isLast, setIsLast] = useState(true);
  const findFollowing = () => {
    const all = [...(fields ?? [])];
    const place = all.findIndex((field) => field.control === control.current);
    return all.slice(place + 1);
  };
  const findNext = () => findFollowing().find(({ isLine }) => isLine)?.control;
  const look = useEffectEvent(() => setIsLast(!findNext()));
  // By now all fields that came with this one are known.
  useEffect(() => look(), []);
  // An iPhone's phone pad has "Done" in its place, which puts the keyboard away and must not open the next one.
  if (Platform.OS === 'ios' && keyboardType === 'phone-pad' && !isLast) return undefined;
  return (
    submit && {
      onSubmitEditing: () => {
        const next = findNext();
        if (next) next.focus();
        else if (Platform.OS === 'web' || findFollowing().length === 0) send();
      },
      // Android would call the last one "Next", if a note of several lines follows.
      ...(isLast ? { enterKeyHint: 'done' } : { enterKeyHint: 'next', submitBehavior: 'submit' }),
    }
  );
}
