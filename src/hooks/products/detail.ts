import { useLayoutEffect } from 'react';
import { shallowEqual } from 'react-redux';
import { getLanguageCode } from '@/i18n/language';
import { STATES, type AppAction } from '@/state/contract';
import { MEMBERSHIP_CODE } from '@/state/delivery/subscriber';
import type { ProductDetailQuery } from '@/state/productDetail/types';
import { usePlanInfo } from '../plan';
import { useAppDispatch, useAppSelector } from '../store';

/** The service wants a date, also where nobody has chosen one. */
const NO_DATE = '1970-01-01';

/** What the service needs to know to describe and price a product for this customer. */
export function useProductDetailQuery(
  sku: string,
  type: string | undefined,
  deliveryDate: string,
): ProductDetailQuery {
  const plan = usePlanInfo();
  return useAppSelector(
    ({ userReducer: { user, address }, locationReducer: { location } }) => ({
      sku,
      type,
      postalCode: address?.postalCode || location?.postal,
      facility: user?.facility_label,
      deliveryDate: deliveryDate || NO_DATE,
      plan,
      locale: getLanguageCode(),
      membershipCode: MEMBERSHIP_CODE.FLEX,
      province: user?.province_code,
    }),
    shallowEqual,
  );
}

/**
 * Sends a request now and whenever its query changes, and gives the way to send it again. It goes
 * out before the first frame, which would otherwise show what an earlier opening left behind.
 */
export function useProductRequest(
  request: (query: ProductDetailQuery) => AppAction,
  query: ProductDetailQuery,
): () => void {
  const dispatch = useAppDispatch();
  useLayoutEffect(() => {
    dispatch(request(query));
  }, [dispatch, request, query]);
  return () => dispatch(request(query));
}

/**
 * Its record is on its way: `isLoading` below is also true of one that is about to be asked for.
 * @public
 */
export const useIsProductDetailFetching = (sku: string): boolean =>
  useAppSelector((state) => state.productDetailReducer[sku]?.state === STATES.FETCHING);

/** The product's record as far as it is there. One that was not asked for yet is about to be. */
export function useProductDetails(sku: string) {
  const entry = useAppSelector((state) => state.productDetailReducer[sku]);
  return { ...entry, isLoading: !entry || entry.state === STATES.FETCHING };
}
