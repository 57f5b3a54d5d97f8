import type { ReactNode } from 'react';

import { PressableButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/PressableButton';
import { News } from '@/components/kit/notices/News';
import { Busy } from '@/components/kit/placeholders/Busy';
import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useStoreCredit } from '@/hooks/user';
import translate from '@/i18n';

interface Props {
  /** What is said of the credit, such as "$12.50", once it is known. */
  children: (amount: string) => ReactNode;
  /** Classes of what stands there until the credit is known. */
  classes?: string;
}

/** Keeps the place of the customer's credit, and says when it could not be read. */
export function StoreCredit({ children, classes = 'items-center' }: Props) {
  const { creditStatus, formattedStoreCredit, getStoreCredit } = useStoreCredit();
  if (creditStatus === 'known') return children(formattedStoreCredit);
  if (creditStatus === 'loading') {
    return (
      <Busy style={tailwind(`my-1 ${classes}`)}>
        <TextItemSkeleton width={64} />
      </Busy>
    );
  }
  const [failure, tryAgain] = [
    translate('walletScreen.creditsFailure'),
    translate('failure.tryAgain'),
  ];
  return (
    <News says={failure} style={tailwind(classes)}>
      <BaseText text={failure} classes="text-sm text-center" />
      <PressableButtonWithLogAnalyticsOnPress
        testID="store-credit-try-again"
        // Other parts of the page may have failed with it, and have a button of that name too.
        accessibilityLabel={`${failure}. ${tryAgain}`}
        classes="min-h-11 justify-center"
        onPress={getStoreCredit}
      >
        <TitleText text={tryAgain} classes="text-sm text-teal underline" />
      </PressableButtonWithLogAnalyticsOnPress>
    </News>
  );
}
