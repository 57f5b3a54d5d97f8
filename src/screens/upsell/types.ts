import type { GTKY_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';
import type { ParentPlan } from '@/state/upsell/constants';
import type { UPSELL_STEPS, UpsellStep } from '@/state/upsell/steps';
import type { RecommendedCard } from '@/state/upsell/types';

/** A page of the questionnaire: "getting-to-know-you-step-3". */
export type QuestionStep = (typeof GTKY_PLAN_PAGE_CODE)[keyof typeof GTKY_PLAN_PAGE_CODE];

/** The current page of the questionnaire, or "createAccount" after the last one. */
export type SignupStep = QuestionStep | typeof UPSELL_STEPS.CREATE_ACCOUNT;

/** How a step shows details that are already stored. */
export interface StepParams {
  /** The form of the contact details and the address is open for a correction … */
  showEditDeliveryPage?: boolean;
  /** … or that of the card. */
  showEditPaymentPage?: boolean;
  /** The step that the customer came from, and returns to. */
  redirectToStep?: UpsellStep;
  /** It was saved a moment ago. */
  isUpdated?: boolean;
}

/** What was typed but not saved. It is kept until the funnel closes. */
export interface Draft<Value> {
  read: () => Value | undefined;
  keep: (value: Value | undefined) => void;
}

interface StepProps {
  showMultiBoxPromo?: boolean;
}

/** Fills the remaining height and scrolls. */
export interface QuestionnaireProps extends StepProps {
  currentStep: QuestionStep;
  parentPlan: ParentPlan;
  setParentPlan: (parentPlan: ParentPlan) => void;
  /** Step 5 passes the best type and the matching cards, the others pass their own code. */
  goToNext: (value?: string, plans?: readonly RecommendedCard[]) => void;
  /** For "Try again". The funnel sends both requests by itself the first time. */
  reloadRecommendedPlans: () => void;
  reloadPreviewProducts: () => void;
}

/** Fills the remaining height and scrolls. */
export interface CreateAccountProps extends StepProps {
  /** Does nothing once the funnel has left the step. */
  goToNext: () => void;
  parentPlan: ParentPlan;
  emailDraft?: Draft<string>;
}

/** Is part of the funnel's scrolling page. */
export interface PaymentStepProps extends StepProps {
  /** Does nothing once the funnel has left the step. */
  goToNext: () => void;
  goToStep: (step: UpsellStep, params?: StepParams) => void;
  params?: StepParams;
  /** Measured from the top of the step. */
  scrollTo: (y?: number) => void;
}

export type DeliveryDraft = Readonly<Partial<Record<string, string>>>;

export interface DeliveryStepProps extends PaymentStepProps {
  /** The fields of the first entry, by name. */
  formDraft?: Draft<DeliveryDraft>;
}
