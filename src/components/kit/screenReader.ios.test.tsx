/*
 * Checks what a screen reader on an iPhone says and where it is sent, as components appear, change
 * and go. Two mocked functions of AccessibilityInfo serve as evidence: `announce` records the
 * texts read out, `lead` the views that receive the reader's focus. Time stands under the tests'
 * control, because dialogs move that focus only after a delay. The last test asks instead whether
 * the reader's own tap gesture works on a close button.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { AccessibilityInfo, Text, View } from 'react-native';

import { Counter } from '@/components/cart/Counter';
import type { RootParams } from '@/navigation/routes';
import { openScreen } from '@/testing/openScreen';

import { useLiveText } from './announce';
import { Button } from './buttons/Button';
import { PressableDebounce } from './buttons/PressableDebounce';
import { useReadFirst } from './focus/useReadFirst';
import { useSharedPlace } from './focus/useSharedPlace';
import { NewsText } from './notices/News';
import { InfoTooltip } from './overlays/InfoTooltip';
import { OverlayContentContainer } from './overlays/OverlayContentContainer';
import { BottomSheetWrapper } from './sheets/BottomSheetWrapper';
import { TitleText } from './text/TitleText';

const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
/**
 * Empties the record as it reads it, so each call gives only what was said since the one before,
 * and an empty list means silence since then.
 */
const heard = () => announce.mock.calls.splice(0).map(([text]) => text);
const lead = jest.mocked(AccessibilityInfo.sendAccessibilityEvent);
/**
 * Inside `act`, so that state changed by a timer is rendered before the next expectation.
 */
const pass = (time: number) => act(() => void jest.advanceTimersByTime(time));

// Clearing forgets earlier calls, without which `lastCall` could still hold one from the test
// before.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test('what appears in place is read out, and a total only when it changes', async () => {
  const Total = ({ sum }: { sum: string }) => {
    useLiveText(sum, 'sum');
    return <Text>{sum}</Text>;
  };
  await render(<Total sum="$45" />);
  expect(heard()).toEqual([]);
  await screen.rerender(<Total sum="$55" />);
  expect(heard()).toEqual(['$55']);
  await screen.rerender(<NewsText text="This code has expired" />);
  expect(heard()).toEqual(['This code has expired']);
});

test('what appears in several places at once is said once', async () => {
  const refusal = <NewsText text="Unsupported postal code" />;
  const Form = () => (
    <>
      {refusal}
      {refusal}
    </>
  );
  await render(<Form />);
  expect(heard()).toEqual(['Unsupported postal code']);
  // The new key mounts both notices afresh. The same words are then said again, so a repetition is
  // held back only among those that appear together.
  await screen.rerender(<Form key="later" />);
  expect(heard()).toEqual(['Unsupported postal code']);
});

test('a counter that a list hands on to another dish says nothing', async () => {
  await render(<Counter itemName="Tacos" itemQuantity={1} />);
  await screen.rerender(<Counter itemName="Tacos" itemQuantity={2} />);
  expect(heard()).toEqual(['2']);
  await screen.rerender(<Counter itemName="Soup" itemQuantity={3} />);
  // The list heard next covers both renders: the 3 that came with the new name was silent, and
  // only the step from 3 to 4 was said.
  await screen.rerender(<Counter itemName="Soup" itemQuantity={4} />);
  expect(heard()).toEqual(['4']);
});

test('a page below the one in front says nothing', async () => {
  const Page = () => {
    const [count, setCount] = useState(1);
    const navigation = useNavigation<NavigationProp<RootParams>>();
    return (
      <>
        <Text onPress={() => navigation.navigate('Upsell')}>Go on</Text>
        <Text onPress={() => setCount(count + 1)}>Count</Text>
        <Counter itemName="Tacos" itemQuantity={count} />
      </>
    );
  };
  await openScreen('Cart', Page, { leadsTo: ['Upsell'] });
  // Looked up while the page is in front: once another covers it, an ordinary query no longer
  // finds it.
  const counts = screen.getByText('Count');
  await fireEvent.press(counts);
  expect(heard()).toEqual(['2']);
  await fireEvent.press(screen.getByText('Go on'));
  await fireEvent.press(counts);
  // Shows that the covered page did count on from 2 to 3, so the silence is not for want of a
  // change.
  expect(screen.getByText('3', { includeHiddenElements: true })).toBeOnTheScreen();
  expect(heard()).toEqual([]);
});

