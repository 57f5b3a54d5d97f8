/** What a form's field knows; the forms library gives more, screens without it give this. */
export interface FieldInput {
  value?: string;
  onChange: (text: string) => void;
  onBlur: () => void;
  onFocus: () => void;
}

export interface FieldMeta {
  /** The message for the current value. */
  error?: string;
  /** The field was left once, or the form was sent. */
  touched?: boolean;
  /** It has the focus. */
  active?: boolean;
  /** The value differs from the one that the form started with. */
  dirty?: boolean;
}

const ignore = () => undefined;

export const NO_INPUT: FieldInput = { onChange: ignore, onBlur: ignore, onFocus: ignore };
export const NO_META: FieldMeta = {};
