/*
 * Collects the holder's name, the card and the billing address, and starts the save that its
 * parent owns. The card field reports its state through `setCard`, which decides whether the
 * buttons can be pressed and whether a wrong number is announced. `BillingAddress` holds the
 * buttons and calls back into `submit`, where the name is checked last. Failures come back through
 * `cardSave` and are shown above the fields.
 */
import { useIsFocused } from '@react-navigation/native';
import { useContext, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { GrowingPart } from '@/components/frames/GrowingPart';
import { useWrongFields } from '@/components/frames/useWrongFields';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { Input } from '@/components/kit/inputs/Input';
import { BORDER_COLORS } from '@/components/kit/inputs/Input/inputState';
import { textSizeOf } from '@/components/kit/inputs/Input/sizes';
import { FACES, getColor, tailwind } from '@/components/kit/style';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { payment, type BillingAddress as Billing, type CardFieldState } from '@/services/payment';
import { ERROR_CODES } from '@/state/errorCodes';
import { PaymentError } from '../PaymentError';
import { BillingAddress } from './BillingAddress';
import type { CardSave } from './useCardSave';
import { useDeliveryAddress } from './useDeliveryAddress';

interface Props {
  /**
   * Made by the parent, which also needs `isSaving` to block its cancel button.
   */
  cardSave: CardSave;
  /**
   * Used with the delivery address only. When empty, the general "save" text takes its place, and
   * a reactivation overrides both.
   */
  buttonText: string;
  /**
   * Blocks the buttons only; name and card can still be typed.
   */
  isDisabled: boolean;
  /**
   * Changes nothing here but the button texts.
   */
  isReactivation: boolean;
}

/** A phone's field is as wide as this placeholder; the blanks make room for the whole number. */
const ROOM_FOR_THE_NUMBER = ' '.repeat(38);

/** Holder, card and billing address. The provider must have been started. */
export function CardFields({
  cardSave: { save, isSaving, failure },
  buttonText,
  isDisabled,
  isReactivation,
}: Props) {
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  // False while another screen is in front; the card field is then told that it is covered.
  const isFocused = useIsFocused();
  const { fields, leadToWrongField } = useWrongFields();
  // Chooses between "update" and "save" on the button below the open address fields.
  const hasCard = useAppSelector((state) => !!state.paymentReducer.paymentInfo?.id);
  const deliveryAddress = useDeliveryAddress();
  const [cardName, setCardName] = useState('');
  const [isNameTouched, setNameTouched] = useState(false);
  // Starts as incomplete, so the buttons stay disabled until the card field reports a complete
  // card.
  const [card, setCard] = useState<CardFieldState>({ complete: false, validNumber: 'Incomplete' });
  // A name of blanks only becomes empty here, and so counts as missing both for the error text and
  // in `submit`.
  const name = cardName.trim();
  // Differs from "Incomplete", which disables the buttons but shows no error. When a save has
  // failed as well, the wrong number replaces that failure's code, so that a single box shows.
  const isInvalid = card.validNumber === 'Invalid';

  const submit = (address: Billing, isOwnAddress: boolean) => {
    Keyboard.dismiss();
    // Only name and address are handed over; the card's details are not passed from here. Without
    // a name nothing is saved: with the delivery address the page is led to the wrong field from
    // here.
    if (name) save({ name, address }, isOwnAddress);
    // The form of the own address leads there by itself.
    else if (!isOwnAddress) leadToWrongField();
  };

  // False outside a reactivation, so the `||` chains below fall through to the ordinary texts.
  const reactivate = isReactivation && translate('reactivation.saveAndReactivate');
  return (
    <View>
      {/* Otherwise what is said while a number is typed would push the field behind the keyboard. */}
      <GrowingPart>
        {isInvalid && !failure && (
          <PaymentError code={ERROR_CODES.INCORRECT_NUMBER} scrollsIntoView={false} />
        )}
      </GrowingPart>
      {failure && (
        <PaymentError
          // Each failure is read out and scrolled to anew, also one for the same reason.
          key={failure.attempt}
          code={isInvalid ? ERROR_CODES.INCORRECT_NUMBER : failure.code}
          scrollsIntoView={!isInvalid}
        />
      )}
      <Fieldset isSaving={isSaving} fields={fields}>
        <Input
          InputTestID="cardName"
          placeholder={translate('paymentForm.placeholder')}
          inputContentType="name"
          height={hasActiveZoomText ? '16' : '12'}
          classes="mb-2"
          input={{
            value: cardName,
            onChange: setCardName,
            // The name counts as touched after leaving the field or pressing a button, so an
            // untouched form doesn't start out with its name marked as touched.
            onBlur: () => setNameTouched(true),
            onFocus: () => undefined,
          }}
          meta={{
            touched: isNameTouched,
            error: name ? undefined : translate('paymentForm.error'),
          }}
        />
        <View style={tailwind('w-full')}>
          <payment.CardField
            isCovered={!isFocused}
            placeholders={{
              number: translate('signupScreen.form.step_3.cardNumber') + ROOM_FOR_THE_NUMBER,
              expiration: translate('signupScreen.form.step_3.mmyy'),
              cvc: translate('signupScreen.form.step_3.cvc'),
            }}
            labels={{
              number: translate('paymentForm.cardNumber'),
              expiration: translate('paymentForm.expiryDate'),
              cvc: translate('paymentForm.securityCode'),
            }}
            look={{
              fontFamily: FACES.regular,
              fontSize: textSizeOf('sm'),
              textColor: getColor('black'),
              textErrorColor: getColor('red-500'),
              placeholderColor: getColor('gray-600'),
              borderColor: getColor(BORDER_COLORS.default),
            }}
            onChange={setCard}
          />
        </View>
      </Fieldset>
      <Fieldset fields={fields}>
        <BillingAddress
          deliveryAddress={deliveryAddress}
          buttonText={reactivate || buttonText || translate('buttons.save')}
          addressButtonText={reactivate || translate(hasCard ? 'buttons.update' : 'buttons.save')}
          isButtonDisabled={isDisabled || !card.complete || isInvalid}
          isLoading={isSaving}
          onSubmitPress={() => setNameTouched(true)}
          onSubmit={submit}
        />
      </Fieldset>
    </View>
  );
}
