/*
 * Shows a quantity between a minus and a plus button, as plain text or as a field to type in. A
 * press discards unfinished typing and calls the owner's handler; the new number comes back as
 * `itemQuantity`. Typed text goes through `useTypedQuantity`, which gets the same two bounds and
 * reports to `onManualInputChange`. Nothing is counted here, so an owner that ignores a call
 * leaves the number as it was.
 */
import Minus from 'lucide-react-native/icons/minus';
import Plus from 'lucide-react-native/icons/plus';
import { useContext, useRef, type ComponentRef, type Ref } from 'react';
import {
  TextInput,
  View,
  type Insets,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import { useLiveText } from '@/components/kit/announce';
import { Button } from '@/components/kit/buttons/Button';
import { Pressable } from '@/components/kit/buttons/Pressable';
import { BusyOverlay } from '@/components/kit/overlays/BusyOverlay';
import { FACES, getColor, MAX_ZOOM_ALLOWED, styleOf, useTextStyle } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';
import { useTypedQuantity, type TypedEntry } from './useTypedQuantity';

export type { TypedEntry };

interface Props {
  /**
   * Passed through `Number` before it is compared or shown, so "10" counts as 10.
   */
  itemQuantity: number | string;
  /**
   * Inclusive, like `minValue`: plus goes off once the quantity reaches it. Left out, there is no
   * upper bound.
   */
  quantiyLimit?: number;
  limitReached?: boolean;
  minValue?: number;
  plusDisabled?: boolean;
  minusDisabled?: boolean;
  /**
   * Turns off both buttons and the field, and greys the border of the box.
   */
  isDisabled?: boolean;
  /** Minus looks off but still takes presses, so that its owner can say why. */
  appearDisabled?: boolean;
  /**
   * Replaces the whole row, so there is neither a button nor a field meanwhile.
   */
  isLoading?: boolean;
  onPressAdd?: () => void;
  onPressMinus?: () => void;
  /** What is counted: a screen reader names it with both buttons. */
  itemName?: string;
  /** What it calls them where they don't fill a cart. */
  minusLabel?: string;
  plusLabel?: string;
  allowManualInput?: boolean;
  /** Hears of a typed quantity, never of one outside the bounds. */
  onManualInputChange?: (quantity: number) => void;
  /**
   * Gets the text to show for a number outside the bounds, and null once that is settled.
   */
  setQuantityError?: (message: string | null) => void;
  /** With it, the main button of a page waits for an allowed number. */
  entry?: Ref<TypedEntry>;
  isFloating?: boolean;
  hitSlop?: Insets;
  /** Of both buttons and the box between them. */
  buttonClasses?: string;
  buttonStyles?: StyleProp<ViewStyle>;
  inputStyleClass?: string;
  inputStyles?: StyleProp<TextStyle>;
  /** Reference of the plus button. */
  plusRef?: Ref<ComponentRef<typeof View>>;
  testID?: string;
}

const HIT_SLOP = { top: 20, right: 20, bottom: 20, left: 20 };
/**
 * The automatic width replaces the row's full width, which, starting 16 from the left, would reach
 * 16 past the right edge.
 */
const FLOATING = { position: 'absolute', width: 'auto', bottom: 16, left: 16, right: 16 } as const;

/** Minus, a quantity, plus. It shows what it is given and leaves the counting to its owner. */
export function Counter({
  itemQuantity,
  quantiyLimit = Infinity,
  limitReached = false,
  minValue = 0,
  plusDisabled = false,
  minusDisabled = false,
  isDisabled = false,
  appearDisabled = false,
  isLoading = false,
  onPressAdd,
  onPressMinus,
  itemName = '',
  minusLabel = translate('accessibility.removeOne', { name: itemName }),
  plusLabel = translate('accessibility.addOne', { name: itemName }),
  allowManualInput = false,
  onManualInputChange,
  setQuantityError,
  entry,
  isFloating = false,
  hitSlop = HIT_SLOP,
  buttonClasses = '',
  buttonStyles,
  inputStyleClass = '',
  inputStyles,
  plusRef,
  testID = '',
}: Props) {
  const textStyle = useTextStyle();
  const quantity = Number(itemQuantity);
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  // Handed to `reveal` when a typed number is refused. It is null while the loading view stands in
  // for the row, hence the check before its use.
  const row = useRef<PagePart>(null);
  const reveal = useContext(RevealContext);
  const typed = useTypedQuantity({
    quantity,
    min: minValue,
    max: quantiyLimit,
    onQuantity: onManualInputChange,
    onMessage: setQuantityError,
    // Its owner says why beside the field.
    onRefused: () => row.current && reveal(row.current),
    entry,
  });
  // Discarding comes first, so that a pending correction can't overwrite the step. With 8 in the
  // owner's hands and "80" typed, minus leads to 7, not to the upper bound.
  const step = (onPress?: () => void) => () => {
    typed.discard();
    onPress?.();
  };

  // Only the plain text is announced; with a field, false is passed instead of a number. The call
  // stays above the early return, since hooks must run in the same order on each render.
  const live = useLiveText(!allowManualInput && String(quantity), itemName);

  if (isLoading) {
    return (
      <View style={styleOf(`w-full h-12 ${buttonClasses}`, isFloating && FLOATING)}>
        <BusyOverlay classes="rounded-full" />
      </View>
    );
  }

  // Each button looks at its own bound alone, so a quantity beyond one can still be brought back.
  // With 10 in a range of 6 to 9, minus works and plus is off.
  const isMinusOff = isDisabled || minusDisabled || quantity <= minValue;
  const isPlusOff = isDisabled || plusDisabled || limitReached || quantity >= quantiyLimit;
  // Shared by the field's frame and the plain text, so both variants have the same size and
  // border.
  const box = styleOf(
    `flex-1 h-12 items-center justify-center bg-white border-t border-b ` +
      `${isDisabled ? 'border-gray-400' : 'border-teal'} ${buttonClasses} ${inputStyleClass}`,
  );

  // The frame around the field passes a tap beside the digits on to the input. It is kept out of
  // the accessibility tree and the tab order, so that only the input itself is reached. Both
  // buttons set `countsEach`, because two quick presses mean two items.
  return (
    <View ref={row} style={styleOf('w-full flex-row', isFloating && FLOATING)}>
      <Button
        testID={`${testID}-subtract-button`}
        accessibilityLabel={minusLabel}
        icon={<Minus size={18} strokeWidth={3} color={signColor(isMinusOff || appearDisabled)} />}
        isDisabled={isMinusOff}
        appearDisabled={appearDisabled}
        borderRadius="none"
        hitSlop={hitSlop}
        countsEach
        buttonClasses={`flex-1 h-12 p-0 rounded-l-full ${buttonClasses}`}
        buttonStyles={buttonStyles}
        onPress={step(onPressMinus)}
      />
      {allowManualInput ? (
        <Pressable
          accessible={false}
          tabIndex={-1}
          style={box}
          onPress={() => !isDisabled && field.current?.focus()}
        >
          <TextInput
            ref={field}
            testID={`${testID}-input`}
            aria-label={translate('cartChange.quantity')}
            value={typed.text}
            onChangeText={typed.type}
            onBlur={typed.leave}
            editable={!isDisabled}
            rejectResponderTermination={false}
            keyboardType="numeric"
            // An iPhone's number pad has no key that puts it away, and covers the button of the page.
            inputAccessoryViewButtonLabel={translate('buttons.done')}
            maxLength={3}
            maxFontSizeMultiplier={MAX_ZOOM_ALLOWED}
            style={textStyle(
              FACES.bold,
              'w-full p-0 text-base text-black text-center',
              inputStyles,
            )}
          />
        </Pressable>
      ) : (
        <View style={box} aria-live={live}>
          <BaseText testID={`${testID}-count`} text={quantity} classes="text-base font-bold" />
        </View>
      )}
      <Button
        ref={plusRef}
        testID={`${testID}-add-button`}
        accessibilityLabel={plusLabel}
        icon={<Plus size={18} strokeWidth={3} color={signColor(isPlusOff)} />}
        isDisabled={isPlusOff}
        borderRadius="none"
        hitSlop={hitSlop}
        countsEach
        buttonClasses={`flex-1 h-12 p-0 rounded-r-full ${buttonClasses}`}
        buttonStyles={buttonStyles}
        onPress={step(onPressAdd)}
      />
    </View>
  );
}

/**
 * Minus also gets the grey sign when it merely appears disabled, although it still takes presses
 * then.
 */
const signColor = (looksOff: boolean) => getColor(looksOff ? 'grey-dark' : 'white');
