/*
 * Sends presses and typed text to the kit's controls and compares what reaches the mock `ordered`.
 * The first tests call the controls' handlers directly, several within one `act`, so that later
 * events arrive before the earlier ones are drawn. The last group gives its presses a place and a
 * time and moves a fake clock, to try the rules in `restOfPress`. That module keeps the last press
 * between tests, so each case there starts by forgetting it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { Button } from './Button';
import { Fieldset } from '../inputs/Fieldset';
import { Input } from '../inputs/Input';
import { NO_INPUT } from '../inputs/Input/fieldTypes';
import { LinkText } from '../text/LinkText';
import { Loading } from '../overlays/Loading';
import { Tooltip } from '../overlays/Tooltip';
import { DOUBLE_PRESS, forgetPress, tellOfTurn } from './restOfPress';
import { RowContext } from '../useOnceDrawn';

/**
 * Stands for whatever a control does. The tests share it, so its calls are cleared before each
 * one.
 */
const ordered = jest.fn();
beforeEach(() => ordered.mockClear());

function Order() {
  const [portions, setPortions] = useState(2);
  const [code, setCode] = useState('');
  // Closes over the state of one drawing. Run too early, it would order the 2 portions and the
  // empty code that were there before the change.
  const order = () => ordered(portions, code);
  return (
    <Loading>
      <Button testID="four" onPress={() => setPortions(4)} />
      <Button testID="one-more" countsEach onPress={() => setPortions((count) => count + 1)} />
      <Button testID="order" onPress={order} />
      <Fieldset onSubmit={order}>
        <Input InputTestID="code" input={{ ...NO_INPUT, value: code, onChange: setCode }} />
      </Fieldset>
    </Loading>
  );
}

/** All in one go, before anything is drawn. */
const handOver = (...events: (() => void)[]) => act(() => events.forEach((event) => event()));
/**
 * Looks the control up when the step runs, since the tables are built before anything is rendered.
 * The empty event has no `nativeEvent` and so no place: `isRestOfPress` lets it through, and
 * repeats have to be dropped by other means.
 */
const press = (control: string) => () => screen.getByTestId(control).props.onClick({});
const enter = (event: string, text: string) => () =>
  screen.getByTestId('input__text-code').props[event](text);

// Each row gives the events and the arguments of the one order expected. With the counter, both
// presses see the same drawing, but the updater adds to the latest count: 2 + 1 + 1 = 4.
test.each([
  ['one press that comes twice', [press('order'), press('order')], [2, '']],
  ['thirty impatient presses', Array.from({ length: 30 }, () => press('order')), [2, '']],
  ['a choice and the press after it', [press('four'), press('order')], [4, '']],
  ['a counter pressed twice', [press('one-more'), press('one-more'), press('order')], [4, '']],
  ['the last letters and a press', [enter('onChangeText', 'SOUP'), press('order')], [2, 'SOUP']],
  [
    'the last letters and the return key',
    [enter('onChangeText', 'SOUP'), enter('onSubmitEditing', '')],
    [2, 'SOUP'],
  ],
])('on a busy phone, %s order once, and what was wanted last', async (_, events, order) => {
  await render(<Order />);
  await handOver(...events);
  // Compares the whole list of calls, so a second order fails as much as a wrong one.
  expect(ordered.mock.calls).toEqual([order]);
});

// Both presses come before the row is redrawn. An order that waited for the drawing would read
// Soup, though the finger was on Tacos. The dish given to `RowContext` is what tells the two rows
// apart.
test('a dish that scrolls away as it is added is not taken for the one in its place', async () => {
  function Row() {
    const [dish, setDish] = useState('Tacos');
    return (
      <RowContext value={dish}>
        <Button testID="add" onPress={() => ordered(dish)} />
        <Button testID="scroll" countsEach onPress={() => setDish('Soup')} />
      </RowContext>
    );
  }
  await render(<Row />);
  await handOver(press('add'), press('scroll'));
  expect(ordered.mock.calls).toEqual([['Tacos']]);
});

test('a screen reader presses nothing beneath a spinner', async () => {
  await render(
    <Loading isLoading>
      <Order />
    </Loading>,
  );
  // `Order` brings a `Loading` of its own that is not loading, and the outer cover has to hold
  // through it. The handler is called directly, so no overlay can stop this press: the control
  // itself must refuse.
  await handOver(press('order'));
  expect(ordered).not.toHaveBeenCalled();
});

test('an explanation can be closed while a spinner lies over what it explains', async () => {
  // Tests have no native layout, so every measured view is said to be 20 by 20 points at (180,
  // 200).
  jest
    .spyOn(View.prototype, 'measureInWindow')
    .mockImplementation((tell) => typeof tell === 'function' && tell(180, 200, 20, 20));
  await render(
    <Loading isLoading>
      <Tooltip isVisible onClose={ordered}>
        {null}
      </Tooltip>
    </Loading>,
  );
  await fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(ordered).toHaveBeenCalledTimes(1);
});

