import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { News } from '@/components/kit/notices/News';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { MealPrice } from '@/components/prices/MealPrice';
import { useScheduledSubscription } from '@/hooks/plan';
import translate from '@/i18n';
import { variantTitleOf } from '@/state/variants/selectors';
import { ProteinCustomizationList } from './ProteinCustomizationList';
import type { VariantChoice } from './useVariantChoice';

/** The proteins of a dish in an older week, where each is a product with a price of its own. */
export function VariantList({ choice }: { choice: VariantChoice }) {
  const servings = useScheduledSubscription()?.product?.number_of_portions;
  const { variants, selected, select } = choice;
  if (choice.hasFailed) {
    return (
      <News
        says={translate('productDetail.proteinsFailed')}
        style={tailwind('items-center gap-3 mt-4 p-4 rounded-md bg-red-50')}
      >
        <BaseText text={translate('productDetail.proteinsFailed')} classes="text-sm text-center" />
        <ButtonWithLogAnalyticsOnPress
          testID="try-again"
          variant="SECONDARY"
          isSmall
          onPress={choice.retry}
        >
          {translate('failure.tryAgain')}
        </ButtonWithLogAnalyticsOnPress>
      </News>
    );
  }
  if (variants.length === 0) return null;
  return (
    <ProteinCustomizationList
      cards={variants.map((variant) => ({
        title: variantTitleOf(variant, variants),
        picture: variant.image?.url,
        price: <MealPrice meal={variant} price={variant.price?.displayPrice} />,
      }))}
      selectedIndex={variants.findIndex((variant) => variant === selected)}
      onSelect={(index) => variants[index] && select(variants[index])}
      servings={servings}
    />
  );
}
