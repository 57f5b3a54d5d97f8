import { View } from 'react-native';

import { Button } from '@/components/kit/buttons/Button';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAppStore } from '@/hooks/store';
import translate from '@/i18n';
import { isAsWished, selectFirstDate } from '@/state/upsell/firstDate';
import { Address } from '@/components/address/Address';
import type { AddressDefaults, SubmittedAddress } from '@/components/address/types';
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
  const store = useAppStore();
  const { save, isSaving, defaultsSent } = useProfileUpdate({
    onDone: handleSubmitRedirect,
    isReactivation: true,
  });

  const submit = (submitted: SubmittedAddress) => {
    const { postalCode, deliveryDay } = submitted;
    const first = selectFirstDate(store.getState(), 'reactivation', postalCode, deliveryDay);
    // Who confirms the date that has taken the place of theirs has chosen it.
    const isTaken = isEditing && !isAsWished(first);
    save(isTaken ? { ...submitted, deliveryDay: first.date } : submitted);
  };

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
        handleFormSubmit={submit}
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
