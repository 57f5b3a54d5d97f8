/*
 * Fills the place of a list of orders that has nothing in it, in one of two ways. By default it
 * shows a drawing, two texts and a button that goes to the main screen. With the flag set it shows
 * an invitation instead, built from content that hooks provide, whose button opens the upsell
 * modal. The invitation holds itself back behind a skeleton as long as the store cannot tell
 * whether the user has a plan.
 */
import { View } from 'react-native';
import { AwaitedRecord } from '@/components/content/AwaitedRecord';
import { useContentfulRichText } from '@/components/content/richText';
import { useContentfulPDPATCModalData } from '@/components/content/useContentfulPDPATCModalData';
import { Button } from '@/components/kit/buttons/Button';
import { EmptyBag } from '@/components/kit/drawings/EmptyBag';
import { COLUMN } from '@/components/kit/layout/column';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useSelectUpsellScreen } from '@/hooks/plan/upsell';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { goToMain } from '@/navigation/goToMain';
import { isPlanUnknown } from '@/state/user/isPlanUnknown';

interface Props {
  /** For somebody without a plan: the invitation to take one. */
  shouldShowContentFragment?: boolean;
}

export const EmptyDeliveriesList = ({ shouldShowContentFragment = false }: Props) => (
  <View
    testID="empty-deliveries"
    style={[COLUMN, tailwind('flex-grow items-center justify-center gap-4 px-6 py-8')]}
  >
    {shouldShowContentFragment ? <Invitation /> : <NoOrders />}
  </View>
);

function Invitation() {
  const { content, primaryLink } = useContentfulPDPATCModalData();
  // Text and button do not depend on each other: without text the drawing of the bag takes its
  // place, and without a primaryLink only the button is left out. Of the link just its text is
  // used, as a press goes to pushUpsellModal.
  const text = useContentfulRichText(content, 'UPSELL_CONTENT');
  const { pushUpsellModal } = useSelectUpsellScreen();
  // The selector stands inside the condition but still runs on every render, because nothing
  // returns before it. An early return above it would break the order of the hooks.
  if (useAppSelector(isPlanUnknown)) return <AwaitedRecord skeleton={<AwaitedOrders />} />;
  return (
    <>
      {text ? <View style={tailwind('w-full')}>{text}</View> : <EmptyBag width={180} />}
      {primaryLink && (
        <Button testID="empty-deliveries-link" isFullLength onPress={() => pushUpsellModal()}>
          {primaryLink.text}
        </Button>
      )}
    </>
  );
}

const AwaitedOrders = () => (
  <Busy style={tailwind('w-full gap-3')}>
    <BoxSkeleton height={260} />
    <BoxSkeleton height={260} />
  </Busy>
);

const NoOrders = () => (
  <>
    <EmptyBag width={180} />
    <TitleText text={translate('deliveryScreen.noOrders')} classes="text-xl text-center" />
    <BaseText
      text={translate('deliveryScreen.placeOrder')}
      numberOfLines={3}
      classes="w-60 text-sm text-center"
    />
    <Button testID="empty-deliveries-shop" onPress={() => goToMain()}>
      {translate('buttons.shopNow')}
    </Button>
  </>
);
