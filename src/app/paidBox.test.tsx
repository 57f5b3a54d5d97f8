import { act, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';

import { useWeekState } from '@/hooks/delivery';
import { useSubscriberDates } from '@/hooks/delivery/notices';
import { useAppSelector } from '@/hooks/store';
import { OrderStatusCard } from '@/screens/cart/OrderStatusCard';
import { UpcomingDeliveriesList } from '@/screens/deliveries/upcoming/UpcomingDeliveriesList';
import { HomeDeliveries } from '@/screens/home/deliveries/HomeDeliveries';
import { DateCarousel } from '@/screens/my-menu/weeks/DateCarousel';
import { setDeliveryFromUser, setUpcomingDeliveries } from '@/state/delivery/actions';
import { selectDeliveryDatesWithPastOrders } from '@/state/delivery/carousel/carouselWeeks';
import { deliveryMiddleware } from '@/state/delivery/middleware';
import { selectDeliveryDate } from '@/state/delivery/selectors';
import { fetchUserDeliveryDate, setUser, setUserDeliveryDate } from '@/state/user/actions';
import { AppAround, Screen } from '@/testing/AppAround';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { anOrder, aUserCart } from '@/testing/aWeek';

// The cart stays open from the evening before the cut-off on.
jest.mock('@/navigation/weekPages', () => ({ isWeekPageOpen: () => true, closeWeekPages() {} }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function MenuCards() {
  const user = useAppSelector((state) => state.userReducer.user);
  const weeks = useAppSelector(selectDeliveryDatesWithPastOrders);
  const { updatedDateSelectors } = useSubscriberDates(user, true, weeks, '', '');
  return <DateCarousel dateSelectors={updatedDateSelectors} />;
}

const CartStatus = () => (
  <OrderStatusCard orderStatus={useWeekState(useAppSelector(selectDeliveryDate))} />
);

const PLACES = {
  Home: <HomeDeliveries areOffersKnown openDiscountBottomSheet={jest.fn()} />,
  'My Menu': <MenuCards />,
  Deliveries: <UpcomingDeliveriesList />,
  cart: <CartStatus />,
};

type Shown = ReturnType<typeof screen.getByTestId> | string;
const textsIn = (shown: Shown): string[] =>
  typeof shown === 'string' ? [shown] : shown.children.flatMap(textsIn);

/** Some places have words of their own for a box to come and one that has left. */
const WORDS: Readonly<Record<string, string>> = {
  Scheduled: 'Scheduled',
  Upcoming: 'Scheduled',
  Holiday: 'Scheduled',
  'On its way': 'On its way',
  'In transit': 'On its way',
  Skipped: 'Skipped',
};
const wordsIn = (place: string) =>
  textsIn(screen.getByTestId(place)).flatMap((text) => WORDS[text.split(' · ')[0] ?? ''] ?? []);

/** Tuesdays. The first box can be changed until the end of May 1, in Montréal, the others for longer. */
const [WEEK, ...LATER] = ['2024-05-07', '2024-05-14', '2024-05-21'] as const;

/** The evening before the cut-off. */
const LAST_EVENING = '2024-05-01T20:00-04:00';
const JUST_CLOSED = '2024-05-02T00:10-04:00';
const NEXT_MORNING = '2024-05-02T08:00-04:00';
const MOMENTS = [
  LAST_EVENING,
  JUST_CLOSED,
  NEXT_MORNING,
  '2024-05-06T12:00-04:00',
  '2024-05-07T09:00-04:00',
  '2024-05-08T09:00-04:00',
];

/** What a service may say of a box between its cut-off and its delivery. */
interface Answer {
  status: string;
  /** The customer's record goes on listing its week. */
  isListed?: boolean;
  arrivesOn?: string;
  /** The order has the day of its week, though it arrives on another one. */
  isDatedByWeek?: boolean;
}

const MOVED = { status: 'SCHEDULED', arrivesOn: '2024-05-09' };
const ANSWERS: Answer[] = [
  { status: 'ENROUTE' },
  { status: 'SCHEDULED' },
  { status: 'ACTIVE' },
  { status: 'ENROUTE', isListed: true },
  { status: 'SCHEDULED', isListed: true },
  { status: 'ACTIVE', isListed: true },
  MOVED,
  { ...MOVED, isListed: true },
  { ...MOVED, isListed: true, isDatedByWeek: true },
  { ...MOVED, isListed: true, isDatedByWeek: true, status: 'ENROUTE' },
];

function answersAt(now: string, { status, isListed, arrivesOn = WEEK, isDatedByWeek }: Answer) {
  const isOpen = now === LAST_EVENING;
  const isOver = now > `${arrivesOn}T24`;
  const week = aUserCart(WEEK, { changed_delivery_date: arrivesOn });
  const box = isOpen
    ? anOrder({ delivery_date: WEEK })
    : anOrder({ delivery_date: isDatedByWeek ? WEEK : arrivesOn, status });
  const isWeekThere = isOpen || (isListed && !isOver);
  return {
    user: aSubscriber({
      carts: [...(isWeekThere ? [week] : []), ...LATER.map((date) => aUserCart(date))],
    }),
    orders: [
      ...(isOver ? [] : [box]),
      ...LATER.map((date) => anOrder({ order_id: date, delivery_date: date })),
    ],
  };
}

/** None once it has come. */
function wordAt(now: string, { status, isListed, arrivesOn = WEEK }: Answer): string | undefined {
  if (now > `${arrivesOn}T24`) return undefined;
  // For an hour, the phone's clock may be the one that is wrong.
  const isSaidToBeOpen = now === JUST_CLOSED && isListed && status !== 'ENROUTE';
  return now === LAST_EVENING || isSaidToBeOpen ? 'Scheduled' : 'On its way';
}

async function showPlaces(store: ReturnType<typeof aStore>) {
  const places = Object.entries(PLACES).map(([name, place]) => (
    <View key={name} testID={name}>
      {place}
    </View>
  ));
  await render(
    <AppAround store={store}>
      <Screen name="Here">{() => places}</Screen>
    </AppAround>,
  );
  // Home draws its further rows when the app has a free moment.
  await act(() => jest.advanceTimersByTime(3_000));
}

/** What the places say at each moment, and what they should. The customer signs in at the first one. */
async function follow(answer: Answer, first: string) {
  const store = aStore(deliveryMiddleware);
  const [said, expected]: [object[], object[]] = [[], []];
  for (const now of MOMENTS.slice(MOMENTS.indexOf(first))) {
    jest.setSystemTime(new Date(now));
    const { user, orders } = answersAt(now, answer);
    await act(async () => {
      const loaded = setUser(user);
      store.dispatch(now === first ? loaded : fetchUserDeliveryDate());
      store.dispatch(now === first ? setDeliveryFromUser(loaded.user) : setUserDeliveryDate(user));
      store.dispatch(setUpcomingDeliveries(orders));
    });
    if (now === first) await showPlaces(store);

    const word = wordAt(now, answer);
    const all = [...(word ? [word] : []), 'Scheduled', 'Scheduled'];
    const isBoxInCart = selectDeliveryDate(store.getState()) === WEEK;
    said.push({
      now,
      ...Object.fromEntries(Object.keys(PLACES).map((name) => [name, wordsIn(name)])),
    });
    expected.push({
      now,
      Home: all,
      'My Menu': all,
      Deliveries: all,
      cart: [isBoxInCart ? word : 'Scheduled'],
    });
    if (now !== NEXT_MORNING) continue;
    said.push(textsIn(screen.getByTestId('Deliveries')).filter((text) => /On its way/.test(text)));
    expected.push([`On its way · ${answer.arrivesOn ? 'Thu., May. 9' : 'Tue., May. 7'}`]);
  }
  return { said, expected };
}

test.each(ANSWERS)(
  'a box stands on every page, once, with one word, whatever it is called: %j',
  async (answer) => {
    const { said, expected } = await follow(answer, LAST_EVENING);
    expect(said).toEqual(expected);
  },
);

// Of a box that was moved, only a phone that has seen its week knows when that has closed.
test.each(ANSWERS.filter(({ arrivesOn, isListed }) => !arrivesOn || isListed))(
  'so it does for who signs in after its cut-off: %j',
  async (answer) => {
    const { said, expected } = await follow(answer, NEXT_MORNING);
    expect(said).toEqual(expected);
  },
);
