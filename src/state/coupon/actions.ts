import { getLanguageCode } from '@/i18n/language';
import { config } from '@/services/config';
import { encodePathSegment } from '@/utilities/encodePathSegment';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure, FetchRequest } from '../contract';
import type { Purchase } from '../upsell/choices';
import type { ApiCoupon, CheckedCoupon, CouponQuestion } from './types';

/** A request about a coupon and each of its answers name the same question. */
interface Asked {
  question?: CouponQuestion;
}

interface Asker {
  /** The customer typed the code. Without it, the app checks one that it has from elsewhere. */
  isEntered?: boolean;
  /** Where they typed it. */
  purchase?: Purchase;
  /** Of the plan beside the field, where a plan is still being chosen for the purchase. */
  planCode?: string;
}

interface Check extends Asker {
  /** Whether the form is still open: a customer who has closed it no longer wants the code. */
  isWanted?: () => boolean;
}

declare module '../contract' {
  interface Actions {
    'coupon/DEFAULT_COUPON_FETCHING': Fetching & Asked;
    'coupon/SET_DEFAULT_COUPON_SUCCESS': { defaultCoupon: CheckedCoupon } & Asked;
    'coupon/SET_DEFAULT_COUPON_ERROR': { error: Failure } & Asked;
    'coupon/COUPON_FETCHING': Fetching & Asked;
    'coupon/SET_COUPON_SUCCESS': { coupon: CheckedCoupon } & Asker & Asked;
    'coupon/SET_COUPON_ERROR': Asked & {
      /** The failure of a request, or the code with which the app itself refuses a coupon. */
      error: Failure | string;
      /** It is the customer's current coupon that could not be read. */
      isAboutCurrentCoupon?: boolean;
      /** It is a code that the customer no longer wants. */
      isAboutDroppedCheck?: boolean;
    };
    /** The customer no longer wants the code: its answer isn't awaited any more, or has just come. */
    'coupon/CHECK_DROPPED': Asked;
    'coupon/COUPON_ID_FETCHING': Fetching;
    /** Without a coupon when the customer has none. */
    'coupon/SET_COUPON_ID_SUCCESS': { couponId?: ApiCoupon };
    'coupon/COUPON_BY_ID_FETCHING': Fetching;
    'coupon/COUPON_BY_ID_SUCCESS': { coupon: ApiCoupon };
    'coupon/COUPON_BY_ID_ERROR': { error: Failure };
    'coupon/CLEAR_COUPON': {};
    'coupon/CLEAR': { refusedCode?: string };
  }
}

const urlOf = (...segments: readonly (string | number)[]): string =>
  [config.apiBaseUrl, ...segments.map(encodePathSegment)].join('/');

/** What the three ways to check a code have in common. */
function checking(
  code: string,
  request: Pick<FetchRequest, 'url' | 'params'>,
  { origin, isWanted = () => true, ...asker }: Check & { origin?: string } = {},
): Asked & { fetch: FetchRequest } {
  const question = { code };
  return {
    question,
    fetch: {
      ...request,
      // It may not be the code that they want any more.
      isAskedByHand: true,
      expects: shape.record({ is_valid: shape.flag }),
      nextAction: (coupon: ApiCoupon) =>
        isWanted()
          ? { ...setCoupon(coupon, origin, asker), question }
          : { type: 'coupon/CHECK_DROPPED', question },
      errorAction: (error) => ({
        ...setCouponError(error),
        question,
        isAboutDroppedCheck: !isWanted(),
      }),
    },
  };
}

interface CouponCheck {
  code: string;
  userId: number;
  cartOrigin?: string;
}

/** Whether this customer may use the code on a kind of cart. */
export const fetchCoupon = ({
  code,
  userId,
  cartOrigin,
  ...check
}: CouponCheck & Check): ActionOf<'coupon/COUPON_FETCHING'> => ({
  type: 'coupon/COUPON_FETCHING',
  ...checking(
    code,
    {
      url: urlOf('user', userId, 'does-coupon-apply', code),
      params: { cart_origin: cartOrigin },
    },
    { ...check, origin: cartOrigin },
  ),
});

/** Whether this customer may begin a subscription with the code. */
export const fetchCouponAcquisition = ({
  code,
  userId,
  cartOrigin,
}: CouponCheck): ActionOf<'coupon/COUPON_FETCHING'> => ({
  type: 'coupon/COUPON_FETCHING',
  ...checking(
    code,
    { url: urlOf('user', userId, 'does-coupon-apply-acquisition', code) },
    { origin: cartOrigin },
  ),
});

