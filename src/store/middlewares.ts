import type { AppMiddleware } from '@/state/contract';
import { analyticsMiddleware } from '@/state/analytics/middleware';
import { cartMiddleware } from '@/state/cart/middleware';
import { categoryMiddleware } from '@/state/categories/middleware';
import { checkoutMiddleware } from '@/state/checkout/middleware';
import { cmsMiddleware } from '@/state/cms/middleware';
import { couponMiddleware } from '@/state/coupon/middleware';
import { deliveryMiddleware } from '@/state/delivery/middleware';
import { giftCardMiddleware } from '@/state/giftCard/middleware';
import { locationMiddleware } from '@/state/location/middleware';
import { logoutMiddleware } from '@/state/login/logoutMiddleware';
import { loginMiddleware } from '@/state/login/middleware';
import { navigationMiddleware } from '@/state/navigation/middleware';
import { paymentMiddleware } from '@/state/payment/middleware';
import { productsMiddleware } from '@/state/products/middleware';
import { ratingMiddleware } from '@/state/rating/middleware';
import { rewardsMiddleware } from '@/state/rewards/middleware';
import { signupMiddleware } from '@/state/signup/middleware';
import { upsellMiddleware } from '@/state/upsell/middleware';
import { userMiddleware } from '@/state/user/middleware';
import { walkTheStoreMiddleware } from '@/state/walkTheStore/middleware';
import { errorMiddleware } from './errorMiddleware';
import { expiryMiddleware } from './expiryMiddleware';
import { fetchMiddleware } from './fetchMiddleware';

/**
 * Every action passes these in this order. Those that let the reducers act first react from the end
 * of the list towards its head, so a request goes out when all others have reacted to it.
 */
export const middlewares: readonly AppMiddleware[] = [
  errorMiddleware,
  expiryMiddleware,
  fetchMiddleware,
  loginMiddleware,
  logoutMiddleware,
  deliveryMiddleware,
  giftCardMiddleware,
  checkoutMiddleware,
  productsMiddleware,
  couponMiddleware,
  cartMiddleware,
  ratingMiddleware,
  categoryMiddleware,
  signupMiddleware,
  userMiddleware,
  locationMiddleware,
  navigationMiddleware,
  upsellMiddleware,
  analyticsMiddleware,
  rewardsMiddleware,
  cmsMiddleware,
  paymentMiddleware,
  walkTheStoreMiddleware,
];
