/*
 * Shows one line of the customer's profile, a translated label above its value. PROFILE_FIELDS
 * gives both the order of the lines and the allowed titles, and each name in it is also the last
 * part of a translation key, so a new field needs a text as well.
 */
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';

/** In the order of their lines. */
export const PROFILE_FIELDS = [
  'fullName',
  'phone',
  'address',
  'typeOfResidence',
  'deliveryInstructions',
  'email',
] as const;

/**
 * Derived from the list, so a field added there is accepted as a title without a second edit.
 */
export type ProfileField = (typeof PROFILE_FIELDS)[number];

interface Props {
  title: ProfileField;
  description: string;
  hasActiveZoomText: boolean;
}

export function UserDataLine({ title, description, hasActiveZoomText }: Props) {
  // Label and value both use the smaller size while text zoom is active.
  const size = hasActiveZoomText ? 'text-sm' : 'text-base';
  return (
    <View style={tailwind('mt-3')}>
      <BaseText
        text={translate(`userProfileScreen.card.value.${title}`)}
        classes={`${size} text-grey-dark`}
      />
      <TitleText text={description} classes={size} />
    </View>
  );
}
