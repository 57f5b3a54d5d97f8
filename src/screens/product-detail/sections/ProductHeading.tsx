/*
 * Shows the name, subtitle and preparation time of a dish, and a button to its recipe where there
 * are steps. The steps travel to the Recipe screen in the navigation params, along with the flag
 * for their generation, because the cards there need it to work out the picture addresses.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { View } from 'react-native';
import { useBrowserTitle } from '@/components/frames/useBrowserTitle';
import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import type { RecipeStep } from '@/state/products/model';
import { ProductPills } from './pills';

interface Props {
  name?: string;
  subtitle?: string;
  /** Minutes. */
  prepTime?: number;
  /**
   * Handed on unchanged to the Recipe screen. If missing or empty, the button isn't drawn, so that
   * screen is not opened from here without steps.
   */
  steps?: readonly RecipeStep[];
  /** Which generation the steps are of. */
  isAlgoliaV3: boolean;
}

/** What the dish is called, how long it takes, and the way to its recipe. */
export function ProductHeading({ name = '', subtitle, prepTime, steps, isAlgoliaV3 }: Props) {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  // The header says the same over every dish.
  useBrowserTitle(name, 'title');
  // The conditions end in null on purpose. With a plain && an empty subtitle or a length of 0
  // would itself become a child of the View, and React Native allows text only inside a Text.
  return (
    <View style={tailwind('items-center mb-4')}>
      <TitleText text={name} role="heading" classes="text-xl text-center" />
      {subtitle ? (
        <BaseText text={subtitle} classes="text-sm text-grey-dark text-center" numberOfLines={5} />
      ) : null}
      <ProductPills prepTime={prepTime} containerClasses="mt-3" />
      {steps?.length ? (
        <ButtonWithLogAnalyticsOnPress
          testID="product-detail__follow-recipe"
          variant="SECONDARY"
          isSmall
          hasDebounce
          buttonClasses="min-w-half min-h-11 mt-3"
          onPress={() => navigation.navigate('Recipe', { steps, isAlgoliaV3 })}
        >
          {translate('recipes.followRecipe')}
        </ButtonWithLogAnalyticsOnPress>
      ) : null}
    </View>
  );
}
