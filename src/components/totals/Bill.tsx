/*
 * Draws the bill of the selected delivery date out of the amounts in the cart's summary; nothing
 * is added up here. Whether a `breakdown` is given decides the form. Without one the bill has a
 * title, and a coupon row when the cart has discounts. With one it has a bold subtotal, the meal
 * rows, a discount row and a rule above the total. The cart's lines are only handed on to the meal
 * rows, which work out the parts of the subtotal from them.
 */
import { View } from 'react-native';

import { Divider } from '@/components/kit/layout/Divider';
import { Loading } from '@/components/kit/overlays/Loading';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { formatCurrency } from '@/formatting/money';
import { useCartBySelectedDate } from '@/hooks/cart';
import { useSelectedDeliveryDate } from '@/hooks/delivery';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { SERVICE_FEE_TYPES } from '@/state/cart/types';
import { FACILITY_CODE } from '@/state/delivery/weeks/facility';
import { selectDeliverableLines, selectServingsInCart } from '@/state/totals/selectors';
import { CloudTermsAndConditions } from './CloudTermsAndConditions';
import { FeeRows } from './FeeRows';
import { feeOf } from './fees';
import type { Breakdown } from './layouts';
import { MealsBreakdown } from './MealsBreakdown';
import { Coupon, Credits, Discount, SubTotal, Total } from './rows/amountRows';
import { DeliveryFee } from './rows/DeliveryFee';
import { Taxes } from './rows/Taxes';

export interface BillProps {
  containerClasses?: string;
  /** Of the title. */
  textClasses?: string;
  /** The caller knows that the cart is about to change. */
  isCartUpdating?: boolean;
  /** Begins the identifiers of the rows. */
  testID?: string;
}

/**
 * Spread over the subtotal and the credits, and only when there is a breakdown, so that they stand
 * out from the detail rows between them.
 */
const BOLD = { labelClasses: 'font-bold', amountClasses: 'font-bold' };

/** What the delivery of the selected date costs, from the subtotal to the total. */
export function Bill({
  breakdown,
  containerClasses = '',
  textClasses = '',
  isCartUpdating = false,
  testID = '',
}: BillProps & { breakdown?: Breakdown }) {
  // The lines and the servings are selected with this date, and the cart hook follows the selected
  // date too, so the rows and the amounts belong to one delivery.
  const date = useSelectedDeliveryDate();
  const cart = useCartBySelectedDate();
  const lines = useAppSelector((state) => selectDeliverableLines(state, date));
  const numPortions = useAppSelector((state) => selectServingsInCart(state, date));
  // The empty default lets a cart without a summary reach the check below, where the absent grand
  // total ends the drawing. A grand total of 0 is not absent, so a fully credited order still gets
  // its bill.
  const { summary = {}, lacksLines = false } = cart;
  // For a cart without prices, every row would say that it is free.
  if (summary.grandTotal === undefined) return null;
  // The two forms read different fields for credits: `creditTotal` with a breakdown,
  // `creditAmount` without. A cart marked as lacking its lines loses the meal rows and the price
  // per portion but keeps its totals. With an empty `testID` the outer view gets no identifier,
  // while the rows still get "-subtotal" and "-total".
  return (
    <View testID={testID || undefined} style={tailwind(`mt-4 ${containerClasses}`)}>
      <Loading status={summary.state} isLoading={isCartUpdating}>
        <View style={tailwind('bg-white rounded-md shadow-sm px-4 py-3')}>
          {!breakdown && (
            <TitleText
              role="heading"
              text={translate('cartScreen.cart.orderTotal')}
              classes={`text-lg mt-1 mb-1 ${textClasses}`}
            />
          )}
          <SubTotal
            amount={summary.subtotal}
            testID={`${testID}-subtotal`}
            {...(breakdown && BOLD)}
          />
          {breakdown && !lacksLines && (
            <MealsBreakdown {...{ ...breakdown, summary, lines, textClasses, testID }} />
          )}
          <FeeRows cart={cart} testID={testID} />
          {breakdown && <Discount amount={summary.discountTotal} />}
          <DeliveryFee amount={feeOf(cart, SERVICE_FEE_TYPES.DELIVERY)?.amount} />
          <Taxes taxes={summary.taxes} />
          {!breakdown && !!cart.discounts?.length && (
            <Coupon coupon={cart.coupon} summary={summary} />
          )}
          {breakdown ? (
            <>
              <Credits amount={summary.creditTotal} {...BOLD} />
              <View style={tailwind('my-2')}>
                <Divider />
              </View>
            </>
          ) : (
            <Credits amount={summary.creditAmount} />
          )}
          <Total amount={summary.grandTotal} testID={`${testID}-total`} />
          {breakdown?.plan === 'readytocook' && numPortions > 0 && !lacksLines && (
            <BaseText
              text={translate('checkoutScreen.orderTotal.pricePerPortion', {
                numPortions,
                pricePerPortion: formatCurrency({ amount: summary.averagePricePerPortion }),
              })}
              classes="text-right text-grey-dark"
            />
          )}
          <CloudStoreTerms />
        </View>
      </Loading>
    </View>
  );
}

function CloudStoreTerms() {
  // A user without a facility, or a facility without types, gives undefined here, which counts as
  // no cloud store.
  const isCloudStore = useAppSelector(({ userReducer }) =>
    userReducer.user?.facility?.facilityTypes?.some(({ code }) => code === FACILITY_CODE.CLOUD),
  );
  if (!isCloudStore) return null;
  // The sentence is read from keys 1 and 2 of the translation, one on each side of the link, so
  // every language has to keep both.
  const { 1: before, 2: after } = translate('cartScreen.termsAndConditionsCloudStore');
  return (
    <BaseText
      classes="mt-2 text-grey-dark"
      text={
        <>
          {before}
          <CloudTermsAndConditions />
          {after}
        </>
      }
    />
  );
}