describe('the rest of a press', () => {
  // Set once `Controls` is mounted, so that a step can add a control from outside.
  let bringControl: (name: string) => void;

  function Controls() {
    const [late, setLate] = useState('');
    useEffect(() => {
      bringControl = setLate;
    }, []);
    // Reports its own name, so the calls of `ordered` read as the list of controls whose press
    // counted.
    const controlOf = (name: string, countsEach = false) => (
      <Button testID={name} countsEach={countsEach} onPress={() => ordered(name)} />
    );
    return (
      <>
        {controlOf('skip')}
        {controlOf('plus', true)}
        {controlOf('minus', true)}
        <LinkText testID="link" onPress={() => ordered('link')} />
        <Input InputTestID="code" input={NO_INPUT} />
        {late !== '' && controlOf(late, late === 'counter')}
      </>
    );
  }

  // The clock is read when the step runs. `place` is spread last, so it can replace the timestamp
  // as well as the position.
  const tap =
    (name: string, place: object = { pageX: 180, pageY: 700 }) =>
    () =>
      fireEvent.press(screen.getByTestId(name), {
        nativeEvent: { timestamp: performance.now(), ...place },
      });
  const type = () => fireEvent.changeText(screen.getByTestId('input__text-code'), 'SOUP');
  const wait = (time: number) => () => void jest.advanceTimersByTime(time);
  // `act` also runs the effect in which the new control notes when it came, so that moment is the
  // clock's present one.
  const bring = (name: string) => () => act(() => bringControl(name));
  // 25 points below the usual place, one more than `REACH` allows.
  const FAR = { pageX: 180, pageY: 725 };
  // Without `pageX` and `pageY` a press has no place: it counts, and leaves no last press for the
  // next one to follow.
  const KEY = {};
  const heardLate = (delay: number) => ({
    pageX: 180,
    pageY: 700,
    // A getter, because the clock has to be read as `tap` spreads it. After a wait of 800, a delay
    // of 500 puts the second press at 300, still within 400 of the first.
    get timestamp() {
      return performance.now() - delay;
    },
  });

  // Each row reads on from "the rest of a press": steps, then the names that counted. In "is not
  // remembered" the taps come at 0, 300 and 400. The second is dropped and not kept, so the third
  // is measured from 0 and counts, as 400 is no longer below `DOUBLE_PRESS`. In "is over then" the
  // tap at 350 is vain and starts the moment anew. The one at 700 is vain too, but more than
  // `TIME_TO_SEE` after the turn, so the moment stays at 350 and the tap at 1050 counts.
  test.each<[string, (() => unknown)[], string[]]>([
    ['is a second half', [tap('skip'), wait(300), tap('skip')], ['skip']],
    ['is soon over', [tap('skip'), wait(400), tap('skip')], ['skip', 'skip']],
    [
      'is not remembered',
      [tap('skip'), wait(300), tap('skip'), wait(100), tap('skip')],
      ['skip', 'skip'],
    ],
    ['never lands elsewhere', [tap('skip'), tap('plus', FAR)], ['skip', 'plus']],
    ['is no key', [tap('skip'), tap('skip', KEY)], ['skip', 'skip']],
    ['does not follow what is typed', [tap('skip'), type, tap('skip')], ['skip', 'skip']],
    ['follows no key', [tap('skip', KEY), tap('skip')], ['skip', 'skip']],
    ['hits a link', [tap('link'), wait(300), tap('link')], ['link']],
    ['is meant on a counter', [tap('plus'), tap('plus'), tap('plus')], ['plus', 'plus', 'plus']],
    ['hits the other side of a counter', [tap('plus'), tap('minus')], ['plus']],
    [
      'hits a counter that comes there',
      [tap('skip'), wait(200), bring('counter'), wait(300), tap('counter')],
      ['skip'],
    ],
    [
      'hits what a slow answer brings',
      [tap('skip'), wait(6_000), bring('unskip'), wait(300), tap('unskip')],
      ['skip'],
    ],
    [
      'leaves alone what has been there for a moment',
      [tap('skip'), bring('unskip'), wait(400), tap('unskip')],
      ['skip', 'unskip'],
    ],
    [
      'hits a page that comes late',
      [tap('skip'), wait(6_000), tellOfTurn, wait(300), tap('plus')],
      ['skip'],
    ],
    [
      'is all that follows until she has seen the page',
      [tap('skip'), tellOfTurn, wait(300), tap('plus'), wait(300), tap('plus')],
      ['skip'],
    ],
    [
      'is over then, however quickly she goes on',
      [
        tap('skip'),
        tellOfTurn,
        wait(350),
        tap('plus'),
        wait(350),
        tap('plus'),
        wait(350),
        tap('plus'),
      ],
      ['skip', 'plus'],
    ],
    [
      'is known on a phone that was busy meanwhile',
      [tap('skip'), wait(800), tap('skip', heardLate(500))],
      ['skip'],
    ],
  ])('%s', async (_, steps, counted) => {
    // Comes before the render, so that the controls note their arrival on the fake clock.
    jest.useFakeTimers();
    await render(<Controls />);
    // The last press and turn of the case before belong to another clock.
    forgetPress();
    // Lets the first controls stand long enough that only one brought by a later step is new.
    wait(DOUBLE_PRESS)();
    // One after another, since each step may depend on what the one before has drawn.
    for (const step of steps) await step();
    expect(ordered.mock.calls.flat()).toEqual(counted);
  });
});
