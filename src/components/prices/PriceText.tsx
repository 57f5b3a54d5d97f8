/*
 * Shows a finished price string as a teal title. A missing price becomes zero money, and an empty
 * testID becomes undefined.
 */
import { TitleText } from '@/components/kit/text/TitleText';
import { formatMoney } from '@/formatting/money';

interface Props {
  price?: string;
  classes?: string;
  testID?: string;
}

export function PriceText({ price, classes = '', testID }: Props) {
  return (
    <TitleText
      text={price ?? formatMoney(0)}
      classes={`text-xl text-teal ${classes}`}
      testID={testID || undefined}
    />
  );
}
