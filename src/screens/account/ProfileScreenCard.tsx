/*
 * Draws a card whose whole surface is one button: an icon and title in a row, an optional
 * description below, then a badge and an arrow at the right. The text column takes the free width,
 * so the badge and arrow keep their place however long the title is.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { PressableButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/PressableButton';
import { Card } from '@/components/kit/layout/Card';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';

/**
 * Everything is optional: a part that isn't passed is left out, and a missing title becomes an
 * empty one.
 */
interface Props {
  icon?: ReactNode;
  title?: string;
  description?: string;
  /** Shown before the arrow. */
  badge?: ReactNode;
  testID?: string;
  classes?: string;
  onPress?: () => void;
}

/** The props of a card's icon. */
export const CARD_ICON = { size: 22, color: getColor('teal') };

/** A card that leads to another page of the account. */
export function ProfileScreenCard({
  icon,
  title = '',
  description,
  badge,
  testID = '',
  classes = '',
  onPress,
}: Props) {
  // The card gives up its side padding and the button has its own, so that a press near the left
  // or right edge still counts. The icon is hidden from screen readers, because the title already
  // says where the card leads.
  return (
    <Card classesContainer={classes} classes="px-0">
      <PressableButtonWithLogAnalyticsOnPress
        testID={testID}
        onPress={onPress}
        hitSlop={NO_SLOP}
        classes="flex-row items-center gap-2 p-4"
      >
        <View style={tailwind('flex-1')}>
          <View style={tailwind('flex-row items-center gap-3')}>
            {icon && <View aria-hidden>{icon}</View>}
            <TitleText text={title} classes="text-base flex-1" />
          </View>
          {description && (
            <BaseText text={description} numberOfLines={3} classes="text-sm text-grey-dark mt-1" />
          )}
        </View>
        {badge}
        <ChevronRight size={20} color={getColor('grey-dark')} />
      </PressableButtonWithLogAnalyticsOnPress>
    </Card>
  );
}
