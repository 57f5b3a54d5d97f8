/*
 * Checks which services hear of a shop event, with what payload, and what happens when one of them
 * fails. The four services are replaced by mocks, while the event senders, the item mapping, the
 * search event table and the vocabulary run for real. Each test therefore calls a sender and then
 * reads the calls that arrived at the mocks.
 */
import { advertising } from '../advertising';
import { crashReporter } from '../crashReporter';
import { searchInsights } from '../search/insights';
import { analytics } from './index';
import { mapProductToItem } from './items';
import { logAnalytics, logVirtualScreen } from './logAnalytics';
import { logAddCart, logCheckoutStart, logCompletePurchase, logRemoveCart } from './shopEvents';
import { cartEventTypes, eventOrigins } from './vocabulary';

jest.mock('./index', () => ({ analytics: { logEvent: jest.fn() } }));
jest.mock('../advertising', () => ({ advertising: { logEvent: jest.fn() } }));
jest.mock('../search/insights', () => ({ searchInsights: { send: jest.fn() } }));
jest.mock('../crashReporter', () => ({ crashReporter: { recordError: jest.fn() } }));

const logEvent = jest.mocked(analytics.logEvent);
const sendToSearch = jest.mocked(searchInsights.send);

// Clearing drops the recorded calls but keeps implementations, so both mocks are set to resolve
// again; otherwise a rejection set in one test would last into the next.
beforeEach(() => {
  jest.clearAllMocks();
  logEvent.mockResolvedValue();
  sendToSearch.mockResolvedValue();
});

test.each([
  [undefined, 1],
  [0, 1],
  ['2.7', 2],
  ['a few', 1],
])('a quantity of %j is sent as %d', (quantity, sent) => {
  expect(mapProductToItem({ quantity })).toMatchObject({
    item_id: '',
    item_category3: '',
    quantity: sent,
  });
});

test('an event carries its action, its label and what comes with it', async () => {
  await logAnalytics('pressable', 'on-press', 'plan', { plan_tag: 'classic_2_4' });
  expect(logEvent).toHaveBeenCalledWith('pressable', {
    event_action: 'on-press',
    event_label: 'plan',
    plan_tag: 'classic_2_4',
  });
});

// The total comes in cents, so 250 becomes 2.5, while a line's price is already in dollars:
// '12.50' becomes 12.5.
test('the checkout starts with its total in dollars', async () => {
  await logCheckoutStart([{ id: 7, quantity: 2, price: '12.50', product: { name: 'Tacos' } }], 250);
  expect(logEvent).toHaveBeenCalledWith('begin_checkout', {
    value: 2.5,
    currency: 'CAD',
    items: [{ item_id: '7', item_name: 'Tacos', quantity: 2, price: 12.5 }],
  });
});

test('a purchase reaches the advertising service and both names of the analytics service', async () => {
  await logCompletePurchase([], '45.50', 'T1', '2.10', '0.00');
  expect(logEvent.mock.calls.map(([name]) => name)).toEqual(['purchase', 'ecommerce_purchase']);
  expect(advertising.logEvent).toHaveBeenCalledWith(
    'purchased',
    expect.objectContaining({ numberOfItems: 0, currency: 'CAD' }),
  );
});

const change = {
  items: [mapProductToItem({ id: '7', name: 'Tacos', price: 12.5 })],
  location: eventOrigins.PDP,
  variant: cartEventTypes.add,
  userToken: 'user',
  productSKU: 'SKU-7',
};

// The second call alone names the search screen, so it alone takes the method that ends in
// AfterSearch. The removal arrives as a click.
test('the search service hears of cart changes, and whether they followed a search', async () => {
  await logAddCart(change);
  await logAddCart({ ...change, screen: 'Search' });
  await logRemoveCart(change);
  expect(sendToSearch.mock.calls.map(([method, { eventName }]) => [method, eventName])).toEqual([
    ['convertedObjectIDs', 'AddToCart'],
    ['convertedObjectIDsAfterSearch', 'AddToCart'],
    ['clickedObjectIDs', 'RemoveFromCart'],
  ]);
});

// The search event starts before the analytics call and so still goes out; advertising comes after
// the awaited call that rejects, and is skipped.
test('a service that fails is reported, and stops only what would follow it', async () => {
  logEvent.mockRejectedValue(new Error('No network'));
  await expect(logAddCart(change)).resolves.toBeUndefined();
  expect(sendToSearch).toHaveBeenCalled();
  expect(advertising.logEvent).not.toHaveBeenCalled();
  expect(crashReporter.recordError).toHaveBeenCalled();
});

// Search fails first while analytics still works, which shows that advertising is reached
// regardless.
test('a lost search event or screen view is no crash report, and holds nothing up', async () => {
  sendToSearch.mockRejectedValue(new Error('Blocked'));
  await logAddCart(change);
  expect(advertising.logEvent).toHaveBeenCalled();

  logEvent.mockRejectedValue(new Error('No network'));
  await logVirtualScreen('past_orders');
  expect(crashReporter.recordError).not.toHaveBeenCalled();
});
