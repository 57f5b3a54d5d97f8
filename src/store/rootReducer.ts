/*
 * Combines the slice reducers into the one reducer that the store and the tests run. A map from
 * slice name to reducer supplies the list of keys. For each action `rootReducer` walks that list,
 * while `reduceSlice` fills a fresh state object and reports whether the slice was replaced. Those
 * reports decide whether the fresh object or the previous state is returned.
 */
import type { Reducer } from 'redux';
import type { AppAction, RootState } from '@/state/contract';
import { accountReducer } from '@/state/account/reducer';
import { cartReducer } from '@/state/cart/reducer';
import { categoriesReducer } from '@/state/categories/reducer';
import { checkoutReducer } from '@/state/checkout/reducer';
import { cmsReducer } from '@/state/cms/reducer';
import { couponReducer } from '@/state/coupon/reducer';
import { defaultReducer } from '@/state/default/reducer';
import { deliveryReducer } from '@/state/delivery/reducer';
import { expiryReducer } from '@/state/expiry/reducer';
import { forgotPasswordReducer } from '@/state/forgotPassword/reducer';
import { giftCardReducer } from '@/state/giftCard/reducer';
import { locationReducer } from '@/state/location/reducer';
import { loginReducer } from '@/state/login/reducer';
import { minAppVersionReducer } from '@/state/minAppVersion/reducer';
import { navigationReducer } from '@/state/navigation/reducer';
import { paymentReducer } from '@/state/payment/reducer';
import { privacyReducer } from '@/state/privacy/reducer';
import { productReducer } from '@/state/product/reducer';
import { productDetailReducer } from '@/state/productDetail/reducer';
import { productsReducer } from '@/state/products/reducer';
import { productsV2Reducer } from '@/state/productsV2/reducer';
import { promotionsReducer } from '@/state/promotions/reducer';
import { ratingReducer } from '@/state/rating/reducer';
import { recommendationsReducer } from '@/state/recommendations/reducer';
import { remoteConfigReducer } from '@/state/remoteConfig/reducer';
import { rewardsReducer } from '@/state/rewards/reducer';
import { searchReducer } from '@/state/search/reducer';
import { signupReducer } from '@/state/signup/reducer';
import { upsellReducer } from '@/state/upsell/reducer';
import { userReducer } from '@/state/user/reducer';
import { variantsReducer } from '@/state/variants/reducer';
import { walkTheStoreReducer } from '@/state/walkTheStore/reducer';

/**
 * Asks for a reducer for every key of `RootState`, typed for that key's state, so a slice added to
 * the contract doesn't compile until it has an entry below.
 */
type Reducers = { [Key in keyof RootState]: Reducer<RootState[Key], AppAction> };

/**
 * The property names are the keys of the state, so renaming one renames its slice, also for
 * `SAVED_SLICES`. `form` and `pendingCartItem` share a reducer but not a value: it is called once
 * per key.
 */
const reducers: Reducers = {
  defaultReducer,
  categoriesReducer,
  loginReducer,
  userReducer,
  deliveryReducer,
  cartReducer,
  productsReducer,
  productsV2Reducer,
  productReducer,
  form: defaultReducer,
  checkoutReducer,
  productDetailReducer,
  signupReducer,
  ratingReducer,
  expiryReducer,
  forgotPasswordReducer,
  giftCardReducer,
  navigationReducer,
  promotionsReducer,
  paymentReducer,
  accountReducer,
  locationReducer,
  upsellReducer,
  couponReducer,
  minAppVersionReducer,
  searchReducer,
  cmsReducer,
  remoteConfigReducer,
  privacyReducer,
  pendingCartItem: defaultReducer,
  recommendationsReducer,
  rewardsReducer,
  variantsReducer,
  walkTheStoreReducer,
};

const keys = Object.keys(reducers) as (keyof RootState)[];

/**
 * Generic in `Key` so that the reducer, the old value and the slot written to are known to belong
 * to the same slice.
 */
function reduceSlice<Key extends keyof RootState>(
  next: RootState,
  key: Key,
  before: RootState[Key] | undefined,
  action: AppAction,
): boolean {
  next[key] = reducers[key](before, action);
  // Compares by identity. A reducer that mutates its slice and returns it counts as unchanged; one
  // that returns an equal copy counts as changed.
  return next[key] !== before;
}

/** Hands the action to every slice. The state stays the same object when none of them changed. */
export function rootReducer(state: RootState | undefined, action: AppAction): RootState {
  const next = {} as RootState;
  let hasChanged = false;
  for (const key of keys) {
    // The call stands before `||` so that it runs for every key. The other way round, the first
    // change would skip the remaining reducers and leave their slices out of `next`.
    hasChanged = reduceSlice(next, key, state?.[key], action) || hasChanged;
  }
  return state && !hasChanged ? state : next;
}
