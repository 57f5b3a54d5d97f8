/*
 * Shows a row of meals for the chosen kind of plan and gives the last place to a link that opens
 * the menu. What appears depends on the hook's result, tested in order: meals if there are some,
 * else placeholders while loading, else a message with a retry button after a failure, else
 * nothing. The delivery date comes from the same hook as the meals and travels with each of them
 * into its card.
 */
import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { HorizontalList } from '@/components/kit/lists/HorizontalList';
import { News } from '@/components/kit/notices/News';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { PressableText } from '@/components/kit/text/PressableText';
import { ProductCardXS } from '@/components/products/ProductCardXS';
import { useMyMenuNavigation } from '@/hooks/navigation';
import translate from '@/i18n';
import type { ProductModel } from '@/state/products/model';
import { getProductTypeForProductDetail } from '@/state/products/model/productTypes';
import { L1_PLAN_CATEGORIES_CONTENTFUL } from '@/state/upsell/constants';
import { usePreviewProducts } from '../../preview/usePreviewProducts';

const { READY_TO_COOK, READY_TO_EAT } = L1_PLAN_CATEGORIES_CONTENTFUL;

/** The last place is a link to the whole menu. */
const PLACES = 10;
/**
 * Width and height of both the placeholders and the link tile.
 */
const CARD = 250;

interface Props {
  isHeatAndEat: boolean;
  onRetry: () => void;
}

export function PreviewMeals({ isHeatAndEat, onRetry }: Props) {
  const { products, deliveryDate, isLoading, hasFailed } = usePreviewProducts(
    isHeatAndEat ? READY_TO_EAT : READY_TO_COOK,
  );
  // The link replaces a meal and is not added after them: 12 products are cut to 10, shown as 9
  // meals and the link. With a single product that one is the last, so only the link appears.
  const meals = products.slice(0, PLACES);

  // Tested before loading and failure, so meals that are already there stay on screen during a
  // reload or after one has failed.
  if (meals.length > 0) {
    return (
      <HorizontalList
        data={meals}
        keyExtractor={({ sku, id }) => sku || id}
        showSeparator
        initialCenteredIndex={1}
        renderItem={({ item }) =>
          item === meals.at(-1) ? <SeeMore /> : <Meal meal={item} deliveryDate={deliveryDate} />
        }
      />
    );
  }
  if (isLoading) {
    return (
      <Busy style={tailwind('flex-row justify-center gap-3 -mx-4 overflow-hidden')}>
        {[0, 1, 2].map((place) => (
          <BoxSkeleton key={place} width={CARD} height={CARD} borderRadius={14} />
        ))}
      </Busy>
    );
  }
  // Loading is over and nothing went wrong, but there are no meals, so there is nothing to retry.
  if (!hasFailed) return null;
  return (
    <News says={translate('questionnaire.mealsFailed')} style={tailwind('items-center gap-3')}>
      <BaseText text={translate('questionnaire.mealsFailed')} classes="text-sm text-center" />
      <ButtonWithLogAnalyticsOnPress
        testID="meal-preview-try-again"
        variant="SECONDARY"
        isSmall
        onPress={onRetry}
      >
        {translate('failure.tryAgain')}
      </ButtonWithLogAnalyticsOnPress>
    </News>
  );
}

function Meal({ meal, deliveryDate }: { meal: ProductModel; deliveryDate: string }) {
  const { id, sku, name, subtitle, tags, attributes } = meal;
  // `||` and not `??`, so that an empty `imageSrc` also gives way to `image`.
  const image = meal.imageSrc || meal.image;
  const legacyType = getProductTypeForProductDetail(meal.legacyType);
  return (
    <ProductCardXS
      product={{ id, sku, name, subtitle, tags, attributes, image, legacyType, deliveryDate }}
      isStacked
      showProductDetails
      showCartButton={false}
      showPDPAddToCartButton={false}
    />
  );
}

/**
 * Fills the place of the last meal, whose own data is not used. The fixed box gives the text's
 * `flex-1` a size to fill.
 */
function SeeMore() {
  const openInMyMenu = useMyMenuNavigation();
  return (
    <View style={{ width: CARD, height: CARD }}>
      <PressableText
        text={translate('signupScreen.step_1.seeMore')}
        classes="flex-1 items-center justify-center bg-teal-lightest rounded-lg"
        textClasses="text-base text-teal underline"
        onPress={() => openInMyMenu('MyMenu', { arrivingDeliveryDate: null, selectedBoxIndex: 0 })}
      />
    </View>
  );
}
