/*
 * Draws a bordered warning box with an icon, from a title, a description or both, and draws
 * nothing when it has neither.
 */
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { COLUMN_WIDTH } from '@/components/kit/layout/column';
import { styleOf, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';

interface Props {
  title?: ReactNode;
  description?: ReactNode;
}

/**
 * Shared by the border, the icon and the title, so that they change together.
 */
const INK = '#3A2F1B';
/**
 * For the description alone, to set it off from the title.
 */
const SOFT_INK = '#5C4A2E';

/** A word of caution for everybody, such as a warning of the weather. */
export function GeneralMessageBanner({ title, description }: Props) {
  // An empty string counts as missing here, just as it does in the two conditions below.
  if (!title && !description) return null;
  return (
    <View
      testID="general-message-banner"
      style={styleOf('flex-row gap-2 p-3 border rounded-md bg-golden-light', {
        borderColor: INK,
        maxWidth: COLUMN_WIDTH,
      })}
    >
      <TriangleAlert size={20} color={INK} />
      <View style={tailwind('flex-1')}>
        {!!title && <TitleText text={title} classes="text-sm" styles={{ color: INK }} />}
        {!!description && (
          <BaseText text={description} classes="text-sm" styles={{ color: SOFT_INK }} />
        )}
      </View>
    </View>
  );
}
