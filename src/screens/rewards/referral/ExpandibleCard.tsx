/*
 * Shows a heading that opens and closes the content under it, with a chevron that turns to match.
 * The open state belongs to the card alone: the parent can't read it or change it later. It starts
 * over whenever the card is mounted again.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';

import { TouchableDebounce } from '@/components/kit/buttons/TouchableDebounce';
import { Card } from '@/components/kit/layout/Card';
import { getColor, tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';

interface Props {
  headerText: string;
  expandedContent: ReactNode;
  /**
   * Read only at mounting; a later change neither opens nor closes the card.
   */
  expandedByDefault?: boolean;
}

/** A card that folds up under its heading. */
export function ExpandibleCard({ headerText, expandedContent, expandedByDefault = false }: Props) {
  const [isExpanded, setIsExpanded] = useState(expandedByDefault);
  const Chevron = isExpanded ? ChevronUp : ChevronDown;
  // Folded content is not rendered at all, so what is in it mounts on opening and loses its local
  // state on closing.
  return (
    <Card>
      <TouchableDebounce
        aria-expanded={isExpanded}
        onPress={() => setIsExpanded(!isExpanded)}
        classes="flex-row items-center gap-3 py-4"
      >
        <TitleText text={headerText} classes="flex-1 text-lg text-teal-dark" />
        <Chevron size={22} color={getColor('teal-dark')} />
      </TouchableDebounce>
      {isExpanded && <View style={tailwind('pb-4')}>{expandedContent}</View>}
    </Card>
  );
}
