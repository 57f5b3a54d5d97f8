import type { Locator } from 'playwright-core';

declare global {
  interface Window {
    /** How long the app takes further presses for the same one: src/app/browserControls.ts. */
    debounceTime?: number;
    pressedAt?: WeakMap<Element, number>;
    lastPress?: { x: number; y: number; control: Element };
  }
}

interface Burst {
  /** Each press counts on it, as on a counter. */
  countsEach?: boolean;
  timeout: number;
}

/**
 * Waits for the rest of the time in which the app would take a press for a part of the last one. Each control keeps
 * that time for itself, so what lies under the finger has to have been pressed before. What has only just come to the
 * place of the last press takes none for a moment. Tells whether the control is still there after that.
 */
export const outlastBurst = (target: Locator, { countsEach = false, timeout }: Burst) =>
  target.evaluate(
    async (part, isCounter) => {
      const controlOf = (touched: Element) => touched.closest('button, a, [tabindex]') ?? touched;
      if (!window.pressedAt) {
        const times = (window.pressedAt = new WeakMap());
        const note = ({ target: pressed, clientX: x, clientY: y }: MouseEvent) => {
          if (!(pressed instanceof Element)) return;
          const control = controlOf(pressed);
          times.set(control, performance.now());
          // Fields don't know of this.
          if (!(control instanceof HTMLInputElement)) window.lastPress = { x, y, control };
        };
        addEventListener('click', note, { capture: true });
      }
      const [touched = part] = [...document.querySelectorAll(':hover')].slice(-1);
      const control = controlOf(touched);
      const since = window.pressedAt.get(control) ?? -Infinity;
      const { left, top, width, height } = part.getBoundingClientRect();
      const last = window.lastPress;
      const isAtLastPlace =
        !!last && Math.hypot(left + width / 2 - last.x, top + height / 2 - last.y) < 30;
      const rest = isCounter ? 0 : since + (window.debounceTime ?? 0) - performance.now();
      const isNew = isAtLastPlace && !(isCounter && last.control === control);
      const wait = Math.max(rest, isNew ? 450 : 0);
      if (wait > 0) await new Promise((resolve) => setTimeout(resolve, wait));
      return part.isConnected;
    },
    countsEach,
    { timeout },
  );
