import translate from '@/i18n';

/** In the order of the drop-down. */
const RESIDENCES = [
  ['office', translate('residenceType.office')],
  ['house', translate('residenceType.house')],
  ['apartment-with-doorman', translate('residenceType.apartmentWithDoorman')],
  ['apartment-without-doorman', translate('residenceType.apartmentWithoutDoorman')],
  ['duplex-triplex', translate('residenceType.duplex-triplex')],
  ['other', translate('residenceType.other')],
] as const;

/** Label in the language of the app → code. */
export const RESIDENCE_TYPES: Readonly<Record<string, string>> = Object.fromEntries(
  RESIDENCES.map(([code, label]) => [label, code]),
);

/** Code → label in the language of the app. */
export const RESIDENCE_NAMES: Readonly<Record<string, string>> = Object.fromEntries(RESIDENCES);
