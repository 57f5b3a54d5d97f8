import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import { Alert } from '@/components/kit/notices/Alert';
import { tailwind } from '@/components/kit/style';
import translate, { translateCode } from '@/i18n';

interface Props {
  /** A code without texts of its own gets the general ones. */
  code?: string;
  /** Off for what appears while the person types, or where they look already. */
  scrollsIntoView?: boolean;
}

/** Says why a card was not taken. */
export function PaymentError({ code = 'genericPayment', scrollsIntoView = true }: Props) {
  const box = useRef<PagePart>(null);
  const reveal = useContext(RevealContext);
  const show = useEffectEvent(() => {
    if (scrollsIntoView && box.current) reveal(box.current);
  });
  useEffect(() => show(), []);
  const title = translateCode('errors', `${code}.title`, translate('errors.genericPayment.title'));
  const description = translateCode(
    'errors',
    `${code}.description`,
    translate('errors.genericPayment.description'),
  );

  return (
    <View ref={box} style={tailwind('mt-2 mb-1')}>
      <Alert
        type="error"
        testID="payment-error"
        numberOfLines={0}
        title={title}
        // Some descriptions begin by repeating their title.
        desc={description.startsWith(title) ? description.slice(title.length).trim() : description}
      />
    </View>
  );
}
