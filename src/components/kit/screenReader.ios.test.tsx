import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo, Text } from 'react-native';

import { useLiveText } from './announce';
import { Button } from './buttons/Button';
import { NewsText } from './notices/News';
import { OverlayContentContainer } from './overlays/OverlayContentContainer';

const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
const lead = jest.mocked(AccessibilityInfo.sendAccessibilityEvent);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test('what appears in place is read out, and a total only when it changes', async () => {
  const Total = ({ sum }: { sum: string }) => {
    useLiveText(sum, true);
    return <Text>{sum}</Text>;
  };
  const heard = () => announce.mock.calls.splice(0).map(([text]) => text);
  await render(<Total sum="$45" />);
  expect(heard()).toEqual([]);
  await screen.rerender(<Total sum="$55" />);
  expect(heard()).toEqual(['$55']);
  await screen.rerender(<NewsText text="This code has expired" />);
  expect(heard()).toEqual(['This code has expired']);
});

test('a dialog takes the screen reader, keeps it, and gives it back to what opened it', async () => {
  const Page = () => {
    const [isOpen, setIsOpen] = useState(false);
    return (
      <>
        <Button testID="skip" onPress={() => setIsOpen(true)}>
          Skip
        </Button>
        {isOpen && (
          <OverlayContentContainer onOverlayClose={() => setIsOpen(false)}>
            <Text>Sure?</Text>
          </OverlayContentContainer>
        )}
      </>
    );
  };
  await render(<Page />);
  const aSecond = () => act(() => void jest.advanceTimersByTime(1_000));
  const skip = screen.getByRole('button', { name: 'Skip' });
  const opener = { testID: 'skip' };
  await fireEvent(skip, 'pressIn', { currentTarget: opener });
  await fireEvent.press(skip);
  await aSecond();
  const dialog = { props: expect.objectContaining({ accessibilityViewIsModal: true }) };
  expect(lead.mock.lastCall).toEqual([expect.objectContaining(dialog), 'focus']);
  await fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  await aSecond();
  expect(lead.mock.lastCall).toEqual([opener, 'focus']);
});
