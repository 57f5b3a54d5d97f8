/*
 * Takes the rewards page from request to state without a network: a reply is handed to the
 * request's own `nextAction`, and the resulting action goes through the real reducer. Covered are
 * a written page, an empty one, and a failure that follows a success.
 */
import type { AppAction } from '../contract';
import { fetchRewardsContent, setRewardsError } from './actions';
import { rewardsReducer } from './reducer';

/**
 * Starts from what the reducer gives for an undefined state and an action it has no handler for,
 * then applies the actions in order.
 */
const after = (...actions: AppAction[]) =>
  actions.reduce(rewardsReducer, rewardsReducer(undefined, { type: 'CACHED: nothing' }));

const request = fetchRewardsContent('{ query }');
/**
 * The creator for the reply is not exported, so it is reached through the request.
 */
const answered = (reply: unknown) => request.fetch.nextAction(reply, {});
const page = (section: object) => ({
  data: { dynamicPageCollection: { items: [{ pageSectionsCollection: { items: [section] } }] } },
});

test('the first section of the rewards page gives the offers and their heading', () => {
  const offer = { __typename: 'UpsellTile', code: 'reward-giveget' };
  const reply = page({
    __typename: 'PageSection',
    title: 'Share',
    description: 'With friends',
    contentCollection: { items: [offer] },
  });
  expect(request.expiryOptions).toBeUndefined();
  expect(after(request, answered(reply))).toEqual({
    state: 'SUCCESS',
    rewards: [offer],
    pageHeader: 'Share',
    pageDescription: 'With friends',
    credits: { referrals: [] },
  });
});

test('a page that is not written yet gives no offers', () => {
  const empty = { data: { dynamicPageCollection: { items: [] } } };
  expect(after(answered(empty))).toEqual({ state: 'SUCCESS', credits: { referrals: [] } });
});

test('a failure leaves the offers that are held', () => {
  const offers = answered(page({ __typename: 'PageSection', title: 'Share' }));
  // The error is thrown while the action is being made, so nothing reaches the reducer. The
  // failure action is therefore applied by hand below.
  expect(() => answered({ errors: [{ message: 'Down' }] })).toThrow('No content: Down');
  expect(after(offers, setRewardsError({ message: 'Down' }))).toMatchObject({
    state: 'ERROR',
    pageHeader: 'Share',
  });
});
