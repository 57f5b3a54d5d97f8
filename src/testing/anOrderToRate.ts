import type { OrderToRate, ProductToRate } from '@/state/rating/types';

/** Order 501. Its products are "Dish 1" with the SKU "RTC-1", and so on; the first has a protein. */
export const anOrderToRate = (count = 3, fields: OrderToRate = {}): OrderToRate => ({
  orderId: 501,
  deliveryDate: '2026-04-28',
  products: Array.from({ length: count }, (_, index): ProductToRate => ({
    sku: `RTC-${index + 1}`,
    name: `Dish ${index + 1}`,
    reasons: [
      { id: 'taste', reason: 'Bland', minimumRating: 1, maximumRating: 3 },
      { id: 'portion', reason: 'Small', minimumRating: 1, maximumRating: 3 },
      { id: 'easy', reason: 'Easy', minimumRating: 4, maximumRating: 5 },
    ],
    ...(index === 0 && { proteinSku: 'PRO-TOFU' }),
  })),
  ...fields,
});
