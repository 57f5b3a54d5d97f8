/*
 * Lays a product's special facts over its picture: sold out or in the box, the protein, the
 * leading tag and an unusual number of servings. Hooks first settle which week counts and whether
 * the product or its chosen variant is sold out in it. overlayFactsOf then turns the product and
 * the cart quantity into texts, which the bands and the foot row only display. A missing size
 * means the product's own page and changes the layout in several places.
 */
import { Image } from 'expo-image';
import { useContext, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { styleOf, tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { useIsSoldOut } from '@/hooks/box';
import { useOwnOrSelectedDate } from '@/hooks/delivery';
import { useUserPortionSize } from '@/hooks/plan';
import { useCheckAlgoliaV3Index } from '@/hooks/products';
import { useRemoteConfigValue } from '@/hooks/remoteConfig';
import translate from '@/i18n';
import type { ProductTag } from '@/services/content';
import { ImageHelper } from '@/services/images';
import { remoteConfigKeys } from '@/state/remoteConfig/keys';
import type { CardSize } from '../card/sizes';
import type { CardProduct, ChosenProtein } from '../card/types';
import { FootRow } from './FootRow';
import { overlayFactsOf, type OverlayFacts } from './overlayFacts';
import { VariantView } from './VariantView';

export interface OverlayProps {
  product: CardProduct;
  /** The drawn picture. */
  image: ReactNode;
  /** None on the product's own page. */
  size?: CardSize;
  /** The frame. */
  containerStyles?: StyleProp<ViewStyle>;
  /** Lies over everything, in the top left corner. */
  pill?: ReactNode;
  /** The week on the screen, where that is not the selected one. */
  deliveryDate?: string;
  currentCartItem?: { quantity?: number } | null;
  showAddedToCartOverlay?: boolean;
  hasVariants?: boolean;
  areAnyProductVariantsInCart?: ChosenProtein | null;
  proteinImageForOverlay?: { url?: string | null } | null;
  superTag?: ProductTag;
  isPDP?: boolean;
}

/** A product's picture with what is special about it for this customer. */
export function AddedToCartImageOverlay({
  product,
  image,
  size,
  containerStyles,
  pill,
  deliveryDate,
  currentCartItem,
  showAddedToCartOverlay = true,
  hasVariants = false,
  areAnyProductVariantsInCart,
  proteinImageForOverlay,
  superTag,
  isPDP = false,
}: OverlayProps) {
  // The product's own date wins over the week on the screen, and the sold-out checks and the index
  // check below all use the result.
  const date = useOwnOrSelectedDate(product.deliveryDate || deliveryDate);
  const isV3Week = useCheckAlgoliaV3Index(date);
  const showsProteins = Boolean(useRemoteConfigValue(remoteConfigKeys.ENABLE_PROTEIN_OVERLAY));
  const userPortionSize = useUserPortionSize();
  // Kept in its own statement because hooks must run on every render in the same order. Placed
  // after the || below, it would be skipped whenever the product itself is sold out.
  const isVariantSoldOut = useIsSoldOut(areAnyProductVariantsInCart?.sku, date);
  const isSoldOut = useIsSoldOut(product.sku, date) || isVariantSoldOut;
  const quantity = currentCartItem?.quantity ?? 0;
  const facts = overlayFactsOf({ product, quantity, userPortionSize, isV3Week, isPDP });
  // Either a usable address or something falsy, so one test below covers the setting, a missing
  // protein and an empty address.
  const proteinPicture = showsProteins && proteinImageForOverlay?.url;

  // Later children lie on top, so the pill comes last. The sold-out band replaces both the in-cart
  // band and the protein label. The label is otherwise drawn on the product's page, for more than
  // one protein, or in a week outside the V3 index: a large card with one protein in a V3 week
  // gets none.
  return (
    <View style={containerStyles}>
      {image}
      <View style={OVER_THE_PICTURE}>
        {isSoldOut ? (
          <Band coversPicture={size === 'SM'} isBesidePill={Boolean(pill)}>
            <BandText text={translate('cartScreen.cart.outofStock')} />
          </Band>
        ) : (
          quantity > 0 &&
          size !== 'XS' &&
          showAddedToCartOverlay && (
            <InCartBand {...facts} coversPicture={size === 'SM'} isBesidePill={Boolean(pill)} />
          )
        )}
        {!isSoldOut && (!size || (product.proteins?.length ?? 0) > 1 || !isV3Week) && (
          <VariantView
            size={size ?? (isV3Week ? 'LG' : undefined)}
            hasVariants={hasVariants}
            variantInCartForProduct={areAnyProductVariantsInCart}
          />
        )}
        {proteinPicture ? (
          <Image
            testID="product-card__protein-picture"
            source={ImageHelper.resizeContentfulImage(proteinPicture, 100, 100)}
            recyclingKey={proteinPicture}
            contentFit="contain"
            accessibilityLabel=""
            accessibilityIgnoresInvertColors
            style={size === 'LG' || !size ? LARGE_PROTEIN : SMALL_PROTEIN}
          />
        ) : null}
        <FootRow superTag={superTag} portionSize={facts.otherPortionSize} isOnPage={!size} />
      </View>
      {pill}
    </View>
  );
}

/**
 * The layer covers the whole picture, so without pointerEvents none it would take the touches
 * meant for what lies beneath.
 */
const OVER_THE_PICTURE = styleOf('absolute inset-0', { pointerEvents: 'none' });
const PROTEIN = tailwind('self-end mt-1.5 mr-2 rounded-full border-2 border-white');
const LARGE_PROTEIN = { ...PROTEIN, width: 100, height: 100 };
const SMALL_PROTEIN = { ...PROTEIN, width: 75, height: 75 };

interface BandProps {
  coversPicture: boolean;
  isBesidePill: boolean;
}

/**
 * Shows the quantity and, once reached, the limit. On a picture-wide band with a narrow screen or
 * enlarged text, the limit replaces the quantity. Without a limit the quantity stays, however
 * tight the space.
 */
function InCartBand({ inCart, reachedLimit, ...band }: BandProps & OverlayFacts) {
  const { hasActiveZoomText, isNarrow } = useContext(DeviceInfoContext);
  // Then the picture has room for one sentence; the counter below tells the quantity too.
  const isTight = band.coversPicture && (isNarrow || hasActiveZoomText);
  return (
    <Band {...band}>
      {inCart !== null && !(isTight && reachedLimit !== null) && (
        <BandText text={translate('productDetail.inYourCart', { quantity: inCart })} />
      )}
      {reachedLimit !== null && (
        <BandText text={translate('productDetail.orderLimit', { quantity: reachedLimit })} />
      )}
    </Band>
  );
}

/**
 * Either fills the picture or forms a strip at its top, and keeps its text clear of the pill:
 * below it when filling, to its right in a strip. The sold-out and in-cart bands share the test
 * id, so finding it does not tell which one is drawn.
 */
function Band({ coversPicture, isBesidePill, children }: BandProps & { children: ReactNode }) {
  const place = coversPicture
    ? `absolute inset-0 px-2 ${isBesidePill ? 'pt-8' : ''}`
    : `min-h-10 py-1.5 pr-2 ${isBesidePill ? 'pl-28' : 'pl-2'}`;
  return (
    <View
      testID="product-card__in-cart"
      style={tailwind(`justify-center bg-gray-1000 bg-opacity-75 ${place}`)}
    >
      {children}
    </View>
  );
}

const BandText = ({ text }: { text: string }) => (
  <TitleText text={text} classes="text-xs text-white text-center" numberOfLines={4} />
);