test('a dialog takes the screen reader, keeps it, and gives it back to what opened it', async () => {
  const Page = () => {
    const [isOpen, setIsOpen] = useState(false);
    return (
      <>
        <PressableDebounce testID="skip" onPress={() => setIsOpen(true)}>
          <Text>Skip</Text>
        </PressableDebounce>
        {isOpen && (
          <OverlayContentContainer onOverlayClose={() => setIsOpen(false)}>
            <Text>Sure?</Text>
          </OverlayContentContainer>
        )}
      </>
    );
  };
  await render(<Page />);
  const skip = screen.getByRole('button', { name: 'Skip' });
  const opener = { testID: 'skip' };
  // The press names its target by hand, and the same object is expected back at the end. useDialog
  // reads the last pressed control as the dialog opens, so the later press on "Close" does not
  // take its place.
  await fireEvent(skip, 'press', { currentTarget: opener });
  // Longer than the 500 ms that useDialog waits, both after opening and after closing.
  await pass(1_000);
  const dialog = { props: expect.objectContaining({ accessibilityViewIsModal: true }) };
  expect(lead.mock.lastCall).toEqual([expect.objectContaining(dialog), 'focus']);
  await fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  await pass(1_000);
  expect(lead.mock.lastCall).toEqual([opener, 'focus']);
});

test('where another control has come in the place of the one that opened a dialog, that is read', async () => {
  const controls: unknown[] = [];
  const Change = ({ name, onPress }: { name: string; onPress: () => void }) => {
    const { ref } = useSharedPlace('week', name);
    useEffect(() => void controls.push(ref.current), [ref]);
    return (
      <Button ref={ref} testID={name} onPress={onPress}>
        {name}
      </Button>
    );
  };
  // Step 0 shows "Skip", step 1 lays the dialog over it, and step 2 replaces both with "Unskip".
  // So the opener is gone by the time the reader is to return to it.
  const Page = () => {
    const [step, setStep] = useState(0);
    return (
      <>
        {step < 2 && <Change name="Skip" onPress={() => setStep(1)} />}
        {step === 2 && <Change name="Unskip" onPress={() => setStep(0)} />}
        {step === 1 && (
          <OverlayContentContainer onOverlayClose={() => setStep(2)}>
            <Text>Sure?</Text>
          </OverlayContentContainer>
        )}
      </>
    );
  };
  await render(<Page />);
  const skip = screen.getByRole('button', { name: 'Skip' });
  await fireEvent(skip, 'press', { currentTarget: controls[0] });
  await fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  await pass(1_000);
  // "Skip" stays mounted beneath the dialog and is recorded once; the second entry is "Unskip",
  // which shares its place.
  expect(controls).toHaveLength(2);
  expect(lead.mock.lastCall?.[0]).toBe(controls[1]);
});

test('the next step of a form is read, and stays so when the dialog that led there has gone', async () => {
  const Step = ({ name }: { name: string }) => (
    <TitleText ref={useReadFirst(name)} isPageName text={name} />
  );
  const Page = () => {
    const [step, setStep] = useState('Servings');
    const [isAsking, setIsAsking] = useState(false);
    // Both change in one render, so the new heading is there when the dialog's cleanup runs.
    const goOn = () => {
      setStep('Address');
      setIsAsking(false);
    };
    return (
      <>
        <Step name={step} />
        <Button testID="continue" onPress={() => setIsAsking(true)}>
          Continue
        </Button>
        {isAsking && (
          <OverlayContentContainer onOverlayClose={goOn}>{null}</OverlayContentContainer>
        )}
      </>
    );
  };
  await render(<Page />);
  const hears = (name: string) =>
    expect(lead.mock.lastCall?.[0]).toMatchObject({ props: { children: name } });
  await pass(100);
  hears('Servings');
  const goOn = screen.getByRole('button', { name: 'Continue' });
  await fireEvent(goOn, 'press', { currentTarget: { testID: 'continue' } });
  await pass(1_000);
  await fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  await pass(100);
  hears('Address');
  // By now the dialog's own delayed return has run too. It finds a newer lead than at its opening
  // and reads that heading again; otherwise it would have sent the reader back to "Continue".
  await pass(1_000);
  hears('Address');
});

// An empty third entry stands for something that is open from the start and needs no press.
test.each([
  ['an explanation', () => <InfoTooltip title="Why a fee?" />, 'More information'],
  [
    'the sheet of a page',
    () => (
      <BottomSheetWrapper isModal={false} snapPoints={['90%']}>
        <Text>Why a fee?</Text>
      </BottomSheetWrapper>
    ),
    '',
  ],
])('a double tap on "Close" closes %s', async (_, Page, opener) => {
  // A Tooltip shows no bubble until its anchor is measured, so the measurement is answered at once
  // with a fixed box.
  jest
    .spyOn(View.prototype, 'measureInWindow')
    .mockImplementation((tell) => typeof tell === 'function' && tell(300, 400, 20, 20));
  await openScreen('Cart', Page);
  if (opener) await fireEvent.press(screen.getByRole('button', { name: opener }));
  expect(screen.getByText('Why a fee?')).toBeOnTheScreen();
  // Sends the event of the screen reader's double tap in place of a press: a button that handles
  // only `onPress` would fail here.
  await fireEvent(screen.getByRole('button', { name: 'Close' }), 'accessibilityTap', {});
  expect(screen.queryByText('Why a fee?')).toBeNull();
});
