/*
 * Checks `sightOf` with a `measure` that answers at once, giving each part a height of 60, so
 * every `look` is settled when it returns.
 */
import { sightOf } from './sight';

test('a part has been seen once all of it was in sight, while somebody waited for that', () => {
  const { watch, look } = sightOf<{ y: number }>(({ y }, tell) => tell(y, 60));
  const seen: string[] = [];
  const waitFor = (name: string, y: number) => watch({ y }, () => seen.push(name));

  waitFor('at the top', 200);
  waitFor('at the lower edge', 760);
  waitFor('further down', 1_400);
  const leave = waitFor('further down, on a page that was left', 1_400);
  expect(seen).toEqual([]);
  look({ height: 800 });
  expect(seen).toEqual(['at the top']);
  leave();
  // The view of 40 to 840 now holds 760 to 820, but a covered page reports nothing.
  look({ isCovered: true, top: 40 });
  expect(seen).toEqual(['at the top']);
  look({ isCovered: false });
  for (const top of [1_000, 0]) look({ top });
  expect(seen).toEqual(['at the top', 'at the lower edge', 'further down']);
});
