/** Points, or a share of the screen's height: "90%". */
export type SnapPoint = number | `${number}%`;

/**
 * The heights at which a sheet can rest, in the ascending order that the sheet's library needs, and
 * where each of the caller's own points is among them. No height is above `contentHeight`.
 */
export function restPositions(
  snapPoints: readonly SnapPoint[],
  screenHeight: number,
  contentHeight = Infinity,
) {
  const own = snapPoints.map((point) => {
    const height = typeof point === 'number' ? point : (parseFloat(point) / 100) * screenHeight;
    // A share stays one, so that it follows the screen.
    return height > contentHeight
      ? { point: contentHeight, height: contentHeight }
      : { point, height };
  });
  const ascending = [...own]
    .sort((a, b) => a.height - b.height)
    .filter(({ height }, place, all) => height !== all[place - 1]?.height);
  return {
    points: ascending.map(({ point }) => point),
    /** Among the points, of the caller's index. */
    placeOf: (index: number): number =>
      Math.max(
        0,
        ascending.findIndex(({ height }) => height === own[index]?.height),
      ),
    /** The caller's index; -1 stays "closed". */
    indexAt: (place: number): number =>
      own.findIndex(({ height }) => height === ascending[place]?.height),
  };
}