/** Whether the code is good for anybody. It marks `defaultCoupon`, and its answer comes to `coupon`. */
export const fetchIsCouponValid = (
  code: string,
  check?: Check,
): ActionOf<'coupon/DEFAULT_COUPON_FETCHING'> => ({
  type: 'coupon/DEFAULT_COUPON_FETCHING',
  ...checking(
    code,
    {
      url: urlOf('coupon', 'is-valid', code),
      params: { locale: getLanguageCode(), is_manual: true },
    },
    check,
  ),
});

export const setCoupon = (
  coupon: ApiCoupon,
  origin?: string,
  asker?: Asker,
): ActionOf<'coupon/SET_COUPON_SUCCESS'> => ({
  type: 'coupon/SET_COUPON_SUCCESS',
  coupon: { ...coupon, origin },
  ...asker,
});

export const setCouponError = (error: Failure | string): ActionOf<'coupon/SET_COUPON_ERROR'> => ({
  type: 'coupon/SET_COUPON_ERROR',
  error,
});

/** The coupon that the service offers by itself for a kind of cart. */
export function fetchDefaultCoupon(cartOrigin: string): ActionOf<'coupon/DEFAULT_COUPON_FETCHING'> {
  const question = {};
  return {
    type: 'coupon/DEFAULT_COUPON_FETCHING',
    question,
    fetch: {
      url: urlOf('coupon', 'default'),
      params: { cart_origin: cartOrigin },
      none: {},
      expects: shape.record(),
      nextAction: (coupon: ApiCoupon) => ({
        ...setDefaultCoupon(coupon, cartOrigin),
        question,
      }),
      errorAction: (error) => ({ ...setDefaultCouponError(error), question }),
    },
  };
}

export const setDefaultCoupon = (
  coupon: ApiCoupon,
  origin?: string,
): ActionOf<'coupon/SET_DEFAULT_COUPON_SUCCESS'> => ({
  type: 'coupon/SET_DEFAULT_COUPON_SUCCESS',
  defaultCoupon: { ...coupon, origin },
});

const setDefaultCouponError = (error: Failure): ActionOf<'coupon/SET_DEFAULT_COUPON_ERROR'> => ({
  type: 'coupon/SET_DEFAULT_COUPON_ERROR',
  error,
});

const deliveryValues = {
  variable_coupon: shape.optional(shape.listOf(shape.record())),
  variable_coupon_values: shape.optional(shape.listOf()),
};

/** The coupon that the customer's deliveries use at present. */
export const fetchCouponId = (userId: number): ActionOf<'coupon/COUPON_ID_FETCHING'> => ({
  type: 'coupon/COUPON_ID_FETCHING',
  fetch: {
    url: urlOf('coupon', 'user', userId),
    none: {},
    expects: shape.record(deliveryValues),
    nextAction: setCouponId,
    errorAction: (error) => ({ ...setCouponError(error), isAboutCurrentCoupon: true }),
  },
});

export const setCouponId = (coupon?: ApiCoupon): ActionOf<'coupon/SET_COUPON_ID_SUCCESS'> => ({
  type: 'coupon/SET_COUPON_ID_SUCCESS',
  couponId: coupon?.id ? coupon : undefined,
});

/** Reads the current coupon again. */
export const fetchCouponById = ({
  couponId,
}: {
  couponId: number | string;
}): ActionOf<'coupon/COUPON_BY_ID_FETCHING'> => ({
  type: 'coupon/COUPON_BY_ID_FETCHING',
  fetch: {
    url: urlOf('coupon', couponId),
    expects: shape.record({ id: shape.id, ...deliveryValues }),
    nextAction: setCouponById,
    errorAction: setCouponByIdError,
  },
});

const setCouponById = (coupon: ApiCoupon): ActionOf<'coupon/COUPON_BY_ID_SUCCESS'> => ({
  type: 'coupon/COUPON_BY_ID_SUCCESS',
  coupon,
});

const setCouponByIdError = (error: Failure): ActionOf<'coupon/COUPON_BY_ID_ERROR'> => ({
  type: 'coupon/COUPON_BY_ID_ERROR',
  error,
});

/** Forgets the last check. The coupon in force stays. */
export const clearCoupon = (): ActionOf<'coupon/CLEAR_COUPON'> => ({ type: 'coupon/CLEAR_COUPON' });

/** Forgets the coupon in force too. */
export const clear = (): ActionOf<'coupon/CLEAR'> => ({ type: 'coupon/CLEAR' });

/** A subscription can't begin with this code: the app does not bring it back by itself. */
export const dropCoupon = (refusedCode: string): ActionOf<'coupon/CLEAR'> => ({
  ...clear(),
  refusedCode,
});
