/*
 * Confirms a subscription with the first delivery date, a sentence about the chosen plan, a
 * section on skipping weeks and a page from the content. Plan and date come from the store, and
 * each has a fallback while it is incomplete. The content page is requested on mount and appears
 * below the rest, so the confirmation doesn't wait for it.
 */
import { useContext, useEffect } from 'react';
import { View } from 'react-native';

import { useContentfulDynamicPageByCode } from '@/components/content/pages';
import { CreditCardStatusBanner } from '@/components/frames/CreditCardStatusBanner';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Celebration } from '@/components/kit/drawings/Celebration';
import { useReadFirst } from '@/components/kit/focus/useReadFirst';
import { Busy } from '@/components/kit/placeholders/Busy';
import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { getFormattedDeliveryDate } from '@/formatting/dates';
import { useSelectedPlan } from '@/hooks/plan/purchase';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { selectDeliveryDate } from '@/state/delivery/selectors';
import { getDynamicPage } from '@/services/content';
import { fetchContentfulContent } from '@/state/cms/actions';
import { CMS_CONTENT_TYPES } from '@/state/cms/contentTypes';
import { isReadyToEatPlan } from '@/state/upsell/constants';
import { SkipWeekTextSection } from '../summary/SkipWeekTextSection';

const { THANKYOU_PAGE } = CMS_CONTENT_TYPES;

/** Confirms a new subscription. The page around it has the button to close it. */
export function UpsellSubscribedStep() {
  const dispatch = useAppDispatch();
  // On a short screen the drawing is left out, which leaves more room for the text.
  const { isShort } = useContext(DeviceInfoContext);
  // The sentence prefers `name` to `planTitle`. Missing values become empty strings, so it can be
  // rendered before the plan is known. For a plan with 4 recipes and 2 servings it gets 4 as the
  // number of meals.
  const { name, planTitle, plan } = useSelectedPlan();
  // The date on the user's record comes before the one from the delivery state. If neither gives a
  // date, a placeholder takes its place.
  const firstDelivery = getFormattedDeliveryDate(
    useAppSelector((state) => state.userReducer.deliveryDate || selectDeliveryDate(state)),
  );
  // Ready-to-eat meals are counted one by one, not per person.
  const sentence = isReadyToEatPlan(plan?.planTag)
    ? 'upsellSubscribedStep.selectedReadyToEat'
    : 'upsellSubscribedStep.selectedPlan';
  const title = translate('upsellScreen.confirmationPage.title');
  // This ref has to stay on the element that shows the title, as the hook works through it.
  const heading = useReadFirst(title);
  const thanks = useContentfulDynamicPageByCode(THANKYOU_PAGE);

  // Dispatch keeps its identity, so the request goes out once per mount and not on each render.
  useEffect(() => {
    dispatch(fetchContentfulContent(getDynamicPage(THANKYOU_PAGE), THANKYOU_PAGE));
  }, [dispatch]);

  return (
    <View>
      <View style={tailwind('px-4 pt-4 pb-6')}>
        <CreditCardStatusBanner />
        {!isShort && (
          <View style={tailwind('items-center')}>
            <Celebration width={240} />
          </View>
        )}
        <TitleText ref={heading} role="heading" text={title} classes="text-3xl text-center mt-2" />
        <BaseText
          text={translate('upsellScreen.confirmationPage.subtitle')}
          classes="text-base text-center mt-3"
        />
        {firstDelivery ? (
          <TitleText text={`${firstDelivery}.`} classes="text-base text-center uppercase" />
        ) : (
          <Busy>
            <TextItemSkeleton width={250} alignSelf="center" />
          </Busy>
        )}
        <BaseText
          text={translate(sentence, {
            planName: name || planTitle || '',
            numberOfMeals: plan?.numberOfRecipes ?? '',
            numberOfServings: plan?.numberOfServings ?? '',
          })}
          classes="text-base text-center mt-4"
        />
      </View>
      <SkipWeekTextSection classes="bg-gray-100 justify-center p-4" />
      <View style={tailwind('px-4')}>{thanks}</View>
    </View>
  );
}
