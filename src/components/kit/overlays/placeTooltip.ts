export const PLACEMENTS = { TOP: 'top', LEFT: 'left', BOTTOM: 'bottom', RIGHT: 'right' } as const;

export type Placement = (typeof PLACEMENTS)[keyof typeof PLACEMENTS];

interface Size {
  width: number;
  height: number;
}

export interface Box extends Size {
  x: number;
  y: number;
}

interface Question {
  placement: Placement;
  anchor: Box;
  size: Size;
  window: Size;
}

const GAP = 10;
const MARGIN = 16;
const POINTER = 12;

/**
 * Where a tooltip of this size stands beside its anchor: centred on it as far as the window allows,
 * and on the other side where there is no room. The pointer's place counts from the tooltip's corner.
 */
export function placeTooltip({ placement, anchor, size, window }: Question) {
  const isVertical = placement === 'top' || placement === 'bottom';
  const [start, length, own, room] = isVertical
    ? [anchor.y, anchor.height, size.height, window.height]
    : [anchor.x, anchor.width, size.width, window.width];
  const [crossStart, crossLength, crossOwn, crossRoom] = isVertical
    ? [anchor.x, anchor.width, size.width, window.width]
    : [anchor.y, anchor.height, size.height, window.height];

  const before = start - GAP - own;
  const after = start + length + GAP;
  const wantsBefore = placement === 'top' || placement === 'left';
  const isBefore = wantsBefore
    ? before >= MARGIN || after + own > room - MARGIN
    : after + own > room - MARGIN && before >= MARGIN;
  const along = isBefore ? before : after;

  const middle = crossStart + crossLength / 2;
  const across = Math.max(MARGIN, Math.min(middle - crossOwn / 2, crossRoom - MARGIN - crossOwn));
  const pointerAlong = (isBefore ? own : 0) - POINTER / 2;
  const pointerAcross = middle - across - POINTER / 2;

  return isVertical
    ? { x: across, y: along, pointerX: pointerAcross, pointerY: pointerAlong }
    : { x: along, y: across, pointerX: pointerAlong, pointerY: pointerAcross };
}
