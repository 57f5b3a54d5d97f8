import type { Locator } from 'playwright-core';

declare global {
  interface Window {
    /** How long the app takes further presses for the same one: src/app/browserControls.ts. */
    debounceTime?: number;
    pressedAt?: WeakMap<Element, number>;
  }
}

/**
 * Waits for the rest of the time in which the app would take a press for a part of the last one. Each
 * control keeps that time for itself, so what lies under the finger has to have been pressed before.
 */
export const outlastBurst = (target: Locator, timeout: number): Promise<void> =>
  target.evaluate(
    async () => {
      const controlOf = (part: Element) => part.closest('button, a, [tabindex]') ?? part;
      if (!window.pressedAt) {
        const times = (window.pressedAt = new WeakMap());
        const note = ({ target: part }: Event) => {
          if (part instanceof Element) times.set(controlOf(part), performance.now());
        };
        addEventListener('click', note, { capture: true });
      }
      const [touched] = [...document.querySelectorAll(':hover')].slice(-1);
      const since = (touched && window.pressedAt.get(controlOf(touched))) ?? -Infinity;
      const rest = since + (window.debounceTime ?? 0) - performance.now();
      if (rest > 0) await new Promise((resolve) => setTimeout(resolve, rest));
    },
    undefined,
    { timeout },
  );
