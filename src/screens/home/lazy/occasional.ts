// What a customer's Home shows only now and then.
export { RatingScreen } from '../rating/RatingScreen';
export { OneClickReactivation } from '../reactivation/OneClickReactivation';
export { DiscountSheet } from '../sections/DiscountSheet';
