/**
 * How FlashList measures in the browser: metro.config.js puts this in the place of its own module.
 *
 * A screen that lies under another has no size there. The list would take all its rows for flat,
 * draw every one of them, and forget how far it was scrolled. Here a covered element keeps the size
 * that it had.
 *
 * It can go once the navigation library hides covered screens without `display: none`, or FlashList
 * leaves an element without a box alone.
 */
import * as own from '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web';

export const { areDimensionsEqual, areDimensionsNotEqual, roundOffPixel } = own;

type Measured = Parameters<typeof own.measureParentSize>[0];

const isCovered = (element: Measured): boolean => element.getClientRects().length === 0;

function remembering<Others extends unknown[], Size>(
  measure: (element: Measured, ...others: Others) => Size,
) {
  const sizes = new WeakMap<Measured, Size>();
  return (element: Measured, ...others: Others): Size => {
    const size = (isCovered(element) && sizes.get(element)) || measure(element, ...others);
    sizes.set(element, size);
    return size;
  };
}

export const measureParentSize = remembering(own.measureParentSize);
export const measureFirstChildLayout = remembering(own.measureFirstChildLayout);

/** A row that was never seen has the size that the list expects of it. */
export const measureItemLayout: typeof own.measureItemLayout = (row, expected) =>
  expected && isCovered(row)
    ? { x: 0, y: 0, width: expected.width, height: expected.height }
    : own.measureItemLayout(row, expected);
