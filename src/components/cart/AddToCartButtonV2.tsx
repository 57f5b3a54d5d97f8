import { proteinOf } from '@/state/cart/quantities';
import { primaryOf } from '@/state/products/proteinPrices';
import type { AddableProduct, ControlProps } from './addControl/types';
import { useAddControl, whenDone } from './addControl/useAddControl';
import { ButtonView, CounterView } from './addControl/views';

export interface AddToCartButtonV2Props<
  Product extends AddableProduct,
> extends ControlProps<Product> {
  /** The protein is chosen in a sheet before the meal is added. */
  isProteinCustomizable?: boolean;
  /** The owner lets a protein be chosen, and says whether that is the one in the box. */
  hasProteins?: boolean;
  sameProtein?: boolean;
  /** After a first add, once the service has made it. `onPressAdd` follows a swap alone. */
  showToastOnAddItem?: () => void;
}

/** Adds a product to the box, counts it once it is there, and swaps its protein. */
export function AddToCartButtonV2<Product extends AddableProduct>(
  props: AddToCartButtonV2Props<Product>,
) {
  const { product, eventOrigin = '', hasProteins, sameProtein, modalOpen } = props;
  const { onPressAdd, onPressRemove } = props;
  const control = useAddControl(props, (inBox) =>
    inBox ? proteinOf(inBox) : primaryOf(product.proteins),
  );
  const { line, actions } = control;

  if (line && !modalOpen && (!hasProteins || sameProtein)) {
    return (
      <CounterView
        control={control}
        look={props}
        onPlus={() => void actions.incrementCart(eventOrigin)}
        onMinus={() => whenDone(actions.decrementCart(eventOrigin), onPressRemove)}
      />
    );
  }

  const isBusy = control.isCartLoading || control.isSwapping || control.isWaiting;

  function press() {
    if (isBusy || control.leadsElsewhere(!!props.isProteinCustomizable)) return;
    if (!line) void control.waitFor(actions.addToCart(eventOrigin), props.showToastOnAddItem);
    else if (sameProtein) void control.waitFor(actions.incrementCart(eventOrigin));
    else {
      void control.waitFor(actions.replaceInCart(eventOrigin), () => {
        onPressAdd?.();
        onPressRemove?.();
      });
    }
  }

  return (
    <ButtonView
      control={control}
      look={props}
      isUpdate={!!line && !(hasProteins && sameProtein)}
      isLoading={isBusy || !!props.isModalButtonLoading}
      onPress={press}
    />
  );
}
