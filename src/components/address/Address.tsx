import { useRef } from 'react';
import { Form } from 'react-final-form';
import { Keyboard, View } from 'react-native';

import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { tailwind } from '@/components/kit/style';
import { showErrorToast } from '@/components/kit/toasts';
import { useAppSelector } from '@/hooks/store';
import { useIsShown } from '@/hooks/useIsShown';
import { useRequest } from '@/hooks/useRequest';
import translate from '@/i18n';
import { fetchAvailableInitialCycles } from '@/state/user/actions';
import { isUnsupportedPostalCodeError } from '@/state/user/address';
import { AddressFields } from './AddressFields';
import type { FieldsHandle } from './fields/useFieldRows';
import { errorsOfShownFields } from './shownFields';
import { toSubmittedAddress } from './submittedAddress';
import type { AddressDefaults, AddressFormValues, FieldChoice, SubmittedAddress } from './types';
import { validate } from './validation';

export interface AddressProps extends FieldChoice {
  /** Gets a valid address. Saving it, and saying when that fails, is the caller's. */
  handleFormSubmit?: (address: SubmittedAddress) => void;
  defaultData?: AddressDefaults;
  /** Shows the button. */
  isAddressEditing?: boolean;
  buttonText?: string;
  isButtonDisabled?: boolean;
  isLoading?: boolean;
  /** The date that is proposed is that of a returning customer. */
  isReactivation?: boolean;
  validateValues?: typeof validate;
}

/** The form for a delivery or billing address. It scrolls its page to the first field that is wrong. */
export function Address({
  handleFormSubmit,
  defaultData,
  isAddressEditing = false,
  buttonText = '',
  isButtonDisabled = false,
  isLoading = false,
  isDeliveryAddress = true,
  validateValues = validate,
  ...choice
}: AddressProps) {
  const fields = useRef<FieldsHandle>(null);
  const { send, isPending } = useRequest();
  const isShown = useIsShown();
  const userError = useAppSelector(({ userReducer: { error } }) =>
    isDeliveryAddress && isUnsupportedPostalCodeError(error) ? error : undefined,
  );

  const submit = async (values: AddressFormValues) => {
    const address = toSubmittedAddress(values, defaultData?.id);
    // The button can be pressed before we have heard whether we deliver to a new postal code.
    if (isDeliveryAddress && address.postalCode !== defaultData?.postalCode) {
      const answer = await send(fetchAvailableInitialCycles(address.postalCode));
      // Who has left meanwhile believes it saved.
      if (!isShown()) showErrorToast({ text: translate('failure.notSaved') });
      if (!answer) return undefined;
      const { error } = answer.state.userReducer;
      if (isUnsupportedPostalCodeError(error)) {
        const refused = errorsOfShownFields(validateValues(values, error), choice);
        fields.current?.revealFirst(refused);
        return refused;
      }
    }
    handleFormSubmit?.(address);
    return undefined;
  };

  return (
    <Form<AddressFormValues>
      onSubmit={submit}
      validate={(values) => errorsOfShownFields(validateValues(values, userError), choice)}
    >
      {({ form, values, errors, submitFailed }) => (
        <View>
          <AddressFields
            {...choice}
            ref={fields}
            isDeliveryAddress={isDeliveryAddress}
            defaultData={defaultData}
            address={values}
            errors={errors}
            submitFailed={submitFailed}
          />
          {isAddressEditing && (
            <View style={tailwind('mt-4')}>
              <ButtontWithLoader
                testID="update-address-button"
                isDisabled={isButtonDisabled}
                isLoading={isLoading || isPending}
                onPress={() => {
                  Keyboard.dismiss();
                  void form.submit();
                  fields.current?.revealFirst(form.getState().errors ?? {});
                }}
              >
                {buttonText}
              </ButtontWithLoader>
            </View>
          )}
        </View>
      )}
    </Form>
  );
}
