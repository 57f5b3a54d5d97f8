import type { ApiFacility } from '../../user/types';

export const FACILITY_CODE = { CLOUD: 'CS', DISTRIBUTION_CENTRE: 'DC' } as const;

/** The facility of the selected week. */
export interface FacilityModel extends ApiFacility {
  facilityPrimaryType: string;
  isCloudStore: boolean;
}

/** The facility that a record names among its other fields. */
export const facilityOf = ({
  facility_id,
  facility_label,
  facility_type,
}: ApiFacility): ApiFacility => ({ facility_id, facility_label, facility_type });

export function toFacilityModel(
  facility: ApiFacility & { facilityTypes?: readonly { code: string }[] } = {},
): FacilityModel {
  const primaryType = facility.facilityTypes?.[0]?.code ?? FACILITY_CODE.DISTRIBUTION_CENTRE;
  return {
    ...facilityOf(facility),
    facilityPrimaryType: primaryType,
    isCloudStore: primaryType === FACILITY_CODE.CLOUD,
  };
}
