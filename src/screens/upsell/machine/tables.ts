/** The order of the steps. See `moves.ts`. */
import { GTKY_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';
import type { ParentPlan } from '@/state/upsell/constants';
import { UPSELL_STEPS, type UpsellStep } from '@/state/upsell/steps';
import type { QuestionStep, SignupStep } from '../types';

const { MY_PLAN, CREATE_ACCOUNT, DELIVERY, PAYMENT, SUBSCRIBED } = UPSELL_STEPS;
const { STEP_0, STEP_1, STEP_2, STEP_3, STEP_4, STEP_5, STEP_6 } = GTKY_PLAN_PAGE_CODE;

/**
 * Partial, because SUBSCRIBED leads nowhere: `stepAhead` finds no entry for it and keeps the
 * current step.
 */
type StepMap = Readonly<Partial<Record<UpsellStep, UpsellStep>>>;

/**
 * The two columns differ only after MY_PLAN, where a signed-in visitor skips CREATE_ACCOUNT.
 */
export const mapStepToNext: Readonly<Record<'guest' | 'signedIn', StepMap>> = {
  guest: {
    [MY_PLAN]: CREATE_ACCOUNT,
    [CREATE_ACCOUNT]: DELIVERY,
    [DELIVERY]: PAYMENT,
    [PAYMENT]: SUBSCRIBED,
  },
  signedIn: {
    [MY_PLAN]: DELIVERY,
    // A new customer can already be signed in while this step is open.
    [CREATE_ACCOUNT]: DELIVERY,
    [DELIVERY]: PAYMENT,
    [PAYMENT]: SUBSCRIBED,
  },
};

/**
 * STEP_5 is left out because its successor depends on the kind of plan, so each table that spreads
 * this one must add it.
 */
const FORWARDS = {
  [STEP_0]: STEP_1,
  [STEP_1]: STEP_2,
  [STEP_2]: STEP_3,
  [STEP_3]: STEP_4,
  [STEP_4]: STEP_5,
  [STEP_6]: CREATE_ACCOUNT,
};

/** There is only one ready-to-eat plan, so there is no page to choose one. */
export const mapToNextGetToKnowYou: Readonly<Record<ParentPlan, Record<QuestionStep, SignupStep>>> =
  {
    'Ready-to-cook': { ...FORWARDS, [STEP_5]: STEP_6 },
    'Ready-to-eat': { ...FORWARDS, [STEP_5]: CREATE_ACCOUNT },
  };

/**
 * STEP_0 leads to itself so that a lookup always finds a page. `canGoBack` stops "Back" before
 * that entry matters.
 */
const BACKWARDS = {
  [STEP_0]: STEP_0,
  [STEP_1]: STEP_0,
  [STEP_2]: STEP_1,
  [STEP_3]: STEP_2,
  [STEP_4]: STEP_3,
  [STEP_5]: STEP_4,
  [STEP_6]: STEP_5,
};

/**
 * Must mirror the forward tables: ready-to-eat goes from STEP_5 straight to CREATE_ACCOUNT, so it
 * returns to STEP_5 and not to STEP_6. `questionOf` reads the same entry to find the last page
 * shown.
 */
export const mapToPreviousGetToKnowYou: Readonly<
  Record<ParentPlan, Record<SignupStep, QuestionStep>>
> = {
  'Ready-to-cook': { ...BACKWARDS, [CREATE_ACCOUNT]: STEP_6 },
  'Ready-to-eat': { ...BACKWARDS, [CREATE_ACCOUNT]: STEP_5 },
};

/**
 * Compared by position in `isAtOrPastDelivery`: PAYMENT (3) is past DELIVERY (2), CREATE_ACCOUNT
 * (1) is not.
 */
export const STEP_ORDER: readonly UpsellStep[] = [
  MY_PLAN,
  CREATE_ACCOUNT,
  DELIVERY,
  PAYMENT,
  SUBSCRIBED,
];

/**
 * `showsMultiBoxPromo` compares positions here, so CREATE_ACCOUNT has to stay last to count as
 * later than the pages.
 */
export const SIGNUP_STEP_ORDER: readonly SignupStep[] = [
  STEP_0,
  STEP_1,
  STEP_2,
  STEP_3,
  STEP_4,
  STEP_5,
  STEP_6,
  CREATE_ACCOUNT,
];

/** The names of the steps in analytics. */
export const SCREEN_NAMES: Readonly<Record<UpsellStep, string>> = {
  [MY_PLAN]: 'FlexUpsellMyPlan',
  [CREATE_ACCOUNT]: 'FlexUpsellCreateAccount',
  [DELIVERY]: 'FlexUpsellDelivery',
  [PAYMENT]: 'FlexUpsellPayment',
  [SUBSCRIBED]: 'FlexUpsellSubscribed',
};
