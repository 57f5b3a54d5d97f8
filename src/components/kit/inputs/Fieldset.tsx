import { useContext, useEffect, type ReactNode } from 'react';
import { Keyboard, Platform, View } from 'react-native';

import { useInert } from '../overlays/useInert';
import { tailwind } from '../style';
import { FormFieldsContext, FormSubmitContext, type FormFields } from './formFields';

interface Props {
  isSaving?: boolean;
  /** From `useWrongFields`, for a form that leads to what is wrong in it. */
  fields?: FormFields;
  /** What the button of the form does, for the return key of the last field. */
  onSubmit?: () => void;
  classes?: string;
  children: ReactNode;
}

/** The fields of a form belong to its save while that runs: what they show is what has been sent. */
export function Fieldset({ isSaving = false, fields, onSubmit, classes = '', children }: Props) {
  const ref = useInert(isSaving);
  const outer = useContext(FormFieldsContext);
  // On a phone the field that has the focus would still take what is typed. A browser gives it back afterwards.
  useEffect(() => {
    if (isSaving && Platform.OS !== 'web') Keyboard.dismiss();
  }, [isSaving]);
  return (
    <View
      ref={ref}
      pointerEvents={isSaving ? 'none' : 'auto'}
      aria-hidden={isSaving}
      style={tailwind(classes)}
    >
      <FormFieldsContext value={fields ?? outer}>
        <FormSubmitContext value={onSubmit}>{children}</FormSubmitContext>
      </FormFieldsContext>
    </View>
  );
}
