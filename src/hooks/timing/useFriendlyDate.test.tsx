/*
 * Draws a date on the evening before it and again the next morning, to check that the text follows
 * the day although its props stay the same.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { vessimoPhone } from '@/services/device/browserPhone';
import { useFriendlyDate } from './useFriendlyDate';

const Arrival = ({ date }: { date: string }) => <Text>{useFriendlyDate(date)}</Text>;

test('an app that stays open overnight says "Today" in the morning', async () => {
  jest.useFakeTimers({ now: new Date(2026, 4, 4, 20) });
  await render(<Arrival date="2026-05-05" />);
  expect(screen.getByText('Tomorrow')).toBeOnTheScreen();

  // Setting the clock draws nothing by itself. The return to the app makes the hook read the day
  // again.
  jest.setSystemTime(new Date(2026, 4, 5, 8));
  await act(async () => vessimoPhone.comeBack());
  expect(screen.getByText('Today')).toBeOnTheScreen();
});
