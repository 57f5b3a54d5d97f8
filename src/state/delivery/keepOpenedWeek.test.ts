import { closeWeekPages, isWeekPageOpen } from '@/navigation/weekPages';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { anOrder, aUserCart } from '@/testing/aWeek';
import { setScreen } from '../navigation/actions';
import { setUser, setUserDeliveryDate } from '../user/actions';
import { setDeliveryFromUser, setUpcomingDeliveries } from './actions';
import { deliveryMiddleware } from './middleware';
import { selectWeekState } from './weekState';

jest.mock('@/navigation/weekPages', () => ({
  isWeekPageOpen: jest.fn(),
  closeWeekPages: jest.fn(),
}));

/** Mondays. The first can be changed until the end of Wednesday, May 1, in Montréal. */
const [FIRST, SECOND, THIRD] = ['2024-05-06', '2024-05-13', '2024-05-20'];
const weeksOf = (...dates: string[]) =>
  aSubscriber({ carts: dates.map((date) => aUserCart(date)) });

beforeEach(() => jest.useFakeTimers({ now: new Date('2024-05-01T21:00-04:00') }));
afterEach(() => jest.useRealTimers());

/** A customer who is, or is not, on a page that was opened for the first week. */
function open({ onWeekPage }: { onWeekPage: boolean }) {
  const { dispatch, getState, actions } = aStore(deliveryMiddleware);
  const goesTo = (screenName: string, isForAWeek: boolean) => {
    jest.mocked(isWeekPageOpen).mockReturnValue(isForAWeek);
    dispatch(setScreen({ screenName, previousScreenName: null }));
  };
  const user = weeksOf(FIRST, SECOND);
  dispatch(setUser(user));
  dispatch(setDeliveryFromUser(user));
  dispatch(setUpcomingDeliveries([anOrder({ delivery_date: FIRST })]));
  goesTo('L2Selection', onWeekPage);
  jest.mocked(closeWeekPages).mockClear();
  return {
    dispatch,
    actions,
    goesTo,
    comesBack(time: string) {
      jest.setSystemTime(new Date(time));
      dispatch(setUserDeliveryDate(weeksOf(SECOND, THIRD)));
    },
    selected: () => {
      const { deliveryDate } = getState().deliveryReducer;
      return [deliveryDate, selectWeekState(getState(), deliveryDate)];
    },
    weeks: () => getState().deliveryReducer.userDeliveryDates?.map((week) => week.deliveryDate),
  };
}

test('a page stays with its week after the cut-off, through every refresh, until it is left', () => {
  const { dispatch, actions, goesTo, comesBack, selected, weeks } = open({ onWeekPage: true });
  comesBack('2024-05-02T08:00-04:00');
  comesBack('2024-05-02T08:05-04:00');
  dispatch(setDeliveryFromUser(weeksOf(SECOND, THIRD)));
  goesTo('Cart', true);
  expect(selected()).toEqual([FIRST, 'onItsWay']);

  actions.length = 0;
  goesTo('Home', false);
  expect([selected(), weeks()]).toEqual([
    [SECOND, 'scheduled'],
    [SECOND, THIRD],
  ]);
  expect(closeWeekPages).toHaveBeenCalled();
  expect(actions).toContainEqual(
    expect.objectContaining({ type: 'cart/FETCHING', deliveryDate: SECOND }),
  );
});

test.each([
  ['the page waits behind another tab', false, '2024-05-02T08:00-04:00'],
  ['its box has come since', true, '2024-05-07T08:00-04:00'],
])('the next week is selected, and no page left with it, when %s', (_, onWeekPage, time) => {
  const { comesBack, selected } = open({ onWeekPage });
  comesBack(time);
  expect(selected()).toEqual([SECOND, 'scheduled']);
  expect(closeWeekPages).toHaveBeenCalled();
});

test('a box that stayed behind, though the phone thought it had left, is not said to come', () => {
  const { dispatch, comesBack, selected } = open({ onWeekPage: true });
  comesBack('2024-05-02T08:00-04:00');
  dispatch(setUpcomingDeliveries([anOrder({ delivery_date: SECOND })]));
  expect(selected()).toEqual([FIRST, 'closed']);
});

test('a day that is changed on another phone moves the page with its box', () => {
  const { dispatch, selected } = open({ onWeekPage: true });
  dispatch(setUserDeliveryDate(weeksOf('2024-05-09', '2024-05-16')));
  expect(selected()).toEqual(['2024-05-09', 'scheduled']);
});
