/*
 * Writes a product's name with a font, line limit and row height that follow the card size in
 * context. The row decides whether to take free height, the card text picks font and limit, and
 * `ProductTitleText` does the drawing without reading the context, so it also works outside a
 * card.
 */
import { useContext } from 'react';
import { View, type StyleProp, type TextStyle } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { SizeContext, type CardSize } from '../card/sizes';

/**
 * There is no entry for CATEGORY, so the card text has to turn to DEFAULT for that size.
 */
export const TITLELINES = { XS: 5, SM: 3, MD: 3, LG: 3, DEFAULT: 3 } as const;

interface Props {
  productTitle?: string;
  productType?: string;
  styles?: StyleProp<TextStyle>;
}

/** The name on a card. Where it takes the free height, the rows below line up with the neighbours'. */
export function ProductCardTitleRow({ productTitle = '', productType, styles }: Props) {
  const size = useContext(SizeContext);
  // A small card grows this row for any product, a medium one only for the type 'recipe';
  // elsewhere it is as high as its text.
  const classes =
    size === 'SM'
      ? 'flex-grow mt-1'
      : size === 'MD' && productType === 'recipe'
        ? 'flex-grow mb-1'
        : '';
  return (
    <View style={tailwind(classes)}>
      <ProductCardTitleText text={productTitle} styles={styles} />
    </View>
  );
}

/**
 * The Record type demands an entry for each card size, so a new size won't compile until it has
 * one here.
 */
const TEXT_CLASSES: Record<CardSize, string> = {
  XS: 'text-sm leading-4',
  SM: 'text-xs leading-4',
  MD: 'text-sm leading-4',
  LG: 'text-base leading-5',
  CATEGORY: 'text-sm',
};

interface TextProps {
  text?: string;
  styles?: StyleProp<TextStyle>;
}

function ProductCardTitleText({ text, styles }: TextProps) {
  const size = useContext(SizeContext);
  return (
    <ProductTitleText
      text={text}
      classes={TEXT_CLASSES[size]}
      numberOfLines={size === 'CATEGORY' ? TITLELINES.DEFAULT : TITLELINES[size]}
      styles={styles}
    />
  );
}

/**
 * What isn't taken out by name, which is `text`, `styles` and `testID`, is passed on to
 * `TitleText` unchanged.
 */
interface TitleProps extends TextProps {
  classes?: string;
  numberOfLines?: number;
  testID?: string;
}

/** A product's name, wherever it stands. */
export const ProductTitleText = ({
  classes = '',
  numberOfLines = TITLELINES.DEFAULT,
  ...text
}: TitleProps) => (
  <TitleText
    {...text}
    classes={`text-base font-extrabold leading-4 ${classes}`}
    numberOfLines={numberOfLines}
  />
);
