/*
 * Renders one card on a hand-made state and compares the words on it. The cases pit the cart
 * against the order, to show which of them decides on the dishes and on the state.
 */
import { screen } from '@testing-library/react-native';
import type { ApiCart } from '@/state/cart/types';
import { aCart, aCartLine, cartsWith } from '@/testing/aCart';
import { anOrder, aWeek } from '@/testing/aWeek';
import { showInState } from '@/testing/showInState';
import { UpcomingDeliveryCarouselView } from './UpcomingDeliveryCarouselView';

/**
 * The only line of the order. The cart has Tacos, so the dish on the card tells where it was read.
 */
const soup = { product_id: 1, sku: 'SOUP', name: 'Soup', type: 'recipe', quantity: 1 };

// After the name come the cart, the status of the order and the words. An empty cart beats an
// ACTIVE order: the card says "Incomplete" and shows no Soup.
test.each<[string, ApiCart | undefined, string, string[]]>([
  [
    'its cart, where that is held',
    aCart({ items: [aCartLine()] }),
    'INCOMPLETE',
    ['Scheduled', 'Tacos'],
  ],
  ['no order, where the held cart is empty', aCart(), 'ACTIVE', ['Incomplete']],
  ['its order, where the cart was never read', undefined, 'ACTIVE', ['Scheduled', 'Soup']],
  ['an order that is too small to be sent', undefined, 'INCOMPLETE', ['Incomplete', 'Soup']],
])('A week shows how it stands and the dishes of %s', async (_, cart, status, words) => {
  const week = aWeek();
  await showInState(() => <UpcomingDeliveryCarouselView deliveryDetails={week} />, {
    cartReducer: cart ? cartsWith({ [week.deliveryDate]: cart }) : {},
    deliveryReducer: {
      userDeliveryDates: [week],
      upcomingDeliveries: { state: 'SUCCESS', orders: [anOrder({ status, line_items: [soup] })] },
    },
  });
  // The pattern matches both states and both dishes, so an unexpected word fails the test just as
  // a missing or misplaced one does.
  const shown = screen.queryAllByText(/^(Scheduled|Incomplete|Soup|Tacos)$/);
  expect(shown.flatMap(({ children }) => children)).toEqual(words);
});
