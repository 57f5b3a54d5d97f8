import { useContext, type ReactNode } from 'react';
import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Card } from '@/components/kit/layout/Card';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { CreditCardStatusProfilePage } from '@/components/payment/CreditCardStatusProfilePage';

interface Props {
  title?: string;
  headingButtonText?: string;
  headingButtonVisible?: boolean;
  onHeadingButtonPress?: () => void;
  showCCExpiry?: boolean;
  containerClasses?: string;
  children?: ReactNode;
}

/** The white box around the card on file or its form. */
export function PaymentCard({
  title = '',
  headingButtonText = '',
  headingButtonVisible = true,
  onHeadingButtonPress,
  showCCExpiry = false,
  containerClasses = '',
  children,
}: Props) {
  // Beside the button, large letters leave no room for the longest word of the French title.
  const titleSize = useContext(DeviceInfoContext).hasActiveZoomText ? 'text-base' : 'text-lg';
  return (
    <Card classes="py-4" classesContainer={containerClasses}>
      {showCCExpiry && <CreditCardStatusProfilePage />}
      {/* As high as its button, which comes and goes. */}
      <View style={tailwind('flex-row items-center justify-between gap-3 min-h-9 mb-2')}>
        <TitleText role="heading" text={title} classes={`flex-1 ${titleSize}`} />
        {headingButtonVisible && (
          <ButtonWithLogAnalyticsOnPress
            testID="payment-card-button"
            accessibilityLabel={`${headingButtonText}: ${title}`}
            variant="SECONDARY"
            isSmall
            onPress={() => onHeadingButtonPress?.()}
          >
            {headingButtonText}
          </ButtonWithLogAnalyticsOnPress>
        )}
      </View>
      {children}
    </Card>
  );
}
