import { setImage } from '../categories/actions';
import { isRetry, type AppAction, type AppMiddleware } from '../contract';
import { curatedWeeksOf } from '../delivery/weeks/fromUser';
import { expiryClear } from '../expiry/actions';
import type { UserModel } from '../user/types';
import { fetchAllProducts, pricesOutdated } from './actions';
import { mapFirstProductImageToCategoryCode } from './grouping';
import { pricingOf } from './pricing';

/** The requests for lists that are priced for the customer, and their answers. */
const PRICED_LIST = /^(products|product|recommendations)\//;

const pricedListOf = (action: AppAction): string | undefined =>
  'expiryOptions' in action && PRICED_LIST.test(action.type)
    ? action.expiryOptions?.entityName
    : undefined;

function paysOtherPrices(before: UserModel | undefined, after: UserModel | undefined): boolean {
  if (!after || after === before) return false;
  const [old, current] = [pricingOf(before), pricingOf(after)];
  return old.plan !== current.plan || old.province !== current.province;
}

/** A subscriber sees the menus of her weeks; what she saw as a guest may be another day's. */
function canSeeMenuOf(date: string, user: UserModel | undefined): boolean {
  const weeks = user ? curatedWeeksOf(user) : [];
  return weeks.length === 0 || weeks.some(({ deliveryDate }) => deliveryDate === date);
}

/** Gives sub-categories their pictures, and sees to it that no price outlives a plan or an address. */
export const productsMiddleware: AppMiddleware = ({ dispatch, getState }) => {
  const everAsked = new Set<string>();
  const outdated = new Set<string>();

  function readListsAgain(user: UserModel | undefined) {
    for (const entityName of everAsked) {
      outdated.add(entityName);
      dispatch(expiryClear({ entityName }));
    }
    dispatch(pricesOutdated(pricingOf(user).plan));
    for (const date of Object.keys(getState().categoriesReducer)) {
      if (canSeeMenuOf(date, user)) dispatch(fetchAllProducts(date));
    }
  }

  let knownUser: UserModel | undefined;

  function noticeNewPrices() {
    const before = knownUser;
    knownUser = getState().userReducer.user;
    if (everAsked.size > 0 && paysOtherPrices(before, knownUser)) readListsAgain(knownUser);
  }

  return (next) => (action) => {
    // Later middlewares react to a new user first, and what they ask for already has the new prices.
    noticeNewPrices();
    const list = pricedListOf(action);
    if (list && 'fetch' in action && !isRetry(action)) {
      everAsked.add(list);
      outdated.delete(list);
    }
    // It was under way when the prices changed, and would replace the new ones.
    if (list && outdated.has(list)) return;

    if (action.type === 'products/SET') {
      const { L1CatCode, deliveryDate } = action.categoryDetails;
      const images = mapFirstProductImageToCategoryCode(action.categoryProducts);
      dispatch(setImage(L1CatCode, deliveryDate, images));
    }

    next(action);
    noticeNewPrices();
  };
};
