import { View } from 'react-native';

import { Button } from '@/components/kit/buttons/Button';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import { Address } from '@/components/address/Address';
import type { AddressDefaults } from '@/components/address/types';
import { useProfileUpdate } from '@/components/address/profile/useProfileUpdate';
import { validateDeliveryInfo } from '@/components/address/profile/validateDeliveryInfo';

interface Props {
  /** Adds the date of the first delivery and a way to cancel. */
  isEditing?: boolean;
  defaultAddressData?: AddressDefaults;
  /** Closes the step: the change is saved, or waits for the card. */
  handleSubmitRedirect?: () => void;
  /** Cancels. */
  handleAddressEdit?: () => void;
  classes?: string;
}

/** Address and contact of a customer who subscribes again. */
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

  return (
    <View style={tailwind(classes)}>
      <TitleText
        role="heading"
        text={translate('deliveryAddress.labels.address')}
        classes="text-lg"
      />
      <Address
        isAddressEditing
        defaultData={{ ...defaultAddressData, ...defaultsSent }}
        showDeliveryDay={isEditing}
        buttonText={translate(isEditing ? 'buttons.update' : 'buttons.continue')}
        isLoading={isSaving}
        validateValues={validateDeliveryInfo}
        handleFormSubmit={save}
      />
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
