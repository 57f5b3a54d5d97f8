/*
 * Draws a range as a track with two handles, and reports a new one when a handle is let go or when
 * a key or a screen reader asks for a value. The range belongs to the parent; the state here is
 * the measured width and the drag in progress. During a drag, the held end is laid over the given
 * range for drawing alone. The functions from ranges turn values into places and back, and keep
 * both ends on the scale.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import type { Scale } from '@/state/search/scales';
import { Handle, TOUCH_SIZE } from './Handle';
import {
  moveEnd,
  positionFromValue,
  reachOf,
  valueFromPosition,
  type End,
  type Range,
} from './ranges';

interface Props {
  /** What the range is of, for a screen reader. */
  name: string;
  scale: Scale;
  range: Range;
  renderMarkLabel: (value: number) => string;
  /** A value as a screen reader says it. */
  speak: (value: number) => string;
  /** A handle was let go, moved or not. Nothing is reported while it moves. */
  onChangeEnd: (range: Range) => void;
  testID?: string;
}

/** A track with two handles. */
export function RangeSlider({
  name,
  scale,
  range,
  renderMarkLabel,
  speak,
  onChangeEnd,
  testID,
}: Props) {
  // Zero until the track has been laid out, which puts the handles and marks at its start for the
  // first drawing.
  const [width, setWidth] = useState(0);
  const [drag, setDrag] = useState<{ end: End; value: number }>();

  const shown = drag ? moveEnd(range, drag.end, drag.value, scale) : range;
  const at = (value: number) => positionFromValue(value, scale, width);
  // The distance counts from where the drag began, so it is added to the place of the end in the
  // given range. Added to the shown range, it would count again with each move.
  const dragged = (end: End, distance: number) =>
    moveEnd(range, end, valueFromPosition(at(range[end]) + distance, scale, width), scale);
  const length = at(shown.to) - at(shown.from);
  // Half of what the two touch areas would share, by which each moves outwards. With handles 20
  // apart it is (44 - 20) / 2 = 12, so the areas' middles are 44 apart and just meet. From 44 on
  // it is 0.
  const overlap = Math.max(0, TOUCH_SIZE - length) / 2;

  return (
    <View testID={testID} style={FRAME}>
      <View aria-hidden>
        <TitleText
          text={`${renderMarkLabel(shown.from)} - ${renderMarkLabel(shown.to)}`}
          classes="text-sm text-center text-teal-dark"
        />
      </View>
      <View
        testID="slider-track"
        style={TRACK}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        <View style={tailwind('h-3 -mx-1.5 rounded-full bg-grey')} />
        <View style={[tailwind('absolute h-3 bg-teal'), { left: at(shown.from), width: length }]} />
        {scale.marks.map((mark) => (
          <View
            key={mark}
            style={[
              tailwind('absolute w-2 h-2 -ml-1 rounded-full bg-white border'),
              tailwind(
                mark >= shown.from && mark <= shown.to ? 'border-teal' : 'border-grey-medium',
              ),
              { left: at(mark) },
            ]}
          />
        ))}
        {ENDS.map((end) => (
          <Handle
            key={end}
            name={translate(`filterScreen.range.${end}`, { name })}
            value={shown[end]}
            valueText={speak(shown[end])}
            reach={reachOf(shown, end, scale)}
            step={scale.step}
            position={at(shown[end])}
            aside={end === 'from' ? -overlap : overlap}
            isDragged={drag?.end === end}
            onDrag={(distance) => setDrag({ end, value: dragged(end, distance)[end] })}
            onDrop={(distance) => {
              // From here on the given range is drawn again, so the move lasts only if the parent
              // passes the reported range back.
              setDrag(undefined);
              onChangeEnd(dragged(end, distance));
            }}
            onChoose={(value) => onChangeEnd(moveEnd(range, end, value, scale))}
          />
        ))}
      </View>
      <View aria-hidden style={tailwind('h-6')}>
        {scale.marks.map((mark) => (
          <BaseText
            key={mark}
            text={renderMarkLabel(mark)}
            classes="absolute w-14 -ml-7 text-center text-grey-dark"
            styles={{ left: at(mark) }}
          />
        ))}
      </View>
    </View>
  );
}

const ENDS: readonly End[] = ['from', 'to'];
const FRAME = { ...tailwind('px-6'), userSelect: 'none' } as const;
const TRACK = { height: TOUCH_SIZE, justifyContent: 'center' } as const;
