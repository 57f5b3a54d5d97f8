import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FloatingButton } from '@/components/kit/buttons/FloatingButton';
import { showInfoToast } from '@/components/kit/toasts';
import { tailwind } from '@/components/kit/style';
import { useHasScheduledSubscription } from '@/hooks/plan';
import translate from '@/i18n';

interface Props {
  /** Stands beside the button where a choice changes it. */
  price?: ReactNode;
  /** The add button. */
  children: ReactNode;
}

export const ADD_BUTTON_ID = 'product-detail__add-to-cart';

/** The foot of the page. It takes its own room, so it covers nothing however large the texts are. */
export function AddToCartBar({ price, children }: Props) {
  const seesPrices = useHasScheduledSubscription();
  return (
    <FloatingButton
      testID="product-detail__button"
      classesContainer="relative bottom-0"
      classes="flex-row items-center gap-3 py-3"
    >
      {seesPrices && price ? <View style={tailwind('flex-1')}>{price}</View> : null}
      <View style={tailwind('flex-1')}>{children}</View>
    </FloatingButton>
  );
}

export const showToastClosePDP = (protein: { title?: string | null; name?: string } | undefined) =>
  showInfoToast(
    translate('proteinCustomization.proteinUpdated', {
      product: protein?.title || protein?.name || '',
    }),
  );

export const showToastOnAddItem = () => showInfoToast(translate('proteinCustomization.itemAdded'));
