/*
 * Shows the address form of a former subscriber and hands its values to useProfileUpdate when it
 * is submitted. That hook reports back through isSaving, which blocks the form and "Cancel"
 * meanwhile, and through onDone, which is the parent's handleSubmitRedirect.
 */
import { View } from 'react-native';

import { Button } from '@/components/kit/buttons/Button';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import { Address } from '@/components/address/Address';
import type { AddressDefaults } from '@/components/address/types';
import { useProfileUpdate } from '@/components/address/profile/useProfileUpdate';
import { validateDeliveryInfo } from '@/components/address/profile/validateDeliveryInfo';
import { WithWaitingDetails } from '@/components/payment/WithWaitingDetails';

interface Props {
  /** Adds the date of the first delivery and "Cancel". */
  isEditing?: boolean;
  /**
   * May be left out: spreading undefined adds no fields, so the form then starts from the waiting
   * and sent details alone.
   */
  defaultAddressData?: AddressDefaults;
  /** Called when the change is saved, or waits for the card. */
  handleSubmitRedirect?: () => void;
  /** Called by "Cancel". */
  handleAddressEdit?: () => void;
  classes?: string;
}

/** The address and contact details of a former subscriber. */
export function DeliveryInfo({
  isEditing = false,
  defaultAddressData,
  handleSubmitRedirect,
  handleAddressEdit,
  classes = '',
}: Props) {
  const { save, isSaving, defaultsSent } = useProfileUpdate({
    onDone: handleSubmitRedirect,
    isReactivation: true,
  });

  // The form defaults are merged from left to right, so the last object that has a field wins. If
  // the parent gives phone A, the waiting details phone B and defaultsSent no phone, the form gets
  // B. With the order reversed, the parent's older values would cover what the customer has
  // already entered.
  return (
    <View style={tailwind(classes)}>
      <TitleText
        role="heading"
        text={translate('deliveryAddress.labels.address')}
        classes="text-lg"
      />
      <WithWaitingDetails>
        {(waiting) => (
          <Address
            isAddressEditing
            defaultData={{ ...defaultAddressData, ...waiting, ...defaultsSent }}
            showDeliveryDay={isEditing}
            buttonText={translate(isEditing ? 'buttons.update' : 'buttons.continue')}
            isLoading={isSaving}
            validateValues={validateDeliveryInfo}
            handleFormSubmit={save}
          />
        )}
      </WithWaitingDetails>
      {isEditing && (
        <View style={tailwind('mt-3')}>
          <Button
            testID="delivery-info__cancel"
            variant="SECONDARY"
            isFullLength
            isDisabled={isSaving}
            onPress={() => handleAddressEdit?.()}
          >
            {translate('buttons.cancel')}
          </Button>
        </View>
      )}
    </View>
  );
}
