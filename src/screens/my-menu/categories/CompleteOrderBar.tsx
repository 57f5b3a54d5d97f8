import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { FloatingButton } from '@/components/kit/buttons/FloatingButton';
import translate from '@/i18n';

/** Ends a walk through the store. */
export const CompleteOrderBar = ({ onPress }: { onPress: () => void }) => (
  <FloatingButton classes="pb-4">
    <ButtonWithLogAnalyticsOnPress
      testID="complete-order-button"
      isFullLength
      hasDebounce
      onPress={onPress}
    >
      {translate('weeklySummary.done')}
    </ButtonWithLogAnalyticsOnPress>
  </FloatingButton>
);
