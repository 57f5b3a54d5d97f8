import type { ComponentType } from 'react';

import { logAnalytics } from '@/services/analytics/logAnalytics';
import { eventActions, eventCategories } from '@/services/analytics/vocabulary';

interface PressProps {
  onPress?: () => void;
  /** Also the label under which presses are reported; without it none is. */
  testID?: string;
}

/** The same control, whose presses are also reported to analytics, after its own work is done. */
export function WithLogAnalyticsOnPress<Own extends object>(
  Control: ComponentType<Own & { onPress: () => void }>,
) {
  return function LoggedControl(props: Own & PressProps) {
    const { onPress, testID } = props;
    const press = () => {
      onPress?.();
      if (testID) void logAnalytics(eventCategories.PRESSABLE, eventActions.BUTTON_PRESS, testID);
    };
    return <Control {...props} onPress={press} />;
  };
}
