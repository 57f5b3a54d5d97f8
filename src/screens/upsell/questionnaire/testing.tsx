/*
 * Builds questionnaire pages as store actions and opens the questionnaire on them, so that tests
 * need no network. A test makes content with `aSelector` and `questionArrives`, passes the actions
 * to `openQuestion`, and then works with the screen and with the readers it gets back. The step
 * lives in a small wrapper component, because the surrounding funnel that normally moves it is
 * replaced by mocks.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef, useImperativeHandle, useState } from 'react';

import { PurchaseContext } from '@/hooks/plan/purchase';
import { useAppSelector, useAppStore } from '@/hooks/store';
import type { CmsContentModel, SectionContent, SelectorOption } from '@/services/content';
import { setContentfulContent } from '@/state/cms/actions';
import type { AppAction } from '@/state/contract';
import { setParentPlan } from '@/state/upsell/actions';
import type { ParentPlan } from '@/state/upsell/constants';
import { selectParentPlan, selectSignupPlan } from '@/state/upsell/signupPlan';
import { openScreen } from '@/testing/openScreen';
import { chooseParentPlan } from '../machine/chooseParentPlan';
import type { QuestionStep } from '../types';
import { GetToKnowYou } from './GetToKnowYou';

/**
 * Becomes the number at the end of the step name, so 5 opens `getting-to-know-you-step-5`.
 */
type Step = 0 | 1 | 2 | 3 | 4 | 5 | 6;

/**
 * Puts a page into the store as if its request had been answered. `source` is the key that the
 * page is looked up by, so it must match the one the question asks for.
 */
export const contentArrives = (source: string, data: CmsContentModel) =>
  setContentfulContent({ data }, { contentType: 'getting-to-know-you', source });

/**
 * Repeats the nesting of the content service down to one section, whose items are the ones given.
 * Without items the section is there but empty.
 */
export const aPage = (source: string, ...items: SectionContent[]): CmsContentModel => ({
  dynamicPageCollection: {
    items: [
      {
        __typename: 'DynamicPage',
        pageSectionsCollection: {
          items: [
            {
              __typename: 'PageSection',
              code: `${source}-page-section`,
              title: 'The question',
              contentCollection: { items },
            },
          ],
        },
      },
    ],
  },
});

/** An option that is given as a text has it for its code and its title. */
export const aSelector = (
  type: 'checkbox' | 'radio',
  options: readonly (string | SelectorOption)[],
): SectionContent => ({
  __typename: 'SelectorsContainer',
  type,
  optionsCollection: {
    items: options.map((each) => (typeof each === 'string' ? { code: each, title: each } : each)),
  },
});

/** `page` is "step-1" or "rte-step-1". */
export function questionArrives(page: string, ...items: SectionContent[]) {
  // "rte-step-1" becomes "getting-to-know-you-rte-step-1", which serves both as the store key and
  // as the start of the section code.
  const source = `getting-to-know-you-${page}`;
  return contentArrives(source, aPage(source, ...items));
}

/** Opens the questionnaire at a step. Only `goTo` moves it. */
export async function openQuestion(
  firstStep: Step,
  firstPlan: ParentPlan,
  after: readonly AppAction[],
) {
  // “Continue” only records a call here and leaves the step where it is. The mocks are handed back
  // with the result, so a test can check them.
  const funnel = {
    goToNext: jest.fn(),
    reloadRecommendedPlans: jest.fn(),
    reloadPreviewProducts: jest.fn(),
  };
  // Carries the state setter of the mounted wrapper out to `goTo`. It is null until the first
  // render is committed, hence the optional call there.
  const move = createRef<(step: Step) => void>();
  function Funnel() {
    const [step, setStep] = useState(firstStep);
    const appStore = useAppStore();
    const parentPlan = useAppSelector(selectParentPlan);
    useImperativeHandle(move, () => setStep);
    const currentStep: QuestionStep = `getting-to-know-you-step-${step}`;
    // Uses the same function as the app to change the parent plan, on the store of this test.
    const choose = (kind: ParentPlan) => chooseParentPlan(appStore, kind);
    return (
      <PurchaseContext value="signup">
        <GetToKnowYou {...funnel} {...{ currentStep, parentPlan }} setParentPlan={choose} />
      </PurchaseContext>
    );
  }
  // The parent plan comes first, so the actions of the test meet a store in which the kind of plan
  // is already chosen.
  const store = await openScreen('Upsell', Funnel, { after: [setParentPlan(firstPlan), ...after] });
  return {
    ...funnel,
    // Wrapped in `act`, as the dispatch below is, so that the effects of the change have run
    // before the test looks at the screen.
    goTo: (step: Step) => act(async () => move.current?.(step)),
    happens: (action: AppAction) => act(async () => void store.dispatch(action)),
    /** The keys of the pages that were asked for, in order. */
    askedPages: () =>
      store.actions.flatMap((action) =>
        'fetch' in action && 'expiryOptions' in action ? [action.expiryOptions?.entityName] : [],
      ),
    // Reads the store at each call, as `planTag` does. A value taken once would not follow later
    // presses.
    answers: () => store.getState().upsellReducer.selectedOptions,
    planTag: () => selectSignupPlan(store.getState()).plan?.planTag,
  };
}

/**
 * Fails if no element or more than one has this role and name, so a name must be unique among the
 * elements of its role.
 */
export const press = (role: 'radio' | 'checkbox' | 'button' | 'link', name: string | RegExp) =>
  fireEvent.press(screen.getByRole(role, { name }));

/**
 * Looked up anew at each call, so its state is that of the current render.
 */
export const continueButton = () => screen.getByRole('button', { name: 'Continue' });
