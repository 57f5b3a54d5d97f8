import { useState, type ReactNode } from 'react';

import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { PressableButton } from '@/components/kit/buttons/PressableButton';
import { Tooltip } from '@/components/kit/overlays/Tooltip';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';

interface Props {
  /** The label of the row, for screen readers. */
  about: string;
  title?: string;
  /** A sentence, or a function that draws more and gets the way to close the tooltip. */
  description: string | ((close: () => void) => ReactNode);
  classes?: string;
  testID?: string;
}

/** The `tooltipRender` of a row that is explained when its icon is pressed. */
export const rowTooltip = (props: Props) => (icon: ReactNode) => (
  <RowTooltip {...props} icon={icon} />
);

function RowTooltip({
  icon,
  about,
  title,
  description,
  classes = 'w-64',
  testID,
}: Props & { icon: ReactNode }) {
  const [isVisible, setIsVisible] = useState(false);
  const close = () => setIsVisible(false);
  return (
    <Tooltip
      isVisible={isVisible}
      placement="top"
      disableShadow={false}
      title={title}
      description={
        typeof description === 'string' ? (
          <BaseText text={description} classes="text-white" />
        ) : (
          description(close)
        )
      }
      tooltipContainerClasses={`px-4 py-3 ${classes}`}
      onClose={close}
    >
      <PressableButton
        testID={testID}
        // As high as a row and its margins: any higher would cover the icon of the next one.
        classes="py-1.5 -my-1.5 pl-2 pr-5 -mr-3"
        hitSlop={NO_SLOP}
        accessibilityLabel={`${translate('accessibility.moreInformation')}: ${about}`}
        onPress={() => setIsVisible(true)}
      >
        {icon}
      </PressableButton>
    </Tooltip>
  );
}
