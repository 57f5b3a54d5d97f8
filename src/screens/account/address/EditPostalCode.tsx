/*
 * Asks for a postal code, checks it and stores it as the current location together with the
 * province worked out from it. A press on the button or a submit from the keyboard goes through
 * the same function, which lets the form validate and then leads to a wrong field. A valid code is
 * brought into one form, put in the store, and the parent is told through onSaved.
 */
import { useContext } from 'react';
import { Form } from 'react-final-form';

import { TextField } from '@/components/address/fields/TextField';
import { COUNTRY_CODE } from '@/components/address/submittedAddress';
import type { AddressFormValues } from '@/components/address/types';
import { plainPostalCode, validate } from '@/components/address/validation';
import { useWrongFields } from '@/components/frames/useWrongFields';
import { Button } from '@/components/kit/buttons/Button';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { BaseText } from '@/components/kit/text/BaseText';
import { useAppDispatch } from '@/hooks/store';
import { useCurrentLocation } from '@/hooks/user';
import translate from '@/i18n';
import { setLocation } from '@/state/location/actions';
import { getProviceCodeFromPostalCode } from '@/state/location/provinces';

/** Changes the postal code that the menu and prices are for. */
export function EditPostalCode({ onSaved }: { onSaved: () => void }) {
  const dispatch = useAppDispatch();
  const location = useCurrentLocation();
  const { hasActiveZoomText } = useContext(DeviceInfoContext);

  // The Fieldset gets the fields, so that leadToWrongField can find the one to go to.
  const { fields, leadToWrongField } = useWrongFields();

  const save = ({ postalCode }: AddressFormValues) => {
    // The store gets capitals without spaces, however the code was typed: '  v6b 1a1 ' becomes
    // 'V6B1A1'. This comes before the province is looked up, so that the lookup sees the same text
    // that is stored.
    const postal = plainPostalCode(postalCode).replace(/\s/g, '').toUpperCase();
    const region_code = getProviceCodeFromPostalCode(postal);
    // The country is fixed, as the province is worked out from a Canadian code. Nothing is
    // awaited: the location is in the store before onSaved closes the page.
    dispatch(setLocation({ postal, region_code, country_code: COUNTRY_CODE.CANADA }));
    onSaved();
  };

  // The validation covers a whole address, so just the postal code's error is passed on. Errors
  // about fields that this form doesn't have would keep it from ever being submitted.
  return (
    <Form<AddressFormValues>
      onSubmit={save}
      validate={(values) => ({ postalCode: validate(values).postalCode })}
    >
      {({ form }) => {
        // With an error the form doesn't call save, but marks its fields as touched. The way to
        // the wrong field comes after that, once the values have been checked.
        const submit = () => {
          void form.submit();
          leadToWrongField();
        };
        return (
          <>
            <Fieldset fields={fields} onSubmit={submit}>
              <TextField
                name="postalCode"
                placeholder={translate('deliveryAddress.placeholders.postal')}
                inputContentType="postalCode"
                selectTextOnFocus
                height={hasActiveZoomText ? '16' : '12'}
                autoFillValue={location?.postal}
              />
            </Fieldset>
            <BaseText
              text={translate('header.editPostalCode.postalExample')}
              classes="text-grey-dark mt-1 mb-6"
            />
            <Button testID="edit-postal-code-button" isFullLength onPress={submit}>
              {translate('header.editPostalCode.buttonCTA')}
            </Button>
          </>
        );
      }}
    </Form>
  );
}
