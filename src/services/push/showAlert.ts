/*
 * Shows a notification as a box in the page that goes away when it is pressed or after five
 * seconds.
 */
import type { LocalNotification } from './types';

const TIME_IN_SIGHT = 5_000;

const style = `
  position: fixed; top: 12px; left: 50%; translate: -50%; width: min(92vw, 360px);
  z-index: 2147483647; box-sizing: border-box; padding: 12px 16px; border-radius: 16px;
  background: #1f2937f2; color: white; box-shadow: 0 4px 16px #0005; font: 14px/1.4 system-ui;
  cursor: pointer;`;

/** Draws the notification over the page, as a phone lets it down from the top of the screen. */
export function showAlert({ title, body }: LocalNotification, onPress: () => void) {
  // Outside a page there is nothing to draw on, and onPress is never called.
  if (typeof document === 'undefined') return;
  const alert = document.createElement('div');
  alert.setAttribute('role', 'status');
  alert.style.cssText = style;
  const heading = document.createElement('strong');
  // Set as text, so markup in a title shows as typed.
  heading.textContent = title;
  const message = document.createElement('div');
  message.textContent = body;
  alert.append(heading, message);
  alert.addEventListener('click', () => {
    alert.remove();
    onPress();
  });
  document.body.append(alert);
  // A press doesn't stop this timer; removing an element that is already gone does nothing.
  setTimeout(() => alert.remove(), TIME_IN_SIGHT);
}
