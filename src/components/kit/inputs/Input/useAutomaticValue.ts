import { useEffect, useEffectEvent, useRef, type RefObject } from 'react';

import type { FieldInput, FieldMeta } from './fieldTypes';
import { TYPES, type InputState } from './inputState';

interface Options {
  input: FieldInput;
  meta: FieldMeta;
  /** The person typed into the field since it is on the screen. */
  hasTyped: RefObject<boolean>;
  defaultValue: string;
  autoFillValue: string;
  setState: (state: InputState) => void;
}

/**
 * Writes what the app knows already into the field.
 *
 * The first such value only fills a field that is empty or that nobody has touched, so that what a
 * person has corrected stays when the form is opened again. A different one later comes from a new
 * choice (another address, say) and replaces the old.
 */
export function useAutomaticValue({
  input,
  meta,
  hasTyped,
  defaultValue,
  autoFillValue,
  setState,
}: Options) {
  const isFirstPass = useRef(true);
  const lastAutoFill = useRef('');
  const hasHadAutoFill = useRef(false);
  const fill = useEffectEvent(() => {
    const value = input.value ?? '';
    const isNew = autoFillValue !== '' && autoFillValue !== lastAutoFill.current;
    const isCorrected = value !== '' && (meta.touched || meta.dirty || hasTyped.current);
    if (isNew && autoFillValue !== value && (hasHadAutoFill.current || !isCorrected)) {
      input.onChange(autoFillValue);
      setState(TYPES.FILLED);
    } else if (isFirstPass.current && defaultValue !== '' && value === '') {
      input.onChange(defaultValue);
      setState(TYPES.DEFAULT_VALUE);
    }
    isFirstPass.current = false;
    lastAutoFill.current = autoFillValue;
    if (isNew) hasHadAutoFill.current = true;
  });
  useEffect(() => fill(), [defaultValue, autoFillValue]);
}
