/*
 * Draws one suggestion as a row to press, with the part that matches what was typed in bold. Once
 * the row is chosen, a spinner takes the place of the pin.
 */
import MapPin from 'lucide-react-native/icons/map-pin';
import { ActivityIndicator, Text, View } from 'react-native';

import { Pressable } from '@/components/kit/buttons/Pressable';
import { FACES, getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import type { PlaceSuggestion } from '@/services/places';

interface Props {
  suggestion: PlaceSuggestion;
  /** It was chosen, and its details are on their way. */
  isBusy: boolean;
  onPress: () => void;
}

export function SearchAddressRow({ suggestion, isBusy, onPress }: Props) {
  const { mainText, secondaryText, matches } = suggestion;
  // Only the first match is made bold. For "Main Street" with offset 0 and length 4, the three
  // slices are "", "Main" and " Street". Without a match both numbers are 0, so the first two
  // slices are empty and the whole text stays plain.
  const { offset, length } = matches[0] ?? { offset: 0, length: 0 };
  const firstLine = (
    <>
      {mainText.slice(0, offset)}
      <Text style={BOLD}>{mainText.slice(offset, offset + length)}</Text>
      {mainText.slice(offset + length)}
    </>
  );
  return (
    <Pressable
      role="button"
      aria-busy={isBusy}
      onPress={onPress}
      style={({ pressed }) =>
        tailwind(`flex-row items-center min-h-12 px-3 py-2 ${pressed ? 'bg-teal-lightest' : ''}`)
      }
    >
      {isBusy ? (
        <ActivityIndicator aria-hidden color={getColor('teal')} />
      ) : (
        <MapPin size={20} color={getColor('teal')} />
      )}
      <View style={tailwind('flex-1 ml-3')}>
        <BaseText text={firstLine} classes="text-sm" />
        {secondaryText !== '' && <BaseText text={secondaryText} classes="text-grey-dark" />}
      </View>
    </Pressable>
  );
}

const BOLD = { fontFamily: FACES.bold };
