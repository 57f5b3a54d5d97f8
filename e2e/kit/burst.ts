import type { Locator } from 'playwright-core';

declare global {
  interface Window {
    /** How long the app takes further presses for the same one: src/app/browserControls.ts. */
    debounceTime?: number;
    pressedAt?: WeakMap<Element, number>;
    lastPress?: { x: number; y: number };
  }
}

/**
 * Waits for the rest of the time in which the app would take a press for a part of the last one. Each
 * control keeps that time for itself, so what lies under the finger has to have been pressed before. What has just
 * come to the place of the last press takes none for a moment.
 */
export const outlastBurst = (target: Locator, timeout: number): Promise<void> =>
  target.evaluate(
    async (part) => {
      const controlOf = (element: Element) => element.closest('button, a, [tabindex]') ?? element;
      if (!window.pressedAt) {
        const times = (window.pressedAt = new WeakMap());
        const note = ({ target: pressed, clientX: x, clientY: y }: MouseEvent) => {
          if (!(pressed instanceof Element)) return;
          times.set(controlOf(pressed), performance.now());
          window.lastPress = { x, y };
        };
        addEventListener('click', note, { capture: true });
      }
      const [touched] = [...document.querySelectorAll(':hover')].slice(-1);
      const since = (touched && window.pressedAt.get(controlOf(touched))) ?? -Infinity;
      const { left, top, width, height } = part.getBoundingClientRect();
      const { x, y } = window.lastPress ?? { x: -Infinity, y: -Infinity };
      const isAtLastPlace = Math.hypot(left + width / 2 - x, top + height / 2 - y) < 24;
      const rest = since + (window.debounceTime ?? 0) - performance.now();
      const wait = Math.max(rest, isAtLastPlace ? 400 : 0);
      if (wait > 0) await new Promise((resolve) => setTimeout(resolve, wait));
    },
    undefined,
    { timeout },
  );
