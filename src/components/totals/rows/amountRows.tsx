/** The rows that show an amount as the service names it. Most are absent when it is nothing. */
import { inCents } from '@/formatting/money';
import translate from '@/i18n';
import type { CartModel, CartSummary } from '@/state/cart/types';
import { promisedCents } from '@/state/coupon/promisedCents';
import { DOLLAR_COUPON } from '@/state/coupon/types';
import { InvoiceContainer, isNothing, NOTHING, type InvoiceProps } from './InvoiceContainer';
import { rowTooltip } from './RowTooltip';

type Props = Pick<
  InvoiceProps,
  'amount' | 'labelClasses' | 'amountClasses' | 'containerClasses' | 'testID'
>;

const TEXTS = 'checkoutScreen.orderTotal';

/**
 * The default fills in for an omitted amount before the check, so InvoiceContainer is not handed
 * undefined. Rows built on this need no check of their own.
 */
const UnlessNothing = ({ amount = NOTHING, ...row }: InvoiceProps) =>
  isNothing(amount) ? null : <InvoiceContainer {...row} amount={amount} />;

/**
 * Drawn without a check for nothing, so a subtotal of zero keeps its row.
 */
export const SubTotal = (row: Props) => (
  <InvoiceContainer {...row} label={translate(`${TEXTS}.subTotal`)} />
);

export const RuralFee = (row: Props) => (
  <UnlessNothing {...row} label={translate(`${TEXTS}.ruralFee`)} />
);

export const SmallOrderFee = (row: Props) => (
  <UnlessNothing {...row} label={translate(`${TEXTS}.smallOrderFee`)} />
);

export function ServiceFee({
  amount,
  isShownWhenFree = false,
}: Pick<Props, 'amount'> & { isShownWhenFree?: boolean }) {
  // A missing amount gives no row even with `isShownWhenFree`; that flag only lets through an
  // amount that is given and comes to nothing, such as "0.00".
  if (!amount || (isNothing(amount) && !isShownWhenFree)) return null;
  const label = translate(`${TEXTS}.serviceFee`);
  const description = translate(`${TEXTS}.tooltips.serviceFee`);
  return (
    <InvoiceContainer
      label={label}
      amount={Number(amount)}
      tooltipRender={rowTooltip({ about: label, description })}
    />
  );
}

export const PremiumPicks = (row: Props) => (
  <UnlessNothing {...row} label={translate(`${TEXTS}.premiumPicks`)} />
);

/**
 * Taken out of the row so that bold is a default which a caller can replace.
 */
export const AddonsTotal = ({ labelClasses = 'font-bold', ...row }: Props) => (
  <UnlessNothing {...row} labelClasses={labelClasses} label={translate(`${TEXTS}.addonsTotal`)} />
);

/** A cap, or groceries in the box, make it another amount than the coupon's: then that is told. */
export function Coupon({ coupon, summary }: Pick<CartModel, 'coupon'> & { summary: CartSummary }) {
  // Without a coupon both are undefined. If nothing comes off either, the amount passed below is
  // undefined and UnlessNothing drops the row.
  const { type, value } = coupon ?? {};
  const comesOff = inCents(summary.discountTotal);
  const promised = promisedCents({ type, value }, summary.subtotal);
  // Compared in cents, so that "9.00" and a computed 9 match exactly. With a subtotal of 60.00,
  // 15% promises 900 and 900 comes off: the row says -15%. At 50% the promise is 3000, but a cap
  // that leaves 2000 makes it say -$20.00. While nothing has come off, the coupon is shown at its
  // own value.
  const isAsPromised = comesOff === 0 || comesOff === promised;
  return (
    <UnlessNothing
      isSubtracted
      amount={isAsPromised ? value : summary.discountTotal}
      coupontype={isAsPromised ? type : DOLLAR_COUPON}
      label={translate(`${TEXTS}.coupon`)}
    />
  );
}

/**
 * The comparison drops zero, negative amounts and text that is no number alike.
 */
export const Discount = ({ amount = 0 }: Pick<Props, 'amount'>) =>
  Number(amount) > 0 ? (
    <InvoiceContainer isSubtracted amount={amount} label={translate(`${TEXTS}.yourDiscount`)} />
  ) : null;

/**
 * Takes the credit as a positive amount: "5.00" is shown as -$5.00, the sign coming from
 * `isSubtracted`.
 */
export const Credits = (row: Omit<Props, 'testID'>) => (
  <UnlessNothing {...row} isSubtracted label={translate(`${TEXTS}.credits`)} />
);

/**
 * Has no check for nothing: a bill paid in full by credit must still end in $0.00.
 */
export const Total = (row: Pick<Props, 'amount' | 'testID'>) => (
  <InvoiceContainer
    {...row}
    label={translate(`${TEXTS}.total`)}
    labelClasses="text-base font-bold"
    amountClasses="text-base font-bold"
    showDiscountedAmount={false}
  />
);
