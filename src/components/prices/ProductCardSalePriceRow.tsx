/*
 * Decides whether a promotion deserves a row, and draws it as a pill, an arrow with the
 * percentage, or both. The checks run in order: a price and the promo attribute, then prices that
 * isValidPromo accepts, then something left to draw.
 */
import { useContext } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { PALETTE, tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import {
  ProductAttributes,
  type ProductAttribute,
  type ProductPriceModel,
} from '@/state/products/model';
import { hasAttribute, isValidPromo } from '@/state/products/productRules';
import { BasicPill } from './BasicPill';

interface Props {
  attributes?: readonly ProductAttribute[];
  price?: ProductPriceModel;
  /** Off where the picture says "Sale" already. */
  showsPill?: boolean;
  classes?: string;
}

/** "Sale" and by how much, for a promotion that really lowers the price. */
export function ProductCardSalePriceRow({
  attributes,
  price,
  showsPill = true,
  classes = '',
}: Props) {
  if (!price || !hasAttribute(attributes, ProductAttributes.IS_ON_PROMO)) return null;
  if (!isValidPromo(price.displayPriceMsrp, price.displayPrice)) return null;
  // Rounds down, so the arrow does not overstate the discount: 23.7 reads -23%, and 0.9 becomes 0
  // and gets no arrow.
  const percentage = Math.floor(price.msrpDiscountPercentage);
  // Without pill and arrow the row would be an empty box that still takes its bottom margin. The
  // negated comparison also catches NaN, which "<= 0" would let through.
  if (!showsPill && !(percentage > 0)) return null;

  return (
    <View
      testID="product-card-sale-price-row"
      style={tailwind(`flex-row flex-wrap items-center gap-1 mb-1 ${classes}`)}
    >
      {showsPill && (
        <BasicPill
          text={translate('productCard.sale')}
          classes="bg-red border-0"
          textClasses="text-white"
        />
      )}
      {percentage > 0 && <DiscountArrow percentage={percentage} />}
    </View>
  );
}

/**
 * The path below ends at 56 + 4 = 60, so a new width needs new numbers there as well.
 */
const ARROW_WIDTH = 60;

function DiscountArrow({ percentage }: { percentage: number }) {
  // The path is built from this height, which keeps the tip in the middle: at 12.5 of 25, or 19 of
  // 38.
  const height = useContext(DeviceInfoContext).hasActiveZoomText ? 38 : 25;
  return (
    <View style={[tailwind('items-center justify-center pl-1.5'), { width: ARROW_WIDTH, height }]}>
      <Svg width={ARROW_WIDTH} height={height} style={tailwind('absolute top-0 left-0')}>
        <Path
          d={`M0 ${height / 2}L10 0H56q4 0 4 4V${height - 4}q0 4-4 4H10z`}
          fill={PALETTE['red-dark']}
        />
      </Svg>
      <TitleText text={`-${percentage}%`} classes="text-xs text-white" />
    </View>
  );
}
