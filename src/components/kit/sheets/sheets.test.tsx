import { act, screen, userEvent } from '@testing-library/react-native';
import * as library from '@gorhom/bottom-sheet';
import { createRef, useEffect, useState } from 'react';
import { DeviceEventEmitter, Text, View } from 'react-native';

import { vessimoPhone } from '@/services/device/browserPhone';
import { openScreen } from '@/testing/openScreen';
import { showInState } from '@/testing/showInState';
import { BottomSheetModal } from '@/components/frames/BottomSheetModal';
import { BottomSheetWrapper, type SheetHandle } from './BottomSheetWrapper';
import { Button } from '../buttons/Button';
import { ModalCloseButton } from '../buttons/ModalCloseButton';
import { SheetHost } from './SheetHost';

jest.mock('@gorhom/bottom-sheet', () => jest.requireActual('../../../../jest/bottomSheet'));

/**
 * Presses wait between their events. Under fake timers that wait ends only if the press moves the
 * clock itself.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
const press = (name: string) => user.press(screen.getByRole('button', { name }));

beforeEach(() => void jest.useFakeTimers());

describe('a modal sheet', () => {
  // Leaving out `onDismiss` matters: with a listener the cross only tells the owner and the sheet
  // stays, without one the cross closes it.
  async function open(onDismiss?: () => void, dismissOnClose = true) {
    const sheet = createRef<SheetHandle>();
    const onBack = jest.fn();
    const onChange = jest.fn();
    await openScreen('Checkout', () => (
      <SheetHost>
        <Text>Menu</Text>
        <BottomSheetWrapper
          ref={sheet}
          snapPoints={['50%', '90%']}
          onDismiss={onDismiss}
          dismissOnClose={dismissOnClose}
          onChange={onChange}
          showBackButton
          onBackButtonPress={onBack}
        >
          <BottomSheetModal component={<Text>Your discount</Text>} />
        </BottomSheetWrapper>
      </SheetHost>
    ));
    // Nothing of the content is drawn before `present`, so finding it afterwards proves that the
    // call opened the sheet.
    expect(screen.queryByText('Your discount')).toBeNull();
    await act(() => sheet.current?.present());
    expect(screen.getByText('Your discount')).toBeOnTheScreen();
    return { sheet, onBack, onChange };
  }
  const isOpen = () => screen.queryByText('Your discount') !== null;

  test('opens for its owner and is closed by its cross', async () => {
    const { onBack, onChange, sheet } = await open();
    await press('Back');
    expect(onBack).toHaveBeenCalledTimes(1);
    await act(() => sheet.current?.snapToIndex(1));
    await press('Close');
    expect(isOpen()).toBe(false);
    // One call for each rest: 0 on opening, 1 after `snapToIndex(1)`, -1 once closed.
    expect(onChange.mock.calls).toEqual([[0], [1], [-1]]);
  });

  test('without `dismissOnClose` it is only put away, until it is dismissed', async () => {
    const onDismiss = jest.fn();
    const { sheet } = await open(onDismiss, false);
    await act(() => sheet.current?.close());
    // `close` takes the content off the screen, but the owner hears nothing yet, and `present` can
    // bring it back.
    expect([isOpen(), onDismiss.mock.calls.length]).toEqual([false, 0]);
    await act(() => sheet.current?.present());
    expect(isOpen()).toBe(true);
    await act(() => sheet.current?.close());
    // The sheet is already closed here, and `dismiss` must still tell the owner, exactly once.
    await act(() => sheet.current?.dismiss());
    expect(onDismiss).toHaveBeenCalledTimes(1);
  });

  test('takes the phone’s back button for its own', async () => {
    const { onBack } = await open();
    await act(() => void vessimoPhone.pressBack());
    expect(onBack).toHaveBeenCalledTimes(1);
    expect(isOpen()).toBe(true);
  });

  test('is closed by a press beside it', async () => {
    await open();
    // The flag lets the query find the backdrop even where it is hidden from screen readers.
    await user.press(screen.getByTestId('bottom-sheet__backdrop', { includeHiddenElements: true }));
    expect(isOpen()).toBe(false);
  });

  test('leaves the closing to an owner that listens, and tells it when the sheet is gone', async () => {
    const onDismiss = jest.fn();
    const { sheet } = await open(onDismiss);
    await press('Close');
    expect(onDismiss).toHaveBeenCalledTimes(1);
    expect(isOpen()).toBe(true);
    await act(() => sheet.current?.dismiss());
    expect(isOpen()).toBe(false);
    // Told twice: first as a request by the cross, while the sheet is still open, then when it has
    // really gone.
    expect(onDismiss).toHaveBeenCalledTimes(2);
  });

  test('can be closed by its owner in answer to that, even before it has begun to rise', async () => {
    const sheet = createRef<SheetHandle>();
    const onDismiss = jest.fn(() => sheet.current?.forceClose());
    function CallsItOff() {
      // Runs as soon as the content is mounted, which is how `dismiss` comes ahead of the sheet's
      // rise.
      useEffect(() => sheet.current?.dismiss(), []);
      return null;
    }
    await openScreen('Checkout', () => (
      <BottomSheetWrapper ref={sheet} snapPoints={['50%']} onDismiss={onDismiss}>
        <CallsItOff />
      </BottomSheetWrapper>
    ));
    await act(() => sheet.current?.present());
    // `forceClose` runs inside `onDismiss`. If it told the owner again, the two would call each
    // other without end.
    expect(onDismiss).toHaveBeenCalledTimes(1);
  });

  test('can be opened again, and called off before it is there', async () => {
    const { sheet } = await open();
    await act(() => sheet.current?.forceClose());
    expect(isOpen()).toBe(false);
    // Both calls share one `act`, so the sheet is called off before the opening has settled. The
    // later `present` shows that no trace of this blocks the next opening.
    await act(() => {
      sheet.current?.present();
      sheet.current?.dismiss();
    });
    expect(isOpen()).toBe(false);
    await act(() => sheet.current?.present());
    expect(isOpen()).toBe(true);
  });
});

test('a busy phone closes a sheet whose owner hears of a choice in the same moment', async () => {
  const sheet = createRef<SheetHandle>();
  const onChange = jest.fn();
  function Dish() {
    const [protein, setProtein] = useState('Beef');
    return (
      <BottomSheetWrapper ref={sheet} snapPoints={['50%']} onChange={onChange}>
        <Button testID="tofu" onPress={() => setProtein('Tofu')}>
          {protein}
        </Button>
      </BottomSheetWrapper>
    );
  }
  await openScreen('Checkout', () => (
    <SheetHost>
      <Dish />
    </SheetHost>
  ));
  await act(() => sheet.current?.present());
  // The handlers are called directly, because `user.press` would let React draw the new protein
  // between the two presses. Here the choice and the closing fall into one update, and the closing
  // must survive it.
  await act(() => {
    screen.getByTestId('tofu').props.onClick({});
    screen.getByRole('button', { name: 'Close' }).props.onClick({});
  });
  expect(onChange).toHaveBeenLastCalledWith(-1);
});

test('Android’s keyboard takes from a sheet what it covers of its room, not of the tab bar', async () => {
  // The spy keeps the props of each drawing, so the last inset can be read from them.
  const drawn = jest.spyOn(library, 'default');
  // The sheet's room is told as starting at 100 and being 1134 high, so it ends at 1234. Of the
  // keyboard's 300 points 100 lie below that edge, which leaves an inset of 200.
  jest
    .spyOn(View.prototype, 'measureInWindow')
    .mockImplementation((tell) => typeof tell === 'function' && tell(0, 100, 750, 1134));
  await openScreen('Checkout', () => (
    <BottomSheetWrapper isModal={false} snapPoints={['90%']}>
      <Text>Rate your meals</Text>
    </BottomSheetWrapper>
  ));
  await act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 300 } }));
  expect(drawn.mock.lastCall?.[0]).toMatchObject({ bottomInset: 200 });
});

test.each([
  ['stays while the week is taken back', 'FETCHING', true],
  ['goes when that is done', 'SUCCESS', false],
] as const)('a sheet %s', async (_, weekStatus, isOpen) => {
  const deliveryDate = '2024-05-13';
  const sheet = createRef<SheetHandle>();
  // The two rows differ in `weekStatus` alone, so that status decides whether the content stays.
  await showInState(
    () => (
      <BottomSheetWrapper ref={sheet} snapPoints={['50%']}>
        <BottomSheetModal didUserUnskip>
          <Text>Your discount</Text>
        </BottomSheetModal>
      </BottomSheetWrapper>
    ),
    { deliveryReducer: { deliveryDate, userDeliveryDates: [{ deliveryDate, weekStatus }] } },
  );
  await act(() => sheet.current?.present());
  expect(screen.queryByText('Your discount') !== null).toBe(isOpen);
});

test('an inline sheet is open from the start and tells where it rests', async () => {
  const sheet = createRef<SheetHandle>();
  const onDismiss = jest.fn();
  await openScreen('Checkout', () => (
    <BottomSheetWrapper
      ref={sheet}
      isModal={false}
      snapPoints={['90%', '30%']}
      onDismiss={onDismiss}
    >
      <Text>Rate your meals</Text>
    </BottomSheetWrapper>
  ));
  expect(screen.getByText('Rate your meals')).toBeOnTheScreen();
  await act(() => sheet.current?.snapToIndex(1));
  await act(() => sheet.current?.close());
  // An inline sheet reports its rests through `onDismiss`, opening included. The numbers are the
  // caller's indexes: `restPositions` sorts '30%' to place 0 and '90%' to place 1, yet going to
  // '30%' is told as 1.
  expect(onDismiss.mock.calls).toEqual([[0], [1], [-1]]);
});

test('the cross of a page goes back, unless it is told otherwise', async () => {
  const onPress = jest.fn();
  await openScreen('Checkout', () => <ModalCloseButton onPress={onPress} />);
  await press('Close');
  expect(onPress).toHaveBeenCalledTimes(1);
  // Two pages at once would show two "Close" buttons, and `getByRole` throws when it finds more
  // than one.
  await screen.unmount();
  await openScreen('Checkout', ModalCloseButton);
  await press('Close');
  expect(screen.getByText('Page MainTabs')).toBeOnTheScreen();
});
