import { useNavigation, type NavigationProp } from '@react-navigation/native';

import { Alert, TYPES } from '@/components/kit/notices/Alert';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { usePendingProfileUpdate } from './usePendingProfileUpdate';

interface Props {
  /** On a page inside a tab that has no form for the card: leads to one, and back. */
  leadsToCard?: boolean;
  classes?: string;
}

/** Stands beside the stored address while a newer one waits for the card, and above a form that begins with it. */
export function ChangeNeedsCard({ leadsToCard = false, classes }: Props) {
  const tabs = useNavigation().getParent<NavigationProp<RootParams> | undefined>();
  if (!usePendingProfileUpdate()) return null;
  const text = translate('paymentForm.changeNeedsCard');
  return (
    <Alert
      type={TYPES.INFO}
      desc={text}
      numberOfLines={0}
      alertStyleClasses={classes}
      {...(leadsToCard && {
        title: text,
        desc: translate('pageNames.reactivationPayment'),
        textClasses: 'font-bold text-teal-dark underline',
        // The form opens over the tabs: left open in Account, it would outlast the change.
        onPress: () => tabs?.navigate('UserPayment', { isAddressValidation: true }),
      })}
    />
  );
}
