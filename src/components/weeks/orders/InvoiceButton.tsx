import { OpenWebViewTextButton } from '@/components/content/links/OpenWebViewButton';
import translate from '@/i18n';

interface Props {
  /** What tells the order from others: its number or its date. */
  order: string;
  /** An order that has no invoice yet has no link. */
  invoiceURL?: string | null;
  classes?: string;
  textClasses?: string;
}

export const InvoiceButton = ({ order, invoiceURL, classes, textClasses }: Props) =>
  invoiceURL ? (
    <OpenWebViewTextButton
      authenticate
      URL={invoiceURL}
      pageTitle={translate('deliveryScreen.invoiceScreenTitle')}
      text={translate('deliveryScreen.arrivingDeliveryCard.invoice')}
      accessibilityLabel={`${translate('deliveryScreen.arrivingDeliveryCard.invoice')} ${order}`}
      classes={classes}
      textClasses={textClasses}
    />
  ) : null;
