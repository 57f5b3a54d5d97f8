/*
 * Checks how resting places are sorted, capped and mapped between the caller's order and the
 * sorted one.
 */
import { restPositions } from './restPositions';

test('a sheet sorts its places and can tell which is which', () => {
  const { points, placeOf, indexAt } = restPositions(['90%', '30%', 400], 800);
  expect(points).toEqual(['30%', 400, '90%']);
  expect([0, 1, 2].map(placeOf)).toEqual([2, 0, 1]);
  expect([-1, 0, 1, 2].map(indexAt)).toEqual([-1, 1, 2, 0]);
});

test('a sheet is never higher than what it holds, and keeps its places', () => {
  const { points, placeOf, indexAt } = restPositions(['90%', '35%', '60%'], 800, 300);
  // Of 800, 60% is 480 and 90% is 720. Both exceed 300, so they end one point apart and stay
  // distinct.
  expect(points).toEqual(['35%', 299, 300]);
  expect([0, 1, 2].map(placeOf)).toEqual([2, 0, 1]);
  expect([0, 1, 2].map(indexAt)).toEqual([1, 2, 0]);
  expect(restPositions(['90%', '35%', '60%'], 800, 200).points).toEqual([198, 199, 200]);
  // Half of 800 is 400 too, so the first gives way by one.
  expect(restPositions([400, '50%'], 800).points).toEqual([399, '50%']);
});

test('what a sheet shows of a share does not shrink by the phone’s bars', () => {
  const clock = 44;
  const footRoom = 36;
  // (422 + 36) / 800 is 57.25%; 844 + 36 is capped at 800.
  const { points } = restPositions(['50%', '100%', 300], 844, Infinity, footRoom, 844 - clock);
  // Of the 800 points below the clock: half of the screen and the lower bar, and no more than all.
  expect(points).toEqual([300, '57.25%', '100%']);
});
