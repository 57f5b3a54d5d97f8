/*
 * Draws one badge about a meal's protein, or nothing. A chosen protein decides which sentence is
 * used: without one the badge offers the choice, with one it names what is in the box. The size
 * sets the text, icon and line limit.
 */
import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right';
import { View } from 'react-native';

import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';
import type { CardSize } from '../card/sizes';
import type { ChosenProtein } from '../card/types';

interface Props {
  size?: CardSize;
  hasVariants: boolean;
  variantInCartForProduct?: ChosenProtein | null;
}

/** Says that a meal's protein can be changed, or with which one it is in the box. */
export function VariantView({ size = 'SM', hasVariants, variantInCartForProduct: chosen }: Props) {
  const isSmall = size === 'SM' || size === 'XS';
  // The title is preferred, and an empty one falls back to the name.
  const protein = chosen?.title || chosen?.name;
  // Any chosen protein rules this label out, even one without a title or name; such a protein ends
  // in no badge at all.
  if (!chosen && hasVariants) {
    return (
      <Badge
        testID="protein-customizable-label"
        text={translate('proteinCustomization.proteinCustomizable')}
        classes={isSmall ? 'self-center' : 'self-end'}
        numberOfLines={2}
        isSmall={isSmall}
      />
    );
  }
  // The smallest card can still offer the choice above, but has no badge for the protein in the
  // box.
  if (!protein || size === 'XS') return null;
  return (
    <Badge
      text={translate('proteinCustomization.proteinCustomized', { protein })}
      classes="self-center"
      numberOfLines={isSmall ? 2 : 3}
      isSmall={isSmall}
    />
  );
}

interface BadgeProps {
  text: string;
  classes: string;
  numberOfLines: number;
  isSmall: boolean;
  testID?: string;
}

const SMALL_TEXT = { fontSize: 11 };

const Badge = ({ text, classes, numberOfLines, isSmall, testID }: BadgeProps) => (
  <View
    testID={testID}
    style={tailwind(
      `flex-row items-center gap-1.5 max-w-11/12 mx-2 mt-2 px-2.5 py-1 bg-white rounded-lg ${classes}`,
    )}
  >
    <ArrowLeftRight
      size={isSmall ? 12 : 14}
      color={getColor('teal')}
      aria-hidden
      style={tailwind('flex-shrink-0')}
    />
    <BaseText
      text={text}
      classes="flex-shrink font-medium"
      styles={isSmall ? SMALL_TEXT : undefined}
      numberOfLines={numberOfLines}
    />
  </View>
);
