/*
 * Renders the strip in a prepared state and checks what a card says and marks, what a press
 * reports, and which card is covered while carts are read.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { CarouselWeek } from '@/state/delivery/carousel/carouselWeeks';
import { aWeek } from '@/testing/aWeek';
import { showInState } from '@/testing/showInState';
import { DateCarousel } from './DateCarousel';

const NOTICE = { startDate: '2024-05-06', dateTitle: 'Victoria Day' };

// Each row lays fields over a week of 2024-05-06 and gives the card's text and its marks. A
// newDate replaces the day shown, and a status such as ENROUTE goes before the notice's title. A
// notice counts only on its own day: with a startDate of 2024-05-01 the card reads just May6,
// without an icon.
test.each<[Partial<CarouselWeek>, string, string[]]>([
  [{ status: 'ACTIVE' }, 'May6Scheduled', []],
  [{ status: 'incomplete' }, 'May6Incomplete', []],
  [{ status: 'incomplete', newDate: '2024-05-07' }, 'May7Incomplete', ['notice-icon']],
  [{ status: undefined }, 'May6', []],
  [{ status: 'CANCELLED' }, 'May6Skipped', ['date-card-crossout']],
  [{ status: 'skipped', ...NOTICE }, 'May6Skipped', ['date-card-crossout', 'notice-icon']],
  [{ status: 'ENROUTE', ...NOTICE }, 'May6On its way', ['notice-icon']],
  [NOTICE, 'May6Victoria Day', ['notice-icon']],
  [{ ...NOTICE, dateTitle: '' }, 'May6Scheduled', ['notice-icon']],
  [{ ...NOTICE, startDate: '2024-05-01' }, 'May6', []],
  [{ newDate: '2024-05-07' }, 'May7Holiday', ['notice-icon']],
])('the week %j reads "%s"', async (fields, text, marks) => {
  const weeks = [{ ...aWeek(), ...fields }];
  await showInState(() => <DateCarousel dateSelectors={weeks} />, {
    deliveryReducer: { userDeliveryDates: weeks },
  });
  expect(screen.getByRole('tab')).toHaveTextContent(text);
  // The filter keeps the order of this list, so a row has to name the crossout before the icon.
  const shown = ['date-card-crossout', 'notice-icon'].filter(
    (id) => screen.queryAllByTestId(id, { includeHiddenElements: true }).length > 0,
  );
  expect(shown).toEqual(marks);
});

test('cards report their place and their own date; the last one opens the weeks to come', async () => {
  const handleBoxPress = jest.fn();
  const weeks = [
    { deliveryDate: '', type: 'pastOrders' },
    { ...aWeek(), newDate: '2024-05-07' },
    { deliveryDate: '', type: 'futureDelivery' },
  ];
  await showInState(() => (
    <DateCarousel dateSelectors={weeks} selectedBoxIndex={1} handleBoxPress={handleBoxPress} />
  ));
  await fireEvent.press(screen.getByText('View all past deliveries'));
  await fireEvent.press(screen.getByRole('tab', { selected: true }));
  await fireEvent.press(screen.getByText('Manage future weeks'));
  // Three presses make two calls, as the last card navigates by itself. The moved week shows
  // another day but reports 2024-05-06, the date it is known by.
  expect(handleBoxPress.mock.calls).toEqual([
    [0, ''],
    [1, '2024-05-06'],
  ]);
  expect(screen.getByTestId('tabs')).toHaveTextContent(/ManageFutureDeliveries/);
});

test('only the week on show is busy while its cart is read', async () => {
  const weeks = [aWeek(), aWeek({ deliveryDate: '2024-05-13' })];
  await showInState(() => <DateCarousel dateSelectors={weeks} selectedDate="2024-05-13" />, {
    cartReducer: { '2024-05-06': { state: 'FETCHING' }, '2024-05-13': { state: 'FETCHING' } },
  });
  const [first, second] = screen.getAllByRole('tab');
  // Both carts are being read, yet this query fails if it finds more than one cover.
  const cover = screen.getByTestId('loading-indicator');
  expect(first).not.toContainElement(cover);
  expect(second).toContainElement(cover);
});
