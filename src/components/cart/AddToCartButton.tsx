import type { CartProduct } from '@/state/cart/changeTypes';
import { isSameProtein, proteinOf } from '@/state/cart/quantities';
import type { AddableProduct, ControlProps } from './addControl/types';
import { useAddControl, whenDone } from './addControl/useAddControl';
import { ButtonView, CounterView } from './addControl/views';

interface Props<Product extends AddableProduct> extends ControlProps<Product> {
  /** A variant is chosen in a sheet before the product is added. */
  hasVariants?: boolean;
  /** The variant that is in the box, and that the product replaces. */
  itemToRemove?: CartProduct | null;
  /** Either says that the variant picked is in the box already. */
  sameProduct?: boolean;
  isSelectdItemInCart?: boolean;
}

/** The add button of the protein sheet and of the older weeks' product page, where variants are picked. */
export function AddToCartButton<Product extends AddableProduct>(props: Props<Product>) {
  const { selectedProtein, eventOrigin = '', itemToRemove, isVariantInCart } = props;
  const { onPressAdd, onPressRemove } = props;
  const control = useAddControl(props);
  const { line, actions } = control;

  if (line && !props.modalOpen) {
    return (
      <CounterView
        control={control}
        look={props}
        onPlus={() => whenDone(actions.incrementCart(eventOrigin), onPressAdd)}
        onMinus={() => whenDone(actions.decrementCart(eventOrigin), onPressRemove)}
      />
    );
  }

  const isBusy = control.isSwapping || control.isWaiting;
  const hasOtherProtein =
    !!line && !!selectedProtein && !isSameProtein(selectedProtein, proteinOf(line));

  function change(): Promise<boolean> {
    if (hasOtherProtein) return actions.replaceInCart(eventOrigin);
    if (!isVariantInCart) return actions.addToCart(eventOrigin);
    if (line && (props.sameProduct || props.isSelectdItemInCart)) return Promise.resolve(true);
    return itemToRemove
      ? actions.replaceInCart(eventOrigin, itemToRemove)
      : actions.addToCart(eventOrigin);
  }

  function press() {
    if (isBusy || control.leadsElsewhere(!!props.hasVariants)) return;
    void control.waitFor(change(), onPressAdd);
  }

  return (
    <ButtonView
      control={control}
      look={props}
      isUpdate={!!isVariantInCart || hasOtherProtein}
      isLoading={isBusy || !!props.isModalButtonLoading}
      onPress={press}
    />
  );
}
