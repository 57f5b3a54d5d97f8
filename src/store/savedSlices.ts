import type { RootState } from '@/state/contract';
import { userShape } from '@/state/user/shapes';
import { isRecord } from '@/utilities/records';
import { shape, type Shape } from '@/utilities/shapes';

const { absent, amount, either, listOf, number, record, text } = shape;

/** The field may be missing, but not null. `shape.optional` would allow both. */
const orMissing =
  (fits: Shape): Shape =>
  (value) =>
    value === undefined || fits(value);

const orders = record({ orders: orMissing(listOf(record())) });

/**
 * The slices that a restart brings back, with the expected shape of their fields. "*" stands for all fields that
 * aren't named.
 */
export const SAVED_SLICES = {
  loginReducer: { state: text, tokens: absent, session: absent },
  userReducer: {
    state: text,
    isLoaded: absent,
    isOutdated: absent,
    savedAt: absent,
    deliveryAreas: absent,
    error: absent,
    user: userShape,
    address: record(),
    storeCredit: either(text, number),
    storeCreditState: absent,
    appReview: record(),
  },
  deliveryReducer: {
    deliveryDate: text,
    userDeliveryDates: listOf(record({ deliveryDate: text })),
    closedWeeks: listOf(record()),
    upcomingDeliveries: orders,
    pastOrders: orders,
    pastOrdersWithDiscounts: orders,
    homeBanners: record({
      discountedDates: listOf(text),
      cardExpiry: orMissing(record({ exp_year: amount, exp_month: amount })),
    }),
    futureDeliveries: record({
      deliveries: orMissing(listOf(record({ data: listOf(record({ deliveryDate: text })) }))),
    }),
    facility: record(),
    earliestDeliveryDate: record(),
  },
  expiryReducer: { '*': record({ timestamp: number, expiryInMs: number }) },
  locationReducer: { state: text, location: record() },
  privacyReducer: { deleteAccount: record() },
} satisfies { [Slice in keyof RootState]?: Record<string, Shape> };

const SHAPES: Readonly<Record<string, Readonly<Record<string, Shape>>>> = SAVED_SLICES;

/** Drops the saved fields that don't have the expected shape. They get their initial values instead. */
export function soundFieldsOf(slice: string, saved: unknown): Record<string, unknown> {
  if (!isRecord(saved)) return {};
  const shapes = SHAPES[slice] ?? {};
  return Object.fromEntries(
    Object.entries(saved).filter(([name, value]) =>
      (shapes[name] ?? shapes['*'] ?? shape.anything)(value),
    ),
  );
}
