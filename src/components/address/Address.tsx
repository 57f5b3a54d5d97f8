import type { FormApi } from 'final-form';
import { useEffect, useEffectEvent, useState } from 'react';
import { Form } from 'react-final-form';
import { Keyboard, View } from 'react-native';

import { useWrongFields } from '@/components/frames/useWrongFields';
import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { tailwind } from '@/components/kit/style';
import { AddressFields } from './AddressFields';
import { errorsOfShownFields } from './shownFields';
import { toSubmittedAddress } from './submittedAddress';
import type { AddressDefaults, AddressFormValues, FieldChoice, SubmittedAddress } from './types';
import { useRefusals } from './useDeliveryArea';
import { validate } from './validation';

export interface AddressProps extends FieldChoice {
  /** Gets a valid address. Saving it, and saying when that fails, is the caller's. */
  handleFormSubmit?: (address: SubmittedAddress) => void;
  defaultData?: AddressDefaults;
  /** Its button is pressed, whatever stands in the fields. */
  onSubmitPress?: () => void;
  /** Shows the button. */
  isAddressEditing?: boolean;
  buttonText?: string;
  isButtonDisabled?: boolean;
  /** It is being saved: nobody can change it meanwhile. */
  isLoading?: boolean;
  validateValues?: typeof validate;
}

/** The form for a delivery or billing address. It leads to the first field that is wrong. */
export function Address({
  handleFormSubmit,
  onSubmitPress,
  defaultData,
  isAddressEditing = false,
  buttonText = '',
  isButtonDisabled = false,
  isLoading = false,
  isDeliveryAddress = true,
  validateValues = validate,
  ...choice
}: AddressProps) {
  const { fields, leadToWrongField } = useWrongFields();
  const refusalOf = useRefusals(isDeliveryAddress);
  const errorsOf = (values: AddressFormValues) =>
    errorsOfShownFields(validateValues(values, refusalOf(values.postalCode)), choice);

  const submit = (form: FormApi<AddressFormValues>) => {
    void form.submit();
    leadToWrongField();
  };
  const pressButton = (form: FormApi<AddressFormValues>) => {
    onSubmitPress?.();
    submit(form);
  };
  const hasButton = isAddressEditing && !isButtonDisabled;

  // The service may refuse the place only when the address has been handed over. A submit marks it then.
  const [handedOver, setHandedOver] = useState<{
    postalCode?: string;
    form: FormApi<AddressFormValues>;
  }>();
  const isRefused = !!refusalOf(handedOver?.postalCode);
  const markRefused = useEffectEvent(() => {
    if (handedOver?.form.getState().hasValidationErrors) submit(handedOver.form);
  });
  useEffect(() => {
    if (isRefused) markRefused();
  }, [isRefused]);

  return (
    <Form<AddressFormValues>
      onSubmit={(values, form) => {
        setHandedOver({ postalCode: values.postalCode, form });
        handleFormSubmit?.(toSubmittedAddress(values, defaultData?.id));
      }}
      validate={errorsOf}
    >
      {({ form, values, errors, submitFailed }) => (
        <View>
          <Fieldset
            isSaving={isLoading}
            fields={fields}
            // Even while the button is off, the return key leads to the next line.
            onSubmit={() => {
              if (hasButton) pressButton(form);
            }}
          >
            <AddressFields
              {...choice}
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
                  pressButton(form);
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
