import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import { StripeCard, type StripeCardProps } from '@/components/payment/StripeCard';

interface Props extends Omit<StripeCardProps, 'onPaymentSuccess' | 'onClose'> {
  /** Called once, when the card that was typed here is on file. */
  handleSubmit: () => void;
  /** Cancel calls `onCancelPress` while the host is editing, and otherwise goes back. */
  isEditing?: boolean;
  onCancelPress?: () => void;
  headingVisible?: boolean;
}

/** The card form under its heading. */
export function CheckoutPaymentForm({
  handleSubmit,
  isEditing = false,
  onCancelPress,
  headingVisible = true,
  showCancelButton = true,
  classes = '',
  ...form
}: Props) {
  const navigation = useNavigation();
  return (
    <View style={tailwind(classes)}>
      {headingVisible && (
        <TitleText
          role="heading"
          text={translate('checkoutScreen.cards.title_3')}
          classes="text-lg"
        />
      )}
      <StripeCard
        {...form}
        showCancelButton={showCancelButton}
        onPaymentSuccess={handleSubmit}
        onClose={() => (isEditing ? onCancelPress?.() : navigation.goBack())}
      />
    </View>
  );
}
