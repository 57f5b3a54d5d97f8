import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { useAppStore } from '@/hooks/store';
import translate from '@/i18n';
import { keepPricesCurrent } from '@/state/upsell/keepPricesCurrent';

/** Warns that the amounts may be for another coupon or province, with a button to load them again. */
export function StalePrices() {
  const store = useAppStore();
  return (
    <Alert
      type={TYPES.WARN}
      title={translate('failure.pricesTitle')}
      desc={translate('failure.tryAgain')}
      textClasses="font-bold text-teal underline"
      onPress={() => keepPricesCurrent(store)}
    />
  );
}
