import { OpenWebViewTextButton } from '@/components/content/links/OpenWebViewButton';
import translate from '@/i18n';

interface Props {
  /** An order that has no invoice yet has no link. */
  invoiceURL?: string | null;
  classes?: string;
  textClasses?: string;
}

export const InvoiceButton = ({ invoiceURL, classes, textClasses }: Props) =>
  invoiceURL ? (
    <OpenWebViewTextButton
      authenticate
      URL={invoiceURL}
      pageTitle={translate('deliveryScreen.invoiceScreenTitle')}
      text={translate('deliveryScreen.arrivingDeliveryCard.invoice')}
      classes={classes}
      textClasses={textClasses}
    />
  ) : null;
