import {
  controlCalled,
  leadFocusTo,
  nameOf,
  rememberFocus,
} from '@/components/kit/focus/rememberFocus';
import { navigationRef } from '@/navigation/navigationRef';

/**
 * For people who use the browser with a keyboard: gives the focus back to the control that had it when they
 * return to its screen.
 */
export function giveFocusBack(): void {
  const lastOnRoute = new Map<string, { control: WeakRef<HTMLElement>; name: string }>();
  const currentRoute = () =>
    (navigationRef.isReady() && navigationRef.getCurrentRoute()?.key) || '';

  let focusedRoute = '';
  document.addEventListener('focusin', ({ target }) => {
    if (!(target instanceof HTMLElement)) return;
    focusedRoute = currentRoute();
    // A field that got its focus back would call up the keyboard of a touch screen.
    const isByKeyboard = target.matches(':focus-visible:not(input, textarea)');
    if (isByKeyboard) {
      lastOnRoute.set(currentRoute(), { control: new WeakRef(target), name: nameOf(target) });
    } else lastOnRoute.delete(currentRoute());
  });

  // A control that is gone leaves the focus to its neighbour, unless another comes in its place.
  document.addEventListener('focusout', ({ target, relatedTarget }) => {
    if (relatedTarget || !(target instanceof HTMLElement)) return;
    const route = currentRoute();
    const hasPageClosed = focusedRoute !== route && !target.closest('[role="dialog"]');
    const returnFocus = rememberFocus(target, hasPageClosed);
    requestAnimationFrame(() => {
      if (!target.isConnected && currentRoute() === route) returnFocus();
    });
  });

  navigationRef.addListener('state', () =>
    requestAnimationFrame(() => {
      if (document.activeElement?.checkVisibility() && document.activeElement !== document.body)
        return;
      const last = lastOnRoute.get(currentRoute());
      const control = last?.control.deref();
      if (control?.isConnected) control.focus({ preventScroll: true });
      // The account is built anew at each return.
      else if (last) leadFocusTo(controlCalled(last.name));
    }),
  );
}
