import { useContext, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Field, useForm } from 'react-final-form';
import { View, type LayoutChangeEvent, type LayoutRectangle } from 'react-native';

import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Alert } from '@/components/kit/notices/Alert';
import translate from '@/i18n';
import { DayFieldFormComponent } from './date/DateField';
import { useDefaultActivationDate } from './date/deliveryDates';
import { ProvinceField, ResidenceField } from './dropDowns';
import { FormErrorBanner } from './FormErrorBanner';
import { RESIDENCE_TYPES } from './residenceTypes';
import { shownFields } from './shownFields';
import type { PlaceParts } from './street/parsedAddress';
import { SearchAddress } from './street/SearchAddress';
import { TextareaInput } from './TextareaInput';
import { TextField } from './TextField';
import type {
  AddressDefaults,
  AddressErrors,
  AddressFieldName,
  AddressFormValues,
  FieldChoice,
} from './types';
import { useDeliveryArea } from './useDeliveryArea';

export interface AddressFieldsHandle {
  /** Scrolls the page to the topmost of these fields. */
  revealFirst: (errors: AddressErrors) => void;
}

interface Props extends FieldChoice {
  /** The values, the messages and the failed submit of the form around the fields. */
  address?: AddressFormValues;
  errors?: AddressErrors;
  submitFailed?: boolean;
  defaultData?: AddressDefaults;
  isReactivation?: boolean;
  onLayoutChange?: (name: AddressFieldName, layout: LayoutRectangle) => void;
  ref?: Ref<AddressFieldsHandle>;
}

/** The fields of an address, for whichever form holds them. */
export function AddressFields({
  address = {},
  errors = {},
  submitFailed = false,
  defaultData = {},
  isReactivation = false,
  isAddressFieldsOnly = false,
  showBuildingType = true,
  showDeliveryInstructions = true,
  showDeliveryDay = true,
  enableErrorBanner = true,
  isDeliveryAddress = true,
  onLayoutChange,
  ref,
}: Props) {
  const form = useForm<AddressFormValues>();
  const area = useDeliveryArea(isDeliveryAddress);
  const activationDate = useDefaultActivationDate(isReactivation);
  const [hasPlace, setHasPlace] = useState(false);
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  const height = hasActiveZoomText ? '16' : '12';
  const boxHeight = hasActiveZoomText ? 'min-h-16' : 'min-h-12';

  const reveal = useContext(RevealContext);
  const rows = useRef(new Map<AddressFieldName, PagePart | null>());
  useImperativeHandle(ref, () => ({
    revealFirst: (wrong) => {
      const fields = shownFields({ isAddressFieldsOnly, showBuildingType, showDeliveryDay });
      const first = fields.find((name) => wrong[name]);
      const part = first && rows.current.get(first);
      // By then the messages stand on the page, and have moved what is below them.
      if (part) requestAnimationFrame(() => reveal(part));
    },
  }));
  const row = (name: AddressFieldName) => ({
    ref: (part: PagePart | null) => void rows.current.set(name, part),
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => onLayoutChange?.(name, nativeEvent.layout),
  });

  // What the new place lacks is emptied: the old town's postal code must not go with the new street.
  const takePlace = ({ city, province, postalCode }: PlaceParts) => {
    area.checkPlace(postalCode);
    setHasPlace(true);
    form.batch(() => {
      form.change('city', city);
      form.change('province', province);
      form.change('postalCode', postalCode);
    });
  };
  const storedPlace = hasPlace ? {} : defaultData;
  const isOffice = RESIDENCE_TYPES[address.residenceType ?? ''] === 'office';

  return (
    <>
      {area.isUnsupported && errors.postalCode ? (
        <Alert type="error" testID="province-postal-code-error-alert" desc={errors.postalCode} />
      ) : null}
      {!isAddressFieldsOnly && (
        <>
          <View {...row('name')}>
            <TextField
              name="name"
              placeholder={translate('contactInformation.firstName')}
              inputContentType="givenName"
              autoFillValue={defaultData.first_name ?? ''}
            />
          </View>
          <View {...row('lastName')}>
            <TextField
              name="lastName"
              placeholder={translate('contactInformation.lastName')}
              inputContentType="familyName"
              autoFillValue={defaultData.last_name ?? ''}
            />
          </View>
        </>
      )}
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
          <TextField
            name="company"
            placeholder={translate('deliveryAddress.placeholders.company')}
            height={height}
            editable={isOffice}
            textInputClasses={isOffice ? '' : 'bg-gray-100 border-gray-300'}
            autoFillValue={defaultData.company ?? ''}
          />
        </View>
      )}
      <View {...row('city')}>
        <TextField
          name="city"
          testID="address-city-input"
          placeholder={translate('deliveryAddress.placeholders.city')}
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
          onChange={area.forgetRefusal}
          onInputComplete={area.checkTyped}
        />
      </View>
      {!isAddressFieldsOnly && (
        <View {...row('phone')}>
          <TextField
            name="phone"
            placeholder={translate('contactInformation.phone')}
            keyboardType="phone-pad"
            inputContentType="telephoneNumber"
            isPhoneField
            autoFillValue={defaultData.phone ?? ''}
          />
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
          <Field<string> name="deliveryDay" validate={required}>
            {(field) => (
              <DayFieldFormComponent
                {...field}
                initialValues={activationDate}
                editable={hasPlace || Boolean(defaultData.postalCode)}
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

const required = (value?: string) =>
  value?.trim() ? undefined : translate('errors.inputValidation.genericFieldError');
