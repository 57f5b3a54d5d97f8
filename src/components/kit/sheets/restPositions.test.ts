import { restPositions } from './restPositions';

test('a sheet knows its own order of places again', () => {
  const { points, placeOf, indexAt } = restPositions(['90%', '30%', 400], 800);
  expect(points).toEqual(['30%', 400, '90%']);
  expect([0, 1, 2].map(placeOf)).toEqual([2, 0, 1]);
  expect([-1, 0, 1, 2].map(indexAt)).toEqual([-1, 1, 2, 0]);
});

test('a sheet is never higher than what it holds', () => {
  const { points, placeOf, indexAt } = restPositions(['35%', '60%', '90%'], 800, 300);
  expect(points).toEqual(['35%', 300]);
  expect([0, 1, 2].map(placeOf)).toEqual([0, 1, 1]);
  expect(indexAt(1)).toBe(1);
});
