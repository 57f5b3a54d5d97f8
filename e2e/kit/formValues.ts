import type { Page } from 'playwright-core';

/** What the controls in sight hold, by their names: `{ City: 'Laval', 'Tree nuts': 'on' }`. */
export type FormValues = Readonly<Record<string, string>>;

/** What a control holds now; `null` when it has left the page. */
export type Changes = Readonly<Record<string, string | null>>;

/** So many readings in a row have to agree: what follows from a press may come a moment later. */
const STEADY_READINGS = 5;

/**
 * Reads every text field, drop-down, slider, check box and switch of the page in front, and of each group of
 * radio buttons or tabs the chosen one. Waits until they stand still; for an answer of the service, the
 * journey waits by itself.
 */
export async function readValues(page: Page): Promise<FormValues> {
  let values = await valuesNow(page);
  for (let agreeing = 1; agreeing < STEADY_READINGS;) {
    await page.waitForTimeout(100);
    const next = await valuesNow(page);
    agreeing = Object.keys(changesBetween(values, next)).length === 0 ? agreeing + 1 : 1;
    values = next;
  }
  return values;
}

export function changesBetween(before: FormValues, after: FormValues): Changes {
  const names = new Set([...Object.keys(before), ...Object.keys(after)]);
  return Object.fromEntries(
    [...names].flatMap((name) =>
      before[name] === after[name] ? [] : [[name, after[name] ?? null]],
    ),
  );
}

/** All that a press changes, itself included: `await changesBy(page, () => press('Tree nuts'))`. */
export async function changesBy(page: Page, act: () => Promise<unknown>): Promise<Changes> {
  const before = await readValues(page);
  await act();
  return changesBetween(before, await readValues(page));
}

const valuesNow = (page: Page): Promise<FormValues> =>
  page.evaluate(() => {
    const values: Record<string, string> = {};
    const groups = new Map<Element | null, { name: string; chosen: string[] }>();

    const linesOf = (element: Element) =>
      element instanceof HTMLElement ? element.innerText.split(/\s*\n\s*/).filter(Boolean) : [];
    const labelOf = (element: Element | null | undefined) => element?.getAttribute('aria-label');
    const nameOf = (element: Element) => labelOf(element) || linesOf(element)[0] || '';

    const keep = (name: string, value: string) => {
      let key = name;
      for (let count = 2; key in values; count++) key = `${name} (${count})`;
      values[key] = value;
    };

    const controls =
      'input, textarea, [role=checkbox], [role=switch], [role=slider], [role=radio], [role=tab], ' +
      '[role=button][aria-expanded]:not([aria-label])';
    for (const control of document.querySelectorAll(controls)) {
      const isInFront =
        control.checkVisibility({ visibilityProperty: true }) &&
        !control.closest('[inert], [aria-hidden=true]');
      if (!isInFront) continue;
      const role = control.getAttribute('role') ?? '';

      if (role === 'radio' || role === 'tab') {
        const around = control.closest(role === 'tab' ? '[role=tablist]' : '[role=radiogroup]');
        const group = groups.get(around) ?? { name: labelOf(around) || role, chosen: [] };
        groups.set(around, group);
        const isChosen = ['aria-checked', 'aria-selected'].some(
          (state) => control.getAttribute(state) === 'true',
        );
        if (isChosen) group.chosen.push(nameOf(control));
      } else if (role === 'slider') {
        keep(nameOf(control), control.getAttribute('aria-valuetext') ?? '');
      } else if (control instanceof HTMLInputElement && control.type === 'checkbox') {
        keep(nameOf(control), control.checked ? 'on' : 'off');
      } else if (control instanceof HTMLInputElement || control instanceof HTMLTextAreaElement) {
        keep(labelOf(control) || control.placeholder, control.value);
      } else if (role === 'button') {
        // A drop-down shows its name above its value; the heading of a section has but one line.
        const [name = '', ...value] = linesOf(control);
        if (value.length > 0) keep(name, value.join(' '));
      } else {
        keep(nameOf(control), control.getAttribute('aria-checked') === 'true' ? 'on' : 'off');
      }
    }
    for (const { name, chosen } of groups.values()) keep(name, chosen.join(', '));
    return values;
  });
