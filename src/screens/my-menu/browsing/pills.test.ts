/*
 * Checks for the same two found labels which pills a tab gets and which refinement the chosen one
 * carries; `chosenPillOf` picks from the very list that `pillsOf` returned.
 */
import { chosenPillOf, pillsOf } from './pills';

const found = ['Pizza party', 'Snacks'].map((label) => ({ label, count: 1 }));

// "Of another week" matches no pill, so the first one, "All", is taken, and its missing refinement
// reads as undefined.
test.each([
  ['3MKMain', undefined, ['All', 'Pizza party', 'Snacks'], undefined],
  ['3MKMain', 'Snacks', ['All', 'Pizza party', 'Snacks'], 'Snacks'],
  ['3MKMain', 'Of another week', ['All', 'Pizza party', 'Snacks'], undefined],
  ['3Grocery', undefined, ['Snacks'], 'Snacks'],
  ['3Grocery', 'Pizza party', ['Snacks'], 'Snacks'],
])(
  'The tab %s after a press on %s shows %j and narrows to %s',
  (tab, pressed, labels, narrowed) => {
    const pills = pillsOf(tab, found);
    expect(pills.map(({ label }) => label)).toEqual(labels);
    expect(chosenPillOf(pills, pressed)?.refinement).toBe(narrowed);
  },
);

test('"All" does not stand alone', () => {
  expect(pillsOf('3MKMain', [])).toEqual([]);
});
