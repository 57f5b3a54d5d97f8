/**
 * A list that uses its rows again draws them at their new place, but leaves them where they were in
 * the browser's page. The keyboard and screen readers follow the page, so its rows are sorted here:
 * not while the list scrolls, which it would slow, but when it rests or a key is pressed.
 */

const REST = 200;

const places = new WeakMap<Element, number>();
const unsorted = new Set<Element>();
let timer: ReturnType<typeof setTimeout> | undefined;

export function notePlace(row: Element, index: number): void {
  places.set(row, index);
  if (row.parentElement) unsorted.add(row.parentElement);
  clearTimeout(timer);
  timer = setTimeout(sortLists, REST);
  // Before the key has its effect.
  window.addEventListener('keydown', sortLists, true);
}

function sortLists() {
  clearTimeout(timer);
  window.removeEventListener('keydown', sortLists, true);
  unsorted.forEach(sortRows);
  unsorted.clear();
}

const placeOf = (row: Element): number => places.get(row) ?? 0;

/** What is moved loses the focus, or the press that has begun on it: the others move around that row. */
function sortRows(list: Element) {
  const rows = [...list.children].sort((one, other) => placeOf(one) - placeOf(other));
  const held =
    rows.find((row) => row.matches(':active')) ??
    rows.find((row) => row.matches(':focus-within')) ??
    list.firstElementChild;
  if (!held) return;

  let next = held;
  for (const row of rows.slice(0, rows.indexOf(held)).reverse()) {
    if (next.previousElementSibling !== row) next.before(row);
    next = row;
  }
  let previous = held;
  for (const row of rows.slice(rows.indexOf(held) + 1)) {
    if (previous.nextElementSibling !== row) previous.after(row);
    previous = row;
  }
}
