/*
 * Names the looks a text field can have and gives each its border colour; the `Record` type makes
 * a look without a colour a type error.
 */
import type { ColorName } from '../../style';

/** The looks of a text field. */
export const TYPES = {
  ERROR: 'error',
  FOCUSED: 'focus',
  FILLED: 'filled',
  DEFAULT: 'default',
  DEFAULT_VALUE: 'defaultValueFocused',
  DISABLED: 'disabled',
} as const;

export type InputState = (typeof TYPES)[keyof typeof TYPES];

export const BORDER_COLORS: Record<InputState, ColorName> = {
  error: 'red-500',
  focus: 'teal-500',
  filled: 'gray-600',
  default: 'gray-600',
  defaultValueFocused: 'gray-600',
  disabled: 'gray-300',
};
