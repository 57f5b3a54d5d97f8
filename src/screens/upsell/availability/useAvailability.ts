/*
 * Answers whether ready-to-eat meals are sold at a postal code, and keeps the delivery slice in
 * step with the answer. A new code becomes a `Question`, an effect runs `lookUp` for it, and the
 * `Reply` names the question it belongs to. `judge` then derives the `Availability` during render
 * from the reply, the prices and the plan categories. A second effect writes the result to the
 * store and offers the campaign code.
 */
import { useEffect, useState } from 'react';

import { useL1Plans } from '@/components/plans/selection/useL1Plans';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { planL1CategoryCollection } from '@/services/content';
import { getErrorFromResponse } from '@/state/apiErrors';
import { ask } from '@/state/ask';
import { fetchContentfulContent } from '@/state/cms/actions';
import { CMS_CONTENT_TYPES } from '@/state/cms/contentTypes';
import type { StoreAccess } from '@/state/contract';
import { fetchEarliestDeliveryDate, setValidForHeatEat } from '@/state/delivery/actions';
import { L1_PLAN_CATEGORIES, L1_PLAN_CATEGORIES_CONTENTFUL } from '@/state/upsell/constants';
import { keepPricesCurrent } from '@/state/upsell/keepPricesCurrent';
import { isUnsupportedPostalCodeError } from '@/state/user/address';
import { offerCampaignCode } from '../machine/requests';
import { bringPlansTo } from './bringPlansTo';

export type Availability =
  | 'unasked'
  | 'checking'
  | 'available'
  /** We deliver meal kits there, but no ready-to-eat meals. */
  | 'unavailable'
  /** We don't deliver there. */
  | 'unserved'
  | 'failed';

/**
 * An object rather than a plain string because its identity counts: `checkAgain` creates a new one
 * with the same code, which outdates the old reply and starts the effect again.
 */
interface Question {
  postalCode?: string;
}

/**
 * With neither a province nor `isUnserved` set, a reply means that the check failed.
 */
interface Reply {
  to: Question;
  province?: string;
  isUnserved?: boolean;
}

async function lookUp(
  store: StoreAccess,
  postalCode: string,
  isLatest: () => boolean,
): Promise<Omit<Reply, 'to'>> {
  const { PLAN_L1_CATEGORY_COLLECTION: categories } = CMS_CONTENT_TYPES;
  // Both are read when the app starts. If that failed, we couldn't tell the provinces apart.
  if (store.getState().upsellReducer.plans.length === 0) keepPricesCurrent(store);
  // Just the first answer is used. Waiting for both keeps the result in 'checking' until the
  // categories have been requested as well.
  const [answer] = await Promise.all([
    ask(store, fetchEarliestDeliveryDate(postalCode)),
    !store.getState().cmsReducer[categories] &&
      ask(store, fetchContentfulContent(planL1CategoryCollection(), categories)),
  ]);
  // Another kind of error gives `isUnserved: false` and no province, which `judge` reads as
  // 'failed'.
  if (!answer.ok) {
    return { isUnserved: isUnsupportedPostalCodeError(getErrorFromResponse(answer.error)) };
  }
  const province = answer.state.deliveryReducer.earliestDeliveryDate?.province_code;
  // Has to come before `bringPlansTo`, which changes the stored location. An outdated answer would
  // otherwise move the visitor to the province of a code already replaced.
  if (!province || !isLatest()) return {};
  return (await bringPlansTo(store, postalCode, province)) ? { province } : {};
}

/** Checks whether ready-to-eat meals are sold at a postal code. The delivery slice keeps the last answer. */
export function useAvailability(postalCode: string | undefined) {
  const store = useAppStore();
  const l1Plans = useL1Plans();
  const hasPrices = useAppSelector((state) => state.upsellReducer.plans.length > 0);
  const [question, setQuestion] = useState<Question>({ postalCode });
  const [reply, setReply] = useState<Reply>();
  // Setting state during render makes React start over at once with the new question, so no
  // outcome for the previous code is shown. The comparison keeps this from looping.
  if (question.postalCode !== postalCode) setQuestion({ postalCode });

  useEffect(() => {
    if (!question.postalCode) return undefined;
    let isLatest = true;
    void lookUp(store, question.postalCode, () => isLatest).then((found) => {
      if (isLatest) setReply({ ...found, to: question });
    });
    // Runs when the question changes or the component unmounts. The request itself continues, but
    // its result is dropped.
    return () => {
      isLatest = false;
    };
  }, [store, question]);

  const judge = (): Availability => {
    if (!postalCode) return 'unasked';
    // True before the first reply as well, when `reply` is undefined.
    if (reply?.to !== question) return 'checking';
    const { province, isUnserved } = reply;
    if (isUnserved) return 'unserved';
    if (!province || !hasPrices || l1Plans.length === 0) return 'failed';
    const readyToEat = l1Plans.find(({ code }) => code === L1_PLAN_CATEGORIES.HEATNEAT);
    return readyToEat?.provinces?.includes(province) ? 'available' : 'unavailable';
  };
  const availability = judge();

  // 'checking', 'failed' and the refusals store false, so a yes for an earlier code doesn't
  // outlast it. 'unasked' leaves the slice untouched.
  useEffect(() => {
    if (availability === 'unasked') return;
    store.dispatch(setValidForHeatEat(availability === 'available'));
    if (availability === 'available') {
      offerCampaignCode(store, L1_PLAN_CATEGORIES_CONTENTFUL.READY_TO_EAT);
    }
  }, [store, availability]);

  return { availability, checkAgain: () => setQuestion({ postalCode }) };
}
