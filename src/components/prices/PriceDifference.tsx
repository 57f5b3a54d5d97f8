/*
 * Formats a signed difference and chooses between three wordings: none, more or less.
 */
import { View } from 'react-native';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { formatMoney } from '@/formatting/money';
import translate from '@/i18n';

interface Props {
  /** Dollars a serving. */
  difference: number;
  /** Says that there is none. */
  samePriceText?: string;
  classes?: string;
}

/** How much more or less a serving costs than another: "+ $2.00 per serving". */
export function PriceDifference({ difference, samePriceText, classes = '' }: Props) {
  const amount = formatMoney(difference);
  // Compares the formatted texts, not the numbers, so a difference too small to show counts as
  // none: 11.494 against 11.49 leaves 0.004, which formats like 0. Without samePriceText nothing
  // is drawn then.
  if (amount === formatMoney(0)) {
    return samePriceText ? <BaseText text={samePriceText} classes={classes} /> : null;
  }
  // A saving is a bold word followed by the amount. The amount loses its sign, hyphen or true
  // minus, because the word already gives the direction.
  const text =
    difference > 0 ? (
      translate('pricePerception.increment', { priceDifference: amount })
    ) : (
      <>
        <TitleText
          text={translate('pricePerception.decrement')}
          classes={`text-xs ${classes} font-bold`}
        />
        {translate('pricePerception.priceDifference', {
          priceDifference: amount.replace(/[-−]/, ''),
        })}
      </>
    );
  return (
    <View style={tailwind('flex-row flex-wrap items-baseline flex-shrink')}>
      <BaseText text={text} classes={`flex-shrink ${classes}`} />
    </View>
  );
}
