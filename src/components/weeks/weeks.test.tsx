/*
 * Checks how statuses and notices reach the screen: the word and icon of a pill, the text of a
 * notice with its date in bold, and the rule for showing the banner at all.
 */
import { render, renderHook, screen } from '@testing-library/react-native';
import { useShowDateNotificationBanner } from '@/hooks/delivery/notices';
import { NotificationMessage } from './NotificationMessage';
import { OrderStatusPill } from './status/OrderStatusPill';

// The statuses come in several spellings. NO_CAPACITY is first turned into the label noCapacity
// and then looked up, while "closed" is found directly and shares the look of "skipped".
test.each([
  ['ACTIVE', 'Scheduled', 'scheduled'],
  ['SCHEDULED', 'Scheduled', 'scheduled'],
  ['unskipped', 'Scheduled', 'scheduled'],
  ['ENROUTE', 'In transit', 'scheduled'],
  ['INCOMPLETE', 'Incomplete', 'incomplete'],
  ['NO_CAPACITY', 'No Capacity', 'noCapacity'],
  ['skipped', 'Skipped', 'skipped'],
  ['closed', 'Skipped', 'skipped'],
  ['onItsWay', 'In transit', 'scheduled'],
  ['REFUNDED', 'Refunded', 'skipped'],
])('the status %s reads "%s"', async (status, word, icon) => {
  await render(<OrderStatusPill orderStatus={status} />);
  expect(screen.getByText(word)).toBeOnTheScreen();
  expect(screen.getByTestId(`order-status__${icon}`)).toBeOnTheScreen();
});

test('a status without a word draws no pill', async () => {
  // ON_HOLD is neither a label nor a state of a week, so lookOf finds nothing and the pill returns
  // null.
  await render(<OrderStatusPill orderStatus="ON_HOLD" />);
  expect(screen.toJSON()).toBeNull();
});

describe('the banner of a notice', () => {
  const notice = { message: 'Closed on May 20.', changeMessage: 'Now {deliveryDate}, not before' };

  // Without a usable new date, be it empty or "soon", the message itself is shown. With one,
  // changeMessage gets the date in place of {deliveryDate}, and a notice without texts falls back
  // to a standard sentence.
  test.each([
    [notice, '', 'Closed on May 20.', 'May 20'],
    [notice, 'soon', 'Closed on May 20.', 'May 20'],
    [notice, '2025-03-05', 'Now March 5, not before', 'March 5'],
    [{}, '2025-03-05', /is now confirmed for March 5\.$/, 'March 5'],
  ])('%j with the new date "%s" reads %s', async (message, date, text, bold) => {
    await render(<NotificationMessage message={message} newSelectedDeliveryDate={date} />);
    expect(screen.getByText(text)).toBeOnTheScreen();
    expect(screen.getByText(bold)).toHaveStyle({ fontFamily: 'Poppins-Bold' });
  });

  // For a Holiday, a skipped week hides the banner even if the date moved. A Generic notice shows
  // on a skipped week but needs a message. With no notice at all, the moved date alone decides.
  test.each([
    ['Holiday', 'Closed', false, false, true],
    ['Holiday', 'Closed', true, true, false],
    ['Generic', 'Closed', true, false, true],
    ['Generic', '', false, true, false],
    [undefined, undefined, false, true, true],
    [undefined, undefined, false, false, false],
  ])(
    '%s "%s", skipped: %s, moved: %s, shows: %s',
    async (messageType, message, isWeekSkipped, isMoved, isShown) => {
      const week = {
        notification: { messageType, message },
        isWeekSkipped,
        selectedDeliveryDateChanged: isMoved,
      };
      const { result } = await renderHook(() => useShowDateNotificationBanner(week));
      expect(result.current).toBe(isShown);
    },
  );
});
