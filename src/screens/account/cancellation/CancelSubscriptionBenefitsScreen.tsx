/*
 * Tells a customer who is about to cancel what the subscription brings, and offers the way on to
 * the reasons. The page's sections come from the CMS, and store credit gets a card of its own with
 * a button to stay. Staying leads home with a toast; going on opens the next step, and nothing is
 * cancelled here.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { View } from 'react-native';

import { useContentfulDynamicPageByCode } from '@/components/content/pages';
import { useIsContentAwaited } from '@/components/content/useIsContentAwaited';
import { MainPage } from '@/components/frames/MainPage';
import { Button } from '@/components/kit/buttons/Button';
import { Card } from '@/components/kit/layout/Card';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { StoreCredit } from '@/components/payment/StoreCredit';
import { useAccountNavigation } from '@/hooks/navigation';
import { useStoreCredit } from '@/hooks/user';
import translate from '@/i18n';
import { CMS_CONTENT_TYPES } from '@/state/cms/contentTypes';
import { useClosedByCancellation } from './useClosedByCancellation';
import { useLeaveForHome } from './useLeaveForHome';

/** Shows what the customer would lose. */
export function CancelSubscriptionBenefitsScreen() {
  const openInAccount = useAccountNavigation();
  const leaveForHome = useLeaveForHome();
  // SubscriptionCancelled gives the same route name to closing(). If the route is renamed, both
  // places must follow.
  useClosedByCancellation('CancelSubscriptionBenefits');
  const { userHasStoreCredit } = useStoreCredit();
  // The sections and the question whether they are still awaited must be about the same content
  // type, or the skeleton would wait for other content than the page shows.
  const sections = useContentfulDynamicPageByCode(CMS_CONTENT_TYPES.CANCEL_BENEFITS_PAGE);
  const areAwaited = useIsContentAwaited(CMS_CONTENT_TYPES.CANCEL_BENEFITS_PAGE);

  // Sends no request, because nothing has been cancelled at this step. The toast travels with the
  // parameters for the home screen, as this page is no longer there to show it.
  const keepBenefits = () => {
    const text = translate('cancelSubscriptionBenefitsScreen.toast');
    leaveForHome({ homeScreenProps: { toast: { show: true, text, type: 'success' } } });
  };

  // StoreCredit hands the credit to its child function, which returns false for a customer without
  // any, so the card and its button to stay are left out. Below it there is either the skeleton or
  // the sections, never both. The button to go on stands outside that choice, so it can be pressed
  // while the content is still loading.
  return (
    <MainPage
      testID="cancel-subscription-benefits-screen"
      headingText={translate('cancelSubscriptionBenefitsScreen.benefits.header')}
    >
      <BaseText
        text={translate('cancelSubscriptionBenefitsScreen.benefits.description')}
        classes="text-sm text-grey-dark text-center my-2"
      />
      <StoreCredit>
        {(credit) =>
          userHasStoreCredit && (
            <Card classesContainer="mb-4" classes="items-center py-5">
              <CircleCheck size={36} color={getColor('green')} />
              <TitleText
                role="heading"
                text={translate('cancelSubscriptionBenefitsScreen.credits.header', { credit })}
                classes="text-lg text-center mt-2"
              />
              <BaseText
                text={translate('cancelSubscriptionBenefitsScreen.credits.description')}
                classes="text-sm text-center mt-1 mb-4"
              />
              <Button
                testID="keep-benefits"
                variant="SECONDARY"
                isFullLength
                onPress={keepBenefits}
              >
                {translate('cancelSubscriptionBenefitsScreen.credits.cta')}
              </Button>
            </Card>
          )
        }
      </StoreCredit>
      {/* Otherwise the button below would move while somebody presses it. */}
      {areAwaited ? <BoxSkeleton height={600} classes="mt-4" /> : sections}
      <View style={tailwind('mt-4')}>
        <Button
          testID="prefer-to-cancel"
          isFullLength
          onPress={() => openInAccount('CancelSubscriptionReasons')}
        >
          {translate('cancelSubscriptionBenefitsScreen.cancelButton')}
        </Button>
      </View>
    </MainPage>
  );
}
