import type { OrderToRate, ProductRating, RatingModel } from '@/state/rating/types';

/** What has been said about one product. It begins with its stars. */
export type Choice = Pick<ProductRating, 'rating' | 'reasons' | 'comment'>;

/** By SKU. */
export type Choices = ReadonlyMap<string, Choice>;

export const withStars = (choice: Choice | undefined, rating: number): Choice => ({
  reasons: [],
  comment: '',
  ...choice,
  rating,
});

export const withReasonToggled = (choice: Choice, id: string): Choice => ({
  ...choice,
  reasons: choice.reasons.includes(id)
    ? choice.reasons.filter((each) => each !== id)
    : [...choice.reasons, id],
});

/** The rated products, each once and where the order lists it. */
export function constructPayload(
  userId: number,
  order: OrderToRate,
  choices: Choices,
): RatingModel {
  const bySku = new Map(order.products?.map((product) => [product.sku, product]));
  const products = [...bySku.values()].flatMap(({ sku, proteinSku }) => {
    const choice = choices.get(sku);
    return choice ? [{ sku, ...choice, ...(proteinSku ? { proteinSku } : {}) }] : [];
  });
  return { userId, orderId: order.orderId, orderComment: '', products };
}
