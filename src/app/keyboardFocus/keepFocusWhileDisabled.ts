import { rememberFocus } from '@/components/kit/focus/rememberFocus';

/**
 * The browser takes the focus from a control that is disabled, and tells nobody. The control gets it back
 * afterwards, or what has come in its place.
 */
export function keepFocusWhileDisabled(): void {
  let disabling: MutationObserver | undefined;
  document.addEventListener('focusin', ({ target: focused }) => {
    if (!(focused instanceof HTMLElement)) return;
    disabling?.disconnect();
    let returnFocus: (() => void) | undefined;
    const observer = new MutationObserver(() => {
      if (focused.isConnected && focused.matches(':disabled')) {
        returnFocus ??= rememberFocus(focused);
        observer.observe(document.body, { childList: true, subtree: true });
      } else if (returnFocus) {
        observer.disconnect();
        returnFocus();
      }
    });
    observer.observe(focused, { attributeFilter: ['disabled'] });
    disabling = observer;
  });
}
