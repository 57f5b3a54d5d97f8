import {
  createContext,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  type ComponentRef,
} from 'react';
import type { View } from 'react-native';

type Control = ComponentRef<typeof View>;

interface FormField {
  control: Control | null;
  isWrong: boolean;
}

/** The fields of a form, from top to bottom. */
export type FormFields = Set<FormField>;

export const FormFieldsContext = createContext<FormFields | undefined>(undefined);

/** Presses the button of the form: in a field of one line, the return key does the same. */
export const FormSubmitContext = createContext<(() => void) | undefined>(undefined);

/** Counts a control among the fields of its form. It takes the reference. */
export function useFormField<Element extends Control>(isWrong: boolean) {
  const fields = useContext(FormFieldsContext);
  const ref = useRef<Element>(null);
  const field = useRef<FormField>({ control: null, isWrong });
  useLayoutEffect(() => {
    field.current.control = ref.current;
    field.current.isWrong = isWrong;
  });
  useEffect(() => {
    const own = field.current;
    fields?.add(own);
    return () => void fields?.delete(own);
  }, [fields]);
  return ref;
}
