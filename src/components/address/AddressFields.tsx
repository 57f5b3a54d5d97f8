/*
 * Renders the inputs of an address inside a react-final-form form that the caller owns; the caller
 * also passes that form's values, errors and failed submit back in as props. Stored data arrives
 * as defaultData and goes down to the fields as autofill values. A place picked in the street
 * search goes to takePlace, and from then on the stored city, province and postal code are no
 * longer offered. Postal codes reach the delivery area check by two ways: through the picked
 * place, or through the postal code input once it is complete.
 */
import { useContext } from 'react';
import { Field } from 'react-final-form';
import { View, type LayoutChangeEvent, type LayoutRectangle } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Alert } from '@/components/kit/notices/Alert';
import translate from '@/i18n';
import { DayFieldFormComponent } from './date/DateField';
import { CompanyField } from './fields/CompanyField';
import { ContactField } from './fields/ContactField';
import { ProvinceField, ResidenceField } from './fields/dropDowns';
import { TextareaInput } from './fields/TextareaInput';
import { TextField } from './fields/TextField';
import { FormErrorBanner } from './FormErrorBanner';
import { RESIDENCE_TYPES } from './residenceTypes';
import { FIELDS_ABOVE_ADDRESS } from './shownFields';
import { SearchAddress } from './street/SearchAddress';
import { useChosenPlace } from './street/useChosenPlace';
import type {
  AddressDefaults,
  AddressErrors,
  AddressFieldName,
  AddressFormValues,
  FieldChoice,
} from './types';
import { useDeliveryArea, useRefusals } from './useDeliveryArea';
import { isValidPostalCode } from './validation';

interface Props extends FieldChoice {
  /** The values, the messages and the failed submit of the form around the fields. */
  address?: AddressFormValues;
  /**
   * Used twice: the postalCode message is the text of the alert at the top, and having at least
   * one key here is a condition of the banner at the bottom.
   */
  errors?: AddressErrors;
  submitFailed?: boolean;
  /**
   * Holds codes for the residence type and the province, while the form values hold the names
   * shown in the drop-downs. The drop-down fields turn the one into the other.
   */
  defaultData?: AddressDefaults;
  /**
   * Called with the position of a row when it is first laid out and again when that changes. The
   * delivery instructions have no such row, so nothing is reported for them.
   */
  onLayoutChange?: (name: AddressFieldName, layout: LayoutRectangle) => void;
}

