/*
 * Shows a product's descriptive text, cut to three lines on a card and to ten where the caller of
 * the text sets no limit.
 */
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';

export const DETAILTEXTLINES = { CARD: 3, DEFAULT: 10 } as const;

/** The second line of a card: "with roasted carrots and herbed rice". */
export function ProductCardDetailRow({ productDetail }: { productDetail?: string | null }) {
  // The outer view is drawn even for null or an empty text, because it also fills free space in
  // the card; returning null would let the rows around it move.
  return (
    <View style={tailwind('flex-grow flex-shrink my-0.5 overflow-hidden')}>
      {productDetail ? (
        <ProductDetailText
          text={productDetail}
          classes="text-grey-dark"
          numberOfLines={DETAILTEXTLINES.CARD}
        />
      ) : null}
    </View>
  );
}

interface TextProps {
  text?: string;
  classes?: string;
  numberOfLines?: number;
  testID?: string;
}

/**
 * The caller's classes come after the shared ones. The defaults replace only undefined.
 */
export const ProductDetailText = ({
  text = '',
  classes = '',
  numberOfLines = DETAILTEXTLINES.DEFAULT,
  testID = 'text__product-detail',
}: TextProps) => (
  <BaseText
    testID={testID}
    text={text}
    classes={`text-sm leading-4 ${classes}`}
    numberOfLines={numberOfLines}
  />
);
