import Info from 'lucide-react-native/icons/info';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { formatCurrency } from '@/formatting/money';
import translate from '@/i18n';
import { DOLLAR_COUPON, PERCENT_COUPON } from '@/state/coupon/types';

/** Decimal dollars. */
export type Amount = number | string;

/** The service's word for nothing to charge or take off. */
export const NOTHING = '0.00';

/** Also for a number. An absent amount doesn't count as nothing. */
export const isNothing = (amount?: Amount): boolean => Number(amount) === 0;

export interface InvoiceProps {
  label?: string;
  amount?: Amount;
  /** What it would have cost: struck through before an amount of nothing. */
  discountedAmount?: Amount;
  showDiscountedAmount?: boolean;
  /** Gets the information icon, and gives what stands behind the label. */
  tooltipRender?: (icon: ReactNode) => ReactNode;
  isSubtracted?: boolean;
  coupontype?: string;
  /** With "delivery", nothing to pay reads as free. */
  priceType?: string;
  isCrossedOut?: boolean;
  labelClasses?: string;
  amountClasses?: string;
  discountedAmountClasses?: string;
  containerClasses?: string;
  /** Of the amount. The label and the struck amount add a word to it. */
  testID?: string;
}

/** One row of a bill. */
export function InvoiceContainer({
  label = '',
  amount = NOTHING,
  discountedAmount = NOTHING,
  showDiscountedAmount = true,
  tooltipRender,
  isSubtracted = false,
  coupontype = '',
  priceType = '',
  isCrossedOut = false,
  labelClasses = '',
  amountClasses = '',
  discountedAmountClasses = '',
  containerClasses = '',
  testID,
}: InvoiceProps) {
  const idOf = (part: string) => (testID ? `${testID}${part}` : undefined);
  const value = displayValue(amount, priceType);
  return (
    <View style={tailwind(`flex-row items-center justify-between gap-3 my-1 ${containerClasses}`)}>
      <View style={tailwind('flex-row items-center flex-shrink')}>
        <BaseText
          testID={idOf('-label')}
          text={label}
          classes={`text-sm flex-shrink ${labelClasses}`}
        />
        {tooltipRender?.(<Info size={16} color={getColor('teal')} />)}
      </View>
      <View style={tailwind('flex-row items-center gap-2')}>
        {isNothing(amount) && showDiscountedAmount && !isNothing(discountedAmount) && (
          <BaseText
            testID={idOf('-discounted-amount')}
            text={inDollars(discountedAmount)}
            classes={`text-sm text-grey-dark line-through ${discountedAmountClasses}`}
          />
        )}
        <BaseText
          testID={idOf('')}
          text={isSubtracted ? takenOff(amount, value, coupontype) : value}
          classes={`text-sm ${isCrossedOut ? 'line-through' : ''} ${amountClasses}`}
        />
      </View>
    </View>
  );
}

function inDollars(amount: Amount): string {
  const dollars = Number.parseFloat(String(amount));
  if (Number.isNaN(dollars)) return String(amount);
  // The sign leads, as in the rows that are taken off: "-$4.00".
  return `${dollars < 0 ? '-' : ''}${formatCurrency({ amount: Math.abs(dollars) })}`;
}

const displayValue = (amount: Amount, priceType: string): string =>
  isNothing(amount) && priceType === 'delivery'
    ? translate('checkoutScreen.orderTotal.freeShipping')
    : inDollars(amount);

function takenOff(amount: Amount, value: string, coupontype: string): string {
  if (coupontype === PERCENT_COUPON) return `-${amount}%`;
  return coupontype === '' || coupontype === DOLLAR_COUPON ? `-${value}` : value;
}
