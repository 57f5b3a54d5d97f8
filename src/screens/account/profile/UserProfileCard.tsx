/*
 * Draws a titled card with one line for each profile field it is given and, if editing is allowed,
 * a button beside the title. The keys of `data` decide which lines appear and PROFILE_FIELDS
 * decides their order, so a caller may pass the fields in any order. A key whose value is
 * undefined or empty still gets its line; to leave a line out, the caller must leave out the key.
 */
import { useContext } from 'react';
import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Card } from '@/components/kit/layout/Card';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import { PROFILE_FIELDS, UserDataLine, type ProfileField } from './UserDataLine';

interface Props {
  title?: string;
  /** Shows a line for each field. Fields without a text read "Not available". */
  data?: Partial<Record<ProfileField, string>>;
  /**
   * Also begins the accessibility label, as in "Edit: Delivery Address", which tells the buttons
   * of several cards apart.
   */
  buttonText?: string;
  isEditable?: boolean;
  /**
   * The button depends on isEditable alone; without this handler a press calls nothing.
   */
  onButtonPress?: () => void;
  cardClasses?: string;
}

export function UserProfileCard({
  title = '',
  data = {},
  buttonText = translate('buttons.edit'),
  isEditable = true,
  onButtonPress,
  cardClasses = '',
}: Props) {
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  return (
    <Card classesContainer={cardClasses} classes="py-4">
      <View style={tailwind('flex-row items-center justify-between gap-3')}>
        <TitleText role="heading" text={title} classes="text-lg text-teal flex-1" />
        {isEditable && (
          <ButtonWithLogAnalyticsOnPress
            testID="edit-button"
            accessibilityLabel={`${buttonText}: ${title}`}
            variant="SECONDARY"
            isSmall
            numberOfLines={1}
            onPress={() => onButtonPress?.()}
          >
            {buttonText}
          </ButtonWithLogAnalyticsOnPress>
        )}
      </View>
      {PROFILE_FIELDS.filter((field) => field in data).map((field) => (
        <UserDataLine
          key={field}
          title={field}
          description={data[field] || translate('userProfileScreen.card.value.notAvailable')}
          hasActiveZoomText={hasActiveZoomText}
        />
      ))}
    </Card>
  );
}
