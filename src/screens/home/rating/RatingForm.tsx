/*
 * Lists the products of an order, gathers what the customer says about them and hands it all over
 * when save is pressed. The choices live here, in a map by SKU: each block gets its own entry and
 * sends back a whole new one. Saving itself is the parent's work, which reports back through
 * `isSaving` and `hasFailed`. The choices stay in place meanwhile, so they are still there after a
 * failure.
 */
import Plus from 'lucide-react-native/icons/plus';
import { useState, type ComponentRef, type Ref } from 'react';
import { View } from 'react-native';

import { Button } from '@/components/kit/buttons/Button';
import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { useInert } from '@/components/kit/overlays/useInert';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { nonBreaking } from '@/formatting/nonBreaking';
import { useFriendlyDate } from '@/hooks/timing/useFriendlyDate';
import translate from '@/i18n';
import type { OrderToRate } from '@/state/rating/types';
import type { Choices } from './choices';
import { ProductBlock } from './ProductBlock';

interface Props {
  order: OrderToRate;
  /**
   * Locks the list of products and shows the loader on the save button.
   */
  isSaving: boolean;
  hasFailed: boolean;
  /**
   * Gets the map as it stands, which is empty when nothing was rated: the save button then looks
   * secondary but still works.
   */
  onSave: (choices: Choices) => void;
  onSkip: () => void;
  ref?: Ref<ComponentRef<typeof View>>;
}

/**
 * With 8 products 7 are shown and a button offers the rest; with 7 there is no button.
 */
const SHOWN_AT_FIRST = 7;

/** The products of one order with what the customer says about them. */
export function RatingForm({ order, isSaving, hasFailed, onSave, onSkip, ref }: Props) {
  // Never changed in place: each change copies the latest map and sets one SKU, so React sees a
  // new value and the other products keep their choices. Two entries with one SKU would share a
  // choice.
  const [choices, setChoices] = useState<Choices>(new Map());
  // Goes one way only: the button that sets it disappears once all products are shown.
  const [showsAll, setShowsAll] = useState(false);
  // What is changed while the stars travel would not be saved.
  const list = useInert(isSaving);
  const products = order.products ?? [];
  // A cut from the start, so showing the rest adds blocks at the end. Those already shown keep
  // their index and thus their key, and with it an opened comment field.
  const shown = showsAll ? products : products.slice(0, SHOWN_AT_FIRST);
  // The spaces are made non-breaking so that the date stays on one line within the title.
  const deliveryDate = nonBreaking(useFriendlyDate(order.deliveryDate));

  // While saving, the list takes no touches and is hidden from screen readers as well as inert.
  // The buttons stand outside it, so they are not covered by this lock.
  return (
    <View ref={ref} style={tailwind('px-4 pb-4')}>
      <TitleText
        role="heading"
        text={translate('ratings.title', { orderId: order.orderId ?? '', deliveryDate })}
        numberOfLines={4}
        classes="text-lg text-center"
      />
      <BaseText
        text={translate('ratings.subTitle')}
        classes="text-sm text-grey-dark text-center mt-1"
      />
      {hasFailed && (
        <Alert
          type={TYPES.ERROR}
          title={translate('errors.generic-error.title')}
          alertStyleClasses="mt-3"
        />
      )}
      <View ref={list} pointerEvents={isSaving ? 'none' : 'auto'} aria-hidden={isSaving}>
        {shown.map((product, index) => (
          <ProductBlock
            key={`${index}-${product.sku}`}
            product={product}
            choice={choices.get(product.sku)}
            onChange={(choice) => setChoices((all) => new Map(all).set(product.sku, choice))}
          />
        ))}
      </View>
      <View style={tailwind('gap-3 mt-4')}>
        {shown.length < products.length && (
          <Button
            testID="ratings-rate-more"
            variant="GREY"
            isFullLength
            hitSlop={NO_SLOP}
            icon={<Plus size={18} color={getColor('grey-dark')} />}
            textClasses="ml-2"
            onPress={() => setShowsAll(true)}
          >
            {translate('ratings.rateMore')}
          </Button>
        )}
        <ButtontWithLoader
          testID="ratings-save"
          variant={choices.size > 0 ? 'PRIMARY' : 'SECONDARY'}
          isLoading={isSaving}
          onPress={() => onSave(choices)}
        >
          {translate('ratings.save')}
        </ButtontWithLoader>
        <Button
          testID="ratings-skip"
          variant="SECONDARY"
          hitSlop={NO_SLOP}
          buttonClasses="self-center border-transparent"
          onPress={onSkip}
        >
          {translate('ratings.skip')}
        </Button>
      </View>
    </View>
  );
}
