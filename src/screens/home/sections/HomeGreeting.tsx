/*
 * Greets the customer by name and shows her store credit below. The credit can arrive after the
 * first render, so the component remembers whether it had to wait.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { StoreCredit } from '@/components/payment/StoreCredit';
import { useAppSelector } from '@/hooks/store';
import { useStoreCredit } from '@/hooks/user';
import translate from '@/i18n';

const TITLE = { fontSize: 23, lineHeight: 32 };

export function HomeGreeting() {
  const firstName = useAppSelector((state) => state.userReducer.user?.first_name);
  const { creditStatus, userHasStoreCredit } = useStoreCredit();
  // Only the first render sets this. If the credit was unknown then and turns out to be none, a
  // blank line remains; if it was known to be none from the start, there is no line.
  const [wasAwaited] = useState(creditStatus !== 'known');
  // An empty first name gets the fallback too, which ?? would let through.
  const name = firstName || translate('userProfileScreen.card.value.notAvailable');
  // With credit a comma follows, as the line below continues the sentence.
  const greeting = translate('homeScreen.greeting', { name });
  return (
    <View>
      <TitleText
        role="heading"
        text={userHasStoreCredit ? `${greeting},` : greeting}
        styles={TITLE}
      />
      <StoreCredit classes="items-start my-0">
        {(amount) =>
          // Without credit its line stays empty: the weeks below must not move up under a finger.
          (userHasStoreCredit || wasAwaited) && (
            <BaseText
              text={
                userHasStoreCredit ? translate('homeScreen.creditAmount', { amount }) : '\u00A0'
              }
              classes="text-sm text-grey-dark"
            />
          )
        }
      </StoreCredit>
    </View>
  );
}
