/*
 * Wraps an icon button in a `Tooltip` and holds whether it is open. A press opens it; closing
 * comes back from the tooltip through `onClose`.
 */
import Info from 'lucide-react-native/icons/info';
import { memo, useState, type ReactNode } from 'react';

import translate from '@/i18n';
import { NO_SLOP } from '../buttons/noSlop';
import { PressableButton } from '../buttons/PressableButton';
import { getColor } from '../style';
import { Tooltip } from './Tooltip';

interface Props {
  title?: string;
  description?: ReactNode;
  /** The width of the tooltip. */
  classes?: string;
}

/** The small "i" beside fees and totals. */
export const InfoTooltip = memo(function InfoTooltip({
  title = '',
  description,
  classes = 'w-64',
}: Props) {
  // The tooltip is controlled: it closes only because `onClose` sets this back.
  const [isVisible, setIsVisible] = useState(false);
  // The button wraps a 12-point icon in 16 of padding on each side, 12 + 32 = 44. Its negative
  // margins take back 28 in each direction, so the line around it hardly grows.
  return (
    <Tooltip
      isVisible={isVisible}
      placement="top"
      title={title}
      description={description}
      tooltipContainerClasses={`px-4 ${classes}`}
      onClose={() => setIsVisible(false)}
    >
      <PressableButton
        // 44 points to press, in the room of the icon alone.
        classes="p-4 -mr-4 -mb-4 -ml-3 -mt-3"
        hitSlop={NO_SLOP}
        accessibilityLabel={translate('accessibility.moreInformation')}
        onPress={() => setIsVisible(true)}
      >
        <Info size={12} color={getColor('teal')} />
      </PressableButton>
    </Tooltip>
  );
});

/** @public */
export default InfoTooltip;
