/** Points, or a share of the screen's height: "90%". */
export type SnapPoint = number | `${number}%`;

/**
 * The heights at which a sheet can rest, in the ascending order that the sheet's library needs, and
 * where each of the caller's own points is among them. No height is above `contentHeight`.
 *
 * Their number and order stay the same whatever the content does, if need be one point apart: the
 * library throws when it is sent to a place that was not there a moment ago.
 *
 * A share of the screen gets `footRoom` on top, which the phone's lower bar takes from what the sheet
 * shows. The library counts shares of `room` instead, the part of the screen below the clock.
 */
export function restPositions(
  snapPoints: readonly SnapPoint[],
  screenHeight: number,
  contentHeight = Infinity,
  footRoom = 0,
  room = screenHeight,
) {
  const ascending = snapPoints
    .map((point, index) => {
      if (typeof point === 'number') return { index, point, height: point };
      const share = (parseFloat(point) * screenHeight + 100 * footRoom) / room;
      const ofRoom = Math.min(100, share);
      return { index, point: `${ofRoom}%` as const, height: (ofRoom / 100) * room };
    })
    .sort((a, b) => a.height - b.height);
  const points: SnapPoint[] = [];
  let limit = contentHeight;
  for (const { point, height } of [...ascending].reverse()) {
    // A share stays one, so that it follows the screen.
    points.unshift(height > limit ? limit : point);
    limit = Math.min(height, limit) - 1;
  }
  return {
    points,
    /** Among the points, of the caller's index. */
    placeOf: (index: number): number =>
      Math.max(
        0,
        ascending.findIndex((each) => each.index === index),
      ),
    /** The caller's index; -1 stays "closed". */
    indexAt: (place: number): number => ascending[place]?.index ?? -1,
  };
}
