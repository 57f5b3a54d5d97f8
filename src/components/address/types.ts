import type { ContactTexts, ProfileField } from '@/state/user/profileFields';
import type { AddressModel } from '@/state/user/types';

/** What the fields hold while they are filled in. An empty field is absent. */
export interface AddressFormValues extends Partial<
  Record<Exclude<ProfileField, 'provinceCode'>, string>
> {
  /** The label of the building type, in the language of the app. */
  residenceType?: string;
  /** The province's name in the language of the app. */
  province?: string;
  /** The date that was chosen here, "2024-05-07", whatever its name says. Absent while none was. */
  deliveryDay?: string;
}

export type AddressFieldName = keyof AddressFormValues;

/** The message of each field that is wrong. */
export type AddressErrors = Partial<Record<AddressFieldName, string>>;

/** What a valid form hands over. Fields that it did not show are absent. */
export interface SubmittedAddress extends AddressFormValues {
  /** Of the stored address that was edited. */
  id?: number;
  street: string;
  city: string;
  province: string;
  provinceCode: string;
  postalCode: string;
  country: 'CA';
  /** The code of the building type: "house". */
  residenceType?: string;
}

/** What is known already: the stored address, and who lives there. */
export type AddressDefaults = AddressModel & ContactTexts & Pick<AddressFormValues, 'deliveryDay'>;

/** Which fields a form shows. */
export interface FieldChoice {
  /** Hides first name, last name and phone. */
  isAddressFieldsOnly?: boolean;
  /** With it comes the company. */
  showBuildingType?: boolean;
  showDeliveryInstructions?: boolean;
  showDeliveryDay?: boolean;
  enableErrorBanner?: boolean;
  /** Off for a billing address, which may lie where nothing is delivered. */
  isDeliveryAddress?: boolean;
}
