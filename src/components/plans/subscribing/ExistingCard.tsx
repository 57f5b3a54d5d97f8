/*
 * Shows the masked number of a card, or a red text if there is none, with an optional heading and
 * edit link above. It reads nothing from the store, so the caller supplies the number and handles
 * loading and failure.
 */
import { useContext, type ReactNode } from 'react';
import { View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { PressableText } from '@/components/kit/text/PressableText';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';

interface Props {
  /** Masked by the caller: "**** **** **** 4242". Empty when there is no card. */
  cardNumber?: string;
  /** With `onEditPress`, it shows a heading and a link above the card. */
  isEditable?: boolean;
  /**
   * The link stays when `children` replace the card, so another card can be entered even after a
   * failure.
   */
  onEditPress?: () => void;
  /**
   * For the label and the number, not for the heading.
   */
  textClasses?: string;
  classes?: string;
  /** Shown while the card is unknown. */
  children?: ReactNode;
}

/** The card on file. */
export function ExistingCard({
  cardNumber = '',
  isEditable = false,
  onEditPress,
  textClasses = 'text-base',
  classes = '',
  children,
}: Props) {
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  // False counts as no children. A caller can therefore pass `hasFailed && <LoadFailure />`: false
  // shows the number, an element takes the place of both lines.
  return (
    <View style={tailwind(classes)}>
      {isEditable && onEditPress && (
        <View style={tailwind('flex-row items-center justify-between gap-4')}>
          <TitleText
            role="heading"
            text={translate('paymentForm.paymentTitle')}
            classes={`text-lg flex-shrink ${hasActiveZoomText ? 'py-2' : ''}`}
          />
          <PressableText
            text={translate('paymentForm.edit')}
            accessibilityLabel={`${translate('paymentForm.edit')}: ${translate('paymentForm.paymentTitle')}`}
            onPress={onEditPress}
            classes="min-h-11 justify-center"
            textClasses="text-base text-teal underline"
          />
        </View>
      )}
      {children || (
        <>
          <TitleText text={translate('paymentForm.currentCreditCard')} classes={textClasses} />
          <BaseText
            text={cardNumber || translate('paymentForm.missing')}
            classes={`${textClasses} ${cardNumber ? '' : 'text-red-500'}`}
          />
        </>
      )}
    </View>
  );
}
