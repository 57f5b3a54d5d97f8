export { DiscountSheet, OneClickReactivation, RatingScreen } from './occasional';

/** A phone has them with it. */
export function fetchParts(): void {}
