/*
 * Replaces the library's sheet by one that sets out to close but never reports its arrival, so
 * that only the timer of `useClosing` can end a closing. The tests steer it through two variables:
 * one holds the latest `onClose`, to be called late by hand, the other makes the next move go
 * astray. The last test runs the hook alone.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';

import { openScreen } from '@/testing/openScreen';
import { BottomSheetWrapper, type SheetHandle } from './BottomSheetWrapper';
import { useClosing } from './useClosing';

/**
 * Jest lets a lifted mock factory use outside variables only if their names begin with "mock".
 */
let mockTellOfClosing: () => void;
/** The sheet's content has just come, and its places with it: none is any more where the sheet is sent. */
let mockHasOtherPlaces = false;

// Like the library when a sheet's positions change while it closes: it sets out, and never arrives.
jest.mock('@gorhom/bottom-sheet', () => {
  const { useEffect, useEffectEvent, useImperativeHandle } = jest.requireActual('react');
  const Forgetful = (props: {
    ref: unknown;
    children: unknown;
    onAnimate: (from: number, to: number, fromTop?: number, top?: number) => void;
    onClose: () => void;
  }) => {
    // Without a dependency list this follows every render, so the latest `onClose` is kept. `void`
    // is needed: an effect that returned the function would have React call it as its cleanup.
    useEffect(() => void (mockTellOfClosing = props.onClose));
    useImperativeHandle(props.ref, () => ({
      snapToIndex(place: number) {
        const isLost = mockHasOtherPlaces;
        // Cleared before `onAnimate`, which may send the sheet on at once through this same
        // method. Were it still set, that second try would go astray too.
        mockHasOtherPlaces = false;
        // Told as a closing (-1), though the top moves up from 700 to 300.
        if (isLost) props.onAnimate(0, -1, 700, 300);
        else props.onAnimate(0, place);
      },
      close: () => props.onAnimate(0, -1),
    }));
    // Reads the current `onAnimate`, while the effect below still runs only on mount.
    const rise = useEffectEvent(() => props.onAnimate(-1, 0));
    useEffect(() => rise(), []);
    return props.children;
  };
  return { ...jest.requireActual('../../../../jest/bottomSheet'), default: Forgetful };
});

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a sheet that was told to close is gone in the end, unless it is opened again', async () => {
  const sheet = createRef<SheetHandle>();
  const onDismiss = jest.fn();
  await openScreen('Checkout', () => (
    <BottomSheetWrapper ref={sheet} snapPoints={['50%']} onDismiss={onDismiss}>
      <Text>Your discount</Text>
    </BottomSheetWrapper>
  ));
  await act(() => sheet.current?.present());
  await act(() => sheet.current?.close());
  // Opening again must stop the timer of 800 ms, or the 2,000 ms that follow would take the sheet
  // away.
  await act(() => sheet.current?.present());
  await act(() => jest.advanceTimersByTime(2_000));
  expect(screen.getByText('Your discount')).toBeOnTheScreen();

  await act(() => sheet.current?.close());
  await act(() => jest.advanceTimersByTime(2_000));
  expect(screen.queryByText('Your discount')).toBeNull();
  // Once, for the second closing: the first was called off and told nobody.
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

test('a sheet that is sent to a place while its content arrives goes there, and does not close', async () => {
  const sheet = createRef<SheetHandle>();
  await openScreen('Checkout', () => (
    <BottomSheetWrapper ref={sheet} snapPoints={['35%', '60%']}>
      <Text>This week’s meals</Text>
    </BottomSheetWrapper>
  ));
  await act(() => sheet.current?.present());
  mockHasOtherPlaces = true;
  await act(() => sheet.current?.snapToIndex(1));
  // Shows that the move really went astray, so the sheet is there because it was sent again.
  expect(mockHasOtherPlaces).toBe(false);
  await act(() => jest.advanceTimersByTime(2_000));
  expect(screen.getByText('This week’s meals')).toBeOnTheScreen();
});

test('a sheet that was taken away while it closed does not tell the owner of the next one', async () => {
  const sheet = createRef<SheetHandle>();
  const onDismiss = jest.fn();
  // A new key makes React take Monday's sheet away and mount another, with the same ref and
  // `onDismiss`.
  const drawn = (id: string) => (
    <BottomSheetWrapper key={id} ref={sheet} snapPoints={['50%']} onDismiss={onDismiss}>
      <Text>{id}</Text>
    </BottomSheetWrapper>
  );
  await render(drawn('Monday'));
  await act(() => sheet.current?.present());
  // Kept now, because Tuesday's sheet will overwrite the variable.
  const endOfMonday = mockTellOfClosing;
  await screen.rerender(drawn('Tuesday'));
  await act(() => sheet.current?.present());
  await act(endOfMonday);
  expect(onDismiss).not.toHaveBeenCalled();
  expect(screen.getByText('Tuesday')).toBeOnTheScreen();
});

test('a closing that is told of after the sheet has gone closes nothing later', async () => {
  const { result, unmount } = await renderHook(useClosing);
  const finish = jest.fn();
  await unmount();
  // `begin` finds the sheet gone and sets no timer, so no time that passes can call `finish`.
  result.current.begin(finish);
  jest.advanceTimersByTime(2_000);
  expect(finish).not.toHaveBeenCalled();
});
