/*
 * Checks that a box already on its way keeps the street it was sent to when the customer moves,
 * while later boxes follow the new address. A store with the `keepBoxAddresses` middleware gets a
 * user, an order and a passed cut-off, then the moves of each case, and `selectBoxStreet` is read
 * for three dates.
 */
import { aStore } from '@/testing/aStore';
import { aSubscriber, anAddress } from '@/testing/aUser';
import { anOrder, aUserCart } from '@/testing/aWeek';
import type { AppAction } from '../contract';
import { saveUserAddress, setUser } from '../user/actions';
import { setCutoffPassed, setDeliveryFromUser, setUpcomingDeliveries } from './actions';
import { keepBoxAddresses, selectBoxStreet } from './boxAddresses';

/**
 * `GONE` is known from an order alone, the other two from carts.
 */
const [GONE, CLOSED, OPEN] = ['2024-05-03', '2024-05-06', '2024-05-13'];

const livingOn = (address_line_1: string) =>
  aSubscriber({
    addresses: [anAddress({ address_line_1 })],
    carts: [aUserCart(CLOSED), aUserCart(OPEN)],
  });
const movesHere = (street: string) => saveUserAddress(anAddress({ address_line_1: street }));
const movesElsewhere = (street: string) => setUser(livingOn(street));

/** One box has left, and the cut-off of another one has just passed by the phone's clock. */
test.each<[string, AppAction[], streets: string[]]>([
  [
    'stays',
    [movesElsewhere('1 ELM STREET'), movesHere('1 ELM STREET')],
    ['1 ELM', '1 ELM', '1 ELM'],
  ],
  ['moves', [movesHere('2 Oak Street')], ['1 Elm', '1 Elm', '2 Oak']],
  ['moves twice', [movesHere('2 Oak'), movesHere('3 Ash Street')], ['1 Elm', '1 Elm', '3 Ash']],
  [
    'moves and returns',
    [movesHere('2 Oak'), movesHere('1 Elm Street')],
    ['1 Elm', '1 Elm', '1 Elm'],
  ],
  // That may have been before the cut-off.
  ['has moved on another phone', [movesElsewhere('2 Oak Street')], ['1 Elm', '2 Oak', '2 Oak']],
])('a customer who %s gets each box where it was sent', (_, moves, streets) => {
  const { dispatch, getState } = aStore(keepBoxAddresses);
  const user = livingOn('1 Elm Street');
  // The user comes before any box is on its way, so this can't be taken for a move.
  dispatch(setUser(user));
  dispatch(setDeliveryFromUser(user));
  dispatch(setUpcomingDeliveries([anOrder({ delivery_date: GONE, status: 'ENROUTE' })]));
  // Named in both lists, the week is closed and its box counts as sent.
  dispatch(setCutoffPassed([CLOSED], [CLOSED]));
  for (const move of moves) dispatch(move);
  // Only part of the street is compared, but upper and lower case matter.
  expect([GONE, CLOSED, OPEN].map((date) => selectBoxStreet(getState(), date))).toEqual(
    streets.map((street) => expect.stringContaining(street)),
  );
});