/** The fields of an address, for whichever form holds them. */
export function AddressFields({
  address = {},
  errors = {},
  submitFailed = false,
  defaultData = {},
  isAddressFieldsOnly = false,
  showBuildingType = true,
  showDeliveryInstructions = true,
  showDeliveryDay = true,
  enableErrorBanner = true,
  isDeliveryAddress = true,
  onLayoutChange,
}: Props) {
  // One object serves both ways in: checkPlace is handed to useChosenPlace, and checkTyped to the
  // postal code input.
  const area = useDeliveryArea(isDeliveryAddress);
  // The alert needs a refusal of the postal code now in the form and also a form error on that
  // field. An error without a refusal leaves the alert out.
  const refusalOf = useRefusals(isDeliveryAddress);
  const { hasPlace, takePlace } = useChosenPlace(defaultData, isDeliveryAddress, area.checkPlace);
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  // Text inputs take the bare number and drop-downs take a whole class, so both values must change
  // together or the rows will differ in height.
  const height = hasActiveZoomText ? '16' : '12';
  const boxHeight = hasActiveZoomText ? 'min-h-16' : 'min-h-12';

  // The fields stand in a fragment, so a reported y counts from the view that the caller puts
  // around them, not from the top of the screen.
  const row = (name: AddressFieldName) => ({
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => onLayoutChange?.(name, nativeEvent.layout),
  });

  // Only the city, province and postal code read from this. Street, unit and the others keep using
  // defaultData, even after a place is taken.
  const storedPlace = hasPlace ? {} : defaultData;
  // The form value is a name out of the keys of RESIDENCE_TYPES, so it must be looked up before it
  // is compared with the code 'office'. Without an answer the company input stays switched off.
  const isOffice = RESIDENCE_TYPES[address.residenceType ?? ''] === 'office';

  // With isAddressFieldsOnly the contact fields above the street and the phone go away; building
  // type, instructions and day each follow their own flag. The day can't be pressed until the
  // trimmed postal code is valid.
  return (
    <>
      {refusalOf(address.postalCode) && errors.postalCode ? (
        <Alert type="error" testID="province-postal-code-error-alert" desc={errors.postalCode} />
      ) : null}
      {!isAddressFieldsOnly &&
        FIELDS_ABOVE_ADDRESS.map((name) => (
          <View key={name} {...row(name)}>
            <ContactField name={name} defaultData={defaultData} height={height} />
          </View>
        ))}
      <View {...row('street')}>
        <Field<string> name="street">
          {(field) => (
            <SearchAddress
              {...field}
              testID="address-street-input"
              placeholder={translate('deliveryAddress.placeholders.street')}
              height={height}
              autoFillValue={defaultData.street ?? ''}
              onAddressSelected={takePlace}
            />
          )}
        </Field>
      </View>
      <View {...row('unit')}>
        <TextField
          name="unit"
          placeholder={translate('deliveryAddress.placeholders.unit')}
          inputContentType="streetAddressLine2"
          height={height}
          autoFillValue={defaultData.unit ?? ''}
        />
      </View>
      {showBuildingType && (
        <View {...row('residenceType')}>
          <Field<string> name="residenceType">
            {(field) => (
              <ResidenceField
                {...field}
                classes={boxHeight}
                autoFillCode={defaultData.residenceType}
              />
            )}
          </Field>
          <CompanyField isOffice={isOffice} height={height} autoFillValue={defaultData.company} />
        </View>
      )}
      <View {...row('city')}>
        <TextField
          name="city"
          testID="address-city-input"
          placeholder={translate('deliveryAddress.placeholders.city')}
          inputContentType="addressCity"
          height={height}
          autoFillValue={storedPlace.city ?? ''}
        />
      </View>
      <View {...row('province')}>
        <Field<string> name="province">
          {(field) => (
            <ProvinceField {...field} classes={boxHeight} autoFillCode={storedPlace.provinceCode} />
          )}
        </Field>
      </View>
      <View {...row('postalCode')}>
        <TextField
          name="postalCode"
          testID="address-postal-input"
          placeholder={translate('deliveryAddress.placeholders.postal')}
          inputContentType="postalCode"
          height={height}
          isMarkedAtOnce
          autoFillValue={storedPlace.postalCode ?? ''}
          onInputComplete={area.checkTyped}
        />
      </View>
      {!isAddressFieldsOnly && (
        <View {...row('phone')}>
          <ContactField name="phone" defaultData={defaultData} height={height} />
        </View>
      )}
      {showDeliveryInstructions && (
        <Field<string> name="deliveryInstructions">
          {(field) => (
            <TextareaInput
              {...field}
              InputTestID="deliveryInstructions"
              placeholder={translate('deliveryAddress.placeholders.deliveryInstructions')}
              currentTextLength={address.deliveryInstructions?.length}
              autoFillValue={defaultData.deliveryInstructions ?? ''}
            />
          )}
        </Field>
      )}
      {showDeliveryDay && (
        <View {...row('deliveryDay')}>
          <Field<string> name="deliveryDay" initialValue={defaultData.deliveryDay}>
            {({ input }) => (
              <DayFieldFormComponent
                input={input}
                postalCode={address.postalCode ?? ''}
                editable={isValidPostalCode(address.postalCode?.trim())}
              />
            )}
          </Field>
        </View>
      )}
      {submitFailed && enableErrorBanner && Object.keys(errors).length > 0 && (
        <FormErrorBanner classes="mt-4" />
      )}
    </>
  );
}
