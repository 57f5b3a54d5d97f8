/*
 * Draws the single button that a delivery row offers, with its text and colors taken from the
 * row's `StatusAction`. While the row is busy the button is disabled and an overlay lies over it,
 * so a further press doesn't start the action again.
 */
import { View } from 'react-native';

import { PressableDebounce } from '@/components/kit/buttons/PressableDebounce';
import { BusyOverlay } from '@/components/kit/overlays/BusyOverlay';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import type { StatusAction } from './deliveryStatusActions';

interface Props {
  offer: StatusAction;
  /** As people read it: it tells the pills of the rows apart for a screen reader. */
  day: string;
  isBusy: boolean;
  onPress: () => void;
  /**
   * For the outer view alone; the look of the pill itself comes from `offer`.
   */
  classes: string;
}

export function StatusPill({ offer, day, isBusy, onPress, classes }: Props) {
  // Serves twice: as the visible title and, followed by the day, as the label for a screen reader.
  const text = translate(offer.text);
  return (
    <View style={tailwind(classes)}>
      <PressableDebounce
        aria-label={`${text}, ${day}`}
        disabled={isBusy}
        onPress={onPress}
        style={tailwind(
          `min-h-11 justify-center px-2 py-1 border rounded-full ${offer.pillClasses}`,
        )}
      >
        <TitleText text={text} classes={`text-xs leading-4 text-center ${offer.textClasses}`} />
      </PressableDebounce>
      {isBusy && <BusyOverlay classes="rounded-full" indicatorSize="small" />}
    </View>
  );
}
