import Plus from 'lucide-react-native/icons/plus';

import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { useSharedPlace } from '@/components/kit/focus/useSharedPlace';
import { getColor } from '@/components/kit/style';
import translate from '@/i18n';
import { Counter } from '../Counter';
import type { ControlLook } from './types';
import type { AddControl } from './useAddControl';

interface Props {
  control: AddControl;
  look: ControlLook;
}

interface ButtonProps extends Props {
  /** A press replaces what is in the box. */
  isUpdate: boolean;
  isLoading: boolean;
  onPress: () => void;
}

/** The control as one wide button. In a skipped week it looks off, and a press offers to unskip. */
export function ButtonView({ control, look, isUpdate, isLoading, onPress }: ButtonProps) {
  const { isOutOfStock, isSkipped, isWeekOpen, isLimitReached } = control;
  const isDisabled = isLimitReached || (!isSkipped && (isOutOfStock || !isWeekOpen));
  const updateLabel = isUpdate ? translate('proteinCustomization.updateNow') : undefined;
  const label = isOutOfStock ? translate('buttons.outofStock') : updateLabel;
  const { ref, leave } = usePlaceInBox(control);
  const signColor = getColor(isDisabled || isSkipped ? 'grey-dark' : 'white');
  return (
    <ButtontWithLoader
      ref={ref}
      testID={look.testID ?? ''}
      accessibilityLabel={label ?? `${translate('buttons.addToCart')}: ${control.name}`}
      variant={isSkipped ? 'DISABLED' : 'PRIMARY'}
      icon={!label && !isLoading && <Plus size={20} strokeWidth={3} color={signColor} />}
      isDisabled={isDisabled}
      isLoading={isLoading}
      isFloating={look.isFloating}
      haveShadow={look.haveShadow}
      buttonClasses={`h-12 px-3 py-0 ${look.buttonClasses ?? ''}`}
      buttonStyles={look.buttonStyles}
      textClasses={look.textClasses}
      textStyles={LABEL}
      onPress={() => {
        leave();
        onPress();
      }}
    >
      {label}
    </ButtontWithLoader>
  );
}

const LABEL = { lineHeight: 19 };

interface CounterProps extends Props {
  onPlus: () => void;
  /** Also called for the last unit of a box that may not be emptied: the cart refuses and says why. */
  onMinus: () => void;
}

/** The control of a product that is in the box. */
export function CounterView({ control, look, onPlus, onMinus }: CounterProps) {
  const { ref, leave } = usePlaceInBox(control);
  return (
    <Counter
      testID={look.testID}
      plusRef={ref}
      itemName={control.name}
      itemQuantity={control.line?.quantity ?? 0}
      quantiyLimit={control.limit}
      isLoading={control.isSwapping}
      isDisabled={control.isOutOfStock || !control.isWeekOpen}
      appearDisabled={control.isLastUnit}
      isFloating={look.isFloating}
      buttonClasses={look.buttonClasses}
      onPressAdd={onPlus}
      onPressMinus={() => {
        leave();
        onMinus();
      }}
    />
  );
}

/** The button and the counter of a product take each other's place. */
function usePlaceInBox({ sku, name, line }: AddControl) {
  return useSharedPlace(`box ${sku}`, line ? 'counter' : 'button', () =>
    translate('accessibility.inCart', { name, quantity: line?.quantity ?? 0 }),
  );
}
