/*
 * Renders the order history and the deliveries on their way from a prepared store, and checks what
 * the user can see or open. The history tests go through showHistory, which puts a given slice of
 * past orders and a user into the state. The last test presses a product and looks at the
 * navigation call that follows.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import * as navigation from '@/navigation/navigationRef';
import type { DeliveryState } from '@/state/delivery/reducer';
import { aGuest, aSubscriber } from '@/testing/aUser';
import { anOrder } from '@/testing/aWeek';
import { showInState } from '@/testing/showInState';
import { ArrivingDeliveriesView } from './ArrivingDeliveriesView';
import { PastOrdersList } from './PastOrdersList';

/**
 * The menu variant does not fetch when it mounts, so the slice given here is what the list is
 * judged by.
 */
const showHistory = (pastOrders: DeliveryState['pastOrders'], user = aSubscriber()) =>
  showInState(() => <PastOrdersList isMyMenuScreen />, {
    deliveryReducer: { pastOrders },
    userReducer: {
      state: 'SUCCESS',
      storeCredit: '',
      isLoggingOut: false,
      isAnonymous: false,
      user,
    },
  });

const orders = (count: number) =>
  Array.from({ length: count }, (_, order_id) => anOrder({ order_id, status: 'DELIVERED' }));

// Each row is a name, the slice and the endings expected. The rows with 9, 10 and 11 orders show
// that loaded orders never bring up the empty view, whatever the request did last.
test.each<[string, DeliveryState['pastOrders'], string[]]>([
  ['that was not asked for yet', undefined, ['placeholder']],
  ['that is loading', { state: 'FETCHING', orders: [] }, ['placeholder']],
  ['that failed', { state: 'ERROR' }, ['Try again']],
  ['that is empty', { state: 'SUCCESS', orders: [] }, ['No orders yet']],
  ['that goes on', { state: 'SUCCESS', orders: orders(9), hasMore: true }, ['Load more']],
  ['whose next page failed', { state: 'ERROR', orders: orders(10) }, ['Try again']],
  ['that has ended', { state: 'SUCCESS', orders: orders(11) }, []],
])('a history %s', async (_, pastOrders, expected) => {
  await showHistory(pastOrders);
  // Collecting all endings and comparing the whole list also proves that no other one is shown
  // beside the expected one.
  const shown = ['No orders yet', 'Try again', 'Load more'].filter((text) =>
    screen.queryByText(text),
  );
  if (screen.queryByTestId('past-orders-skeleton')) shown.push('placeholder');
  expect(shown).toEqual(expected);
});

test('after signing in she waits for her record, and is not taken for somebody without a plan', async () => {
  await showHistory(undefined, aGuest());
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
});

// A link needs both an address and a status other than REFUNDED: the cancelled order keeps its
// link, the refunded one loses it despite its address.
test.each([
  ['CANCELLED', 'https://example.com/1', 1],
  ['REFUNDED', 'https://example.com/1', 0],
  ['DELIVERED', undefined, 0],
])('a %s order with the invoice %s has %i links to it', async (status, invoice_uri, links) => {
  await showHistory({ state: 'SUCCESS', orders: [anOrder({ status, invoice_uri })] });
  expect(screen.queryAllByText('View Invoice')).toHaveLength(links);
});

// The second order is the one pressed, since a view that gave every product the first order's date
// would pass with the first.
test('the products of a second order on its way open on that order’s date', async () => {
  const open = jest.spyOn(navigation, 'goToProductDetailScreen');
  const order = (order_id: number, delivery_date: string, name: string) =>
    anOrder({
      order_id,
      delivery_date,
      line_items: [{ product_id: order_id, sku: name, name, type: 'product', quantity: 1 }],
    });
  const both = [order(1, '2024-05-06', 'Milk'), order(2, '2024-05-08', 'Eggs')];
  await showInState(() => <ArrivingDeliveriesView arrivingDeliveries={both} />);
  await fireEvent.press(screen.getByText('Eggs'));
  // The line's type "product" has to arrive as "standalone-product", the name that the detail
  // screen is given.
  expect(open).toHaveBeenCalledWith(
    expect.objectContaining({
      productSKU: 'Eggs',
      productType: 'standalone-product',
      productDeliveryDate: '2024-05-08',
      showAddToCartButton: false,
    }),
  );
});
