export { DiscountSheet, OneClickReactivation, RatingScreen } from './occasional';

/** A phone has them built in. */
export function fetchParts(): void {}
