/*
 * Lets the customer bill to the delivery address or type another one, and hands the chosen address
 * up through `onSubmit`. A ticked box shows a single button that submits the delivery address;
 * otherwise an address form with its own button takes over. Both ways report the press first
 * through `onSubmitPress`, and the flag given to `onSubmit` tells the parent which way was taken.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Address } from '@/components/address/Address';
import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { CheckBox } from '@/components/kit/inputs/CheckBox';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import type { BillingAddress as Billing } from '@/services/payment';
import { KeptWhileHidden } from '../KeptWhileHidden';

interface Props {
  /** Without one, the fields are open. */
  deliveryAddress?: Billing;
  /**
   * Of the button that stands alone while the delivery address is used.
   */
  buttonText: string;
  /** Of the button under the open fields. */
  addressButtonText: string;
  isButtonDisabled: boolean;
  /**
   * Also keeps the checkbox from being changed, so the form can't switch addresses during a save.
   */
  isLoading: boolean;
  /** The button is pressed, also while the address in the fields is wrong. */
  onSubmitPress: () => void;
  /** `isOwnAddress`: it was entered in the fields. */
  onSubmit: (address: Billing, isOwnAddress: boolean) => void;
}

/** The end of the card form: whose address it is, and the one button that saves address and card. */
export function BillingAddress({
  deliveryAddress,
  buttonText,
  addressButtonText,
  isButtonDisabled,
  isLoading,
  onSubmitPress,
  onSubmit,
}: Props) {
  // Starts ticked, but counts only when there is a delivery address to use.
  const [isTicked, setTicked] = useState(true);
  const stored = useAppSelector((state) => state.userReducer.billingAddress);
  // Only prefills the fields: a stored billing address goes before the delivery address, and with
  // neither they start empty.
  const known = stored ?? deliveryAddress;
  // Holds the address itself or something falsy. Without a delivery address it is undefined
  // although `isTicked` is true, so the fields open and no checkbox is drawn.
  const usesDelivery = deliveryAddress && isTicked;
  return (
    <View style={tailwind('mt-5')}>
      <TitleText text={translate('paymentForm.billingAddress')} classes="text-base" />
      {deliveryAddress && (
        <CheckBox
          label={translate('paymentForm.checkboxLabel')}
          isChecked={isTicked}
          onPress={() => !isLoading && setTicked(!isTicked)}
          checkboxClasses="py-3"
        />
      )}
      {usesDelivery && (
        <View style={tailwind('mt-2')}>
          <ButtontWithLoader
            testID="update-payment-info"
            isDisabled={isButtonDisabled}
            isLoading={isLoading}
            onPress={() => {
              // Comes before `onSubmit` so that a missing holder name is already marked when the
              // parent turns the submission down.
              onSubmitPress();
              onSubmit(deliveryAddress, false);
            }}
          >
            {buttonText}
          </ButtontWithLoader>
        </View>
      )}
      <KeptWhileHidden isShown={!usesDelivery}>
        <Address
          isAddressEditing
          isAddressFieldsOnly
          isDeliveryAddress={false}
          showBuildingType={false}
          showDeliveryDay={false}
          showDeliveryInstructions={false}
          enableErrorBanner={false}
          defaultData={{
            street: known?.line1,
            unit: known?.line2,
            city: known?.city,
            provinceCode: known?.state,
            postalCode: known?.postalCode,
          }}
          buttonText={addressButtonText}
          isButtonDisabled={isButtonDisabled}
          isLoading={isLoading}
          onSubmitPress={onSubmitPress}
          handleFormSubmit={({ street, unit = '', city, provinceCode, postalCode, country }) =>
            onSubmit(
              { line1: street, line2: unit, city, state: provinceCode, postalCode, country },
              true,
            )
          }
        />
      </KeptWhileHidden>
    </View>
  );
}
