import { useRef } from 'react';
import { Form } from 'react-final-form';
import { Keyboard, View } from 'react-native';

import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { tailwind } from '@/components/kit/style';
import { useAppStore } from '@/hooks/store';
import { AddressFields } from './AddressFields';
import type { FieldsHandle } from './fields/useFieldRows';
import { errorsOfShownFields } from './shownFields';
import { toSubmittedAddress } from './submittedAddress';
import type {
  AddressDefaults,
  AddressErrors,
  AddressFormValues,
  FieldChoice,
  SubmittedAddress,
} from './types';
import { refusalOf, useRefusals } from './useDeliveryArea';
import { validate } from './validation';

export interface AddressProps extends FieldChoice {
  /** Gets a valid address. Saving it, and saying when that fails, is the caller's. */
  handleFormSubmit?: (address: SubmittedAddress) => void | Promise<void>;
  defaultData?: AddressDefaults;
  /** Shows the button. */
  isAddressEditing?: boolean;
  buttonText?: string;
  isButtonDisabled?: boolean;
  /** It is being saved: nobody can change it meanwhile. */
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
  const store = useAppStore();
  const refusalNow = useRefusals(isDeliveryAddress);
  const errorsOf = (values: AddressFormValues, refusal?: string) =>
    errorsOfShownFields(validateValues(values, refusal), choice);

  const submit = async (values: AddressFormValues): Promise<AddressErrors | undefined> => {
    await handleFormSubmit?.(toSubmittedAddress(values, defaultData?.id));
    // The service may have refused the place meanwhile.
    const refusal = isDeliveryAddress && refusalOf(values.postalCode, store.getState().userReducer);
    if (!refusal) return undefined;
    const errors = errorsOf(values, refusal);
    fields.current?.revealFirst(errors);
    return errors;
  };

  return (
    <Form<AddressFormValues>
      onSubmit={submit}
      validate={(values) => errorsOf(values, refusalNow(values.postalCode))}
    >
      {({ form, values, errors, submitFailed }) => (
        <View>
          <Fieldset isSaving={isLoading}>
            <AddressFields
              {...choice}
              ref={fields}
              isDeliveryAddress={isDeliveryAddress}
              defaultData={defaultData}
              address={values}
              errors={errors}
              submitFailed={submitFailed}
            />
          </Fieldset>
          {isAddressEditing && (
            <View style={tailwind('mt-4')}>
              <ButtontWithLoader
                testID="update-address-button"
                isDisabled={isButtonDisabled}
                isLoading={isLoading}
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
