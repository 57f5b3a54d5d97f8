import { SafeAreaView } from 'react-native-safe-area-context';

import { Alert } from '@/components/kit/notices/Alert';
import { SHADOWS, tailwind } from '@/components/kit/style';
import translate from '@/i18n';

/** Stands in the place of the checkout button: it is seen however far the page is scrolled. */
export const OutOfDateAlert = ({ onRetry }: { onRetry: () => void }) => (
  <SafeAreaView
    edges={['bottom']}
    style={[tailwind('absolute left-0 right-0 bottom-0 bg-white px-4 py-2'), SHADOWS.bottomBar]}
  >
    <Alert
      type="error"
      testID="cart__out-of-date"
      alertStyleClasses="rounded-md"
      title={translate('cartChange.outOfDate')}
      desc={translate('failure.tryAgain')}
      textClasses="underline"
      onPress={onRetry}
    />
  </SafeAreaView>
);
