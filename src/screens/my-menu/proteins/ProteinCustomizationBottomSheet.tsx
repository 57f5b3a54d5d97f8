/*
 * Presents a bottom sheet for one meal as soon as it mounts, and hands its owner a null product
 * once the sheet is closed. The choosing is done by OptionChoices or VariantChoices, but the
 * pressed protein is held here, because the meal's page is given it too. A reported add sets
 * isAdded, which changes the footer and starts the timer that dismisses the sheet. The dismissal
 * arrives as index -1 and ends in leave.
 */
import { useContext, useEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomSheetModal } from '@/components/frames/BottomSheetModal';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { BottomSheetWrapper, type SheetHandle } from '@/components/kit/sheets/BottomSheetWrapper';
import type { SnapPoint } from '@/components/kit/sheets/restPositions';
import { TitleText } from '@/components/kit/text/TitleText';
import { useIsAvoided } from '@/components/proteins/useIsAvoided';
import { usePressedProtein } from '@/components/proteins/usePressedProtein';
import { useSelectedDeliveryDate } from '@/hooks/delivery';
import { useCheckAlgoliaV3Index } from '@/hooks/products';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { goToProductDetailScreen } from '@/navigation/navigationRef';
import { IS_IOS } from '@/services/device/platform';
import { dietOf } from '@/state/products/diet';
import type { ProductModel } from '@/state/products/model';
import { selectProductVariantInfo } from '@/state/variants/selectors';
import { OptionChoices, VariantChoices } from './SheetChoices';
import { SheetSummary } from './SheetSummary';

interface Props {
  product: ProductModel;
  /** Hears that the sheet is gone; its owner then stops drawing it. */
  setProductInfo: (info: { product: null; showModal: false }) => void;
  /** Both are handed on to the meal's page. */
  showPDPAddToCartButton?: boolean;
  isPriceHidden?: boolean;
}

/** Long enough to see that the meal is in the box. */
const CLOSING_DELAY = 1_000;

/** Lets a meal's protein be chosen before it goes into the box. It rises as soon as it is drawn. */
export function ProteinCustomizationBottomSheet(props: Props) {
  // The key makes another meal a fresh mount. Without it isAdded and a running closing timer would
  // carry over to the new meal, and the effect that presents the sheet would not run again.
  return <SheetOfMeal key={props.product.sku} {...props} />;
}

function SheetOfMeal({
  product,
  setProductInfo,
  showPDPAddToCartButton = true,
  isPriceHidden = false,
}: Props) {
  const sheet = useRef<SheetHandle>(null);
  const isAvoided = useIsAvoided();
  // Looks at every protein of the meal and not just the chosen one, so the height does not change
  // as the customer moves between them. A meal without proteins reserves no room for the warning.
  const snapPoints = useSnapPoints(
    !!product.proteins?.some((protein) => isAvoided(dietOf(product, protein).allergens ?? [])),
  );
  const { isShort } = useContext(DeviceInfoContext);
  const [isAdded, setIsAdded] = useState(false);
  const pressed = usePressedProtein();
  const deliveryDate = useSelectedDeliveryDate();
  const isV3Week = useCheckAlgoliaV3Index(deliveryDate);
  const { proteinImageForOverlay } = useAppSelector((state) =>
    selectProductVariantInfo(state, product.group_variants, product.sku, isV3Week),
  );

  // Runs once a mount, after the ref has been filled.
  useEffect(() => sheet.current?.present(), []);
  useEffect(() => {
    if (!isAdded) return undefined;
    const timer = setTimeout(() => sheet.current?.dismiss(), CLOSING_DELAY);
    // Clears the timer if the sheet unmounts within the delay, for example because the owner has
    // moved on to another meal.
    return () => clearTimeout(timer);
  }, [isAdded]);

  const leave = () => setProductInfo({ product: null, showModal: false });
  // The owner is told first, so that it stops drawing the sheet and does not leave it over the
  // page that opens next.
  function openDetails() {
    leave();
    goToProductDetailScreen({
      productSKU: product.sku,
      productType: product.legacyType,
      productName: product.name,
      deliveryDate,
      productDeliveryDate: deliveryDate,
      proteinImageForOverlay,
      pressedSku: pressed.pressedSku,
      showAddToCartButton: showPDPAddToCartButton,
      isPriceHidden,
    });
  }

  const title = translate('proteinCustomizationModal.title');
  // An empty list of proteins counts as none, so such a meal goes to VariantChoices.
  const Choices = product.proteins?.length ? OptionChoices : VariantChoices;
  return (
    <BottomSheetWrapper
      ref={sheet}
      snapPoints={snapPoints}
      isScrollView
      accessibilityLabel={title}
      onChange={(index) => index === -1 && leave()}
    >
      <BottomSheetModal testID="bottom-sheet-discount-info">
        <TitleText
          text={title}
          role="heading"
          classes={`${isShort ? 'text-base' : 'text-xl'} text-center pb-3`}
        />
        <SheetSummary product={product} onDetailsPress={openDetails} />
        <Choices
          product={product}
          deliveryDate={deliveryDate}
          pressed={pressed}
          isAdded={isAdded}
          onAdded={() => setIsAdded(true)}
        />
      </BottomSheetModal>
    </BottomSheetWrapper>
  );
}

/** From the top of the sheet to below its add button. */
const CONTENT_HEIGHT = { ordinary: 560, largeText: 640 };
/** Of the line about a protein that holds something avoided. */
const WARNING_HEIGHT = 44;

/** It opens over most of the screen, and further where the add button would not show otherwise. */
function useSnapPoints(mayWarn: boolean): readonly SnapPoint[] {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  const content = CONTENT_HEIGHT[hasActiveZoomText ? 'largeText' : 'ordinary'];
  // With ordinary text, a possible warning and a bottom inset of 34, this is 560 + 44 + 34 = 638.
  const needed = content + (mayWarn ? WARNING_HEIGHT : 0) + bottom;
  // In a window 800 high on iOS the share is 600, so a needed 638 wins; at 900 the share of 675
  // does.
  const first = Math.max(height * (IS_IOS ? 0.75 : 0.7), needed);
  // The first stop is kept only where it ends below the top inset. With 638 needed, a height of
  // 800 and a top inset of 47, 638 is under 753 and both stops remain. At a height of 667 with an
  // inset of 20, a needed 684 is over 647, so the sheet opens in full at once.
  return first < height - top ? [first, '100%'] : ['100%'];
}
