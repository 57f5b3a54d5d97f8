/**
 * What `selectTextOnFocus` does on phones, for a browser. There the field may have been given the focus before it
 * is pressed. React Native for Web selects after a moment, and the first letter may stand there by then.
 */
export function selectOnFocus(field: unknown): void {
  if (!(field instanceof HTMLInputElement)) return;
  let isUntouched = true;
  field.addEventListener('focus', () => field.select());
  field.addEventListener('blur', () => (isUntouched = true));
  field.addEventListener('input', () => (isUntouched = false));
  field.addEventListener('mousedown', (event) => {
    if (!isUntouched) return;
    // The browser would put the cursor where the press was.
    event.preventDefault();
    field.focus();
    isUntouched = false;
  });
}
