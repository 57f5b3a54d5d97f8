import { useContext, useEffect, useEffectEvent, useReducer, useState } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

import { leadFocusTo } from '@/components/kit/focus/rememberFocus';
import { FormFieldsContext, type FormFields } from '@/components/kit/inputs/formFields';
import { RevealContext } from './pageScrolling';

/**
 * For a form that takes no submission while something is wrong in it. Its `Fieldset` gets the fields. Each
 * submission then calls the function: the page, the keyboard and a screen reader go to the first field that
 * is wrong, also when its message has stood there for a while. A form that stands in the `Fieldset` of another
 * one leads to the first of both.
 */
export function useWrongFields() {
  const reveal = useContext(RevealContext);
  const outer = useContext(FormFieldsContext);
  const [own] = useState<FormFields>(() => new Set());
  const fields = outer ?? own;
  // Once the messages of the submission are drawn.
  const [submissions, leadToWrongField] = useReducer((count: number) => count + 1, 0);
  const lead = useEffectEvent(() => {
    const control = [...fields].find(({ isWrong }) => isWrong)?.control;
    if (!control) return;
    if (Platform.OS === 'web') {
      // After the return key it has the focus already, and would not be read out again.
      control.blur();
      leadFocusTo(control);
    } else AccessibilityInfo.sendAccessibilityEvent(control, 'focus');
    reveal(control);
  });
  useEffect(() => {
    if (submissions > 0) lead();
  }, [submissions]);
  return { fields, leadToWrongField };
}
