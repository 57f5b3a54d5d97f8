/*
 * Draws a pressable box with a title, the date text handed in and a calendar icon. It keeps no
 * state: the caller words the date and opens the calendar in onPress.
 */
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { View } from 'react-native';

import { Pressable } from '@/components/kit/buttons/Pressable';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';

interface Props {
  titleText: string;
  defaultText: string;
  editable?: boolean;
  touched?: boolean;
  error?: string;
  onPress: () => void;
}

/** The box that shows the chosen date. */
export function SelectedSubscriptionDate({
  titleText,
  defaultText,
  editable = true,
  touched,
  error,
  onPress,
}: Props) {
  // Both are needed, because DateField passes its error text at all times and lets touched say
  // whether it applies.
  const isWrong = Boolean(touched && error);
  // Used only while nothing is wrong; the red border wins, whether or not the box can be pressed.
  const border = editable ? 'border-grey-dark' : 'border-gray-300';
  return (
    <Pressable
      testID="selected-subscription-date"
      role="button"
      disabled={!editable}
      accessibilityHint={isWrong ? error : undefined}
      onPress={onPress}
      style={tailwind(
        `flex-row items-center min-h-12 mt-2 px-2 py-1 bg-white border rounded-sm ${isWrong ? 'border-red' : border}`,
      )}
    >
      <View style={tailwind('flex-1')}>
        <BaseText text={titleText} classes={isWrong ? 'text-red' : 'text-grey-dark'} />
        <BaseText text={defaultText} classes={`text-sm font-bold ${editable ? '' : 'text-grey'}`} />
      </View>
      <CalendarDays size={20} color={getColor(editable ? 'teal' : 'grey-medium')} />
    </Pressable>
  );
}
