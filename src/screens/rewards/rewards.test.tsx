/*
 * Renders the rewards screens on a store with `rewardsMiddleware` and drives them by dispatching
 * the outcomes that requests would have. The tests go through `open`, which puts a subscriber in
 * first and then the actions that the test names; later events are sent with `happens`. What is
 * checked is the text and the buttons on the screen, or the calls and actions that went out.
 * Timers are faked before each test and spies undone after it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { shareSheet } from '@/services/shareSheet';
import { toast } from '@/services/toast';
import type { AppAction } from '@/state/contract';
import {
  setFreeBox,
  setFreeBoxError,
  setFreeBoxLeadError,
  setPromotions,
} from '@/state/promotions/actions';
import type { UserPromotionsModel } from '@/state/promotions/types';
import { rewardsMiddleware } from '@/state/rewards/middleware';
import {
  fetchVessimoCredits,
  sendUserReferralNudgeError,
  setUserReferrals,
  setUserReferralsError,
  setVessimoCredits,
  setVessimoCreditsError,
} from '@/state/rewards/referralActions';
import type { ApiReferral } from '@/state/rewards/types';
import { setUser, setUserAnonymous, setUserError } from '@/state/user/actions';
import { aGuest, aSubscriber } from '@/testing/aUser';
import { openScreen } from '@/testing/openScreen';
import { RewardsCard } from './offers/RewardsCard';
import { RewardsScreen } from './RewardsScreen';
import { ShareWithFriendsScreen } from './ShareWithFriendsScreen';
import { UnifiedReferralScreen } from './UnifiedReferralScreen';
import { UpsellModal } from './UpsellModal';

const giveget = { give: 50, get: 25, is_active: true, shareable_url: 'https://example.com/ann' };
/**
 * Both offers at once; the expected texts below take their 3 boxes, $50 and $25 from here.
 */
const offers = { freebox: { remaining: 3 }, giveget };

/**
 * The actions in `after` follow `setUser`, so they can overrule the subscriber, as the last test
 * does with a guest.
 */
async function open(page: () => ReactNode, ...after: AppAction[]) {
  const store = await openScreen('Cart', page, {
    after: [setUser(aSubscriber()), ...after],
    middlewares: [rewardsMiddleware],
  });
  // `act` lets React finish the updates that a dispatch sets off, so a check right after it sees
  // the new screen.
  return { ...store, happens: (action: AppAction) => act(() => void store.dispatch(action)) };
}

/**
 * Looks a button up by its accessible name and throws unless exactly one matches, so a press is a
 * check as well.
 */
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

/**
 * A friend who can still be reminded: without `is_nudge_available` the row offers the button.
 */
const aReferral = (fields: Partial<ApiReferral> = {}): ApiReferral => ({
  id: 1,
  promotion_id: 4,
  amount_user_get: 25,
  lead_email: 'kim@example.com',
  status: 'LEAD',
  ...fields,
});

beforeEach(() => void jest.useFakeTimers());
// Without this the faked answers of `shareSheet` and `performance` would carry over into later
// tests.
afterEach(() => jest.restoreAllMocks());

// An undefined title means that no text with 'boxes' is on the screen. A closed offer still shows
// its card, with the 25. For `{ get: null }` the card's own check passes, as `giveget` is there,
// so that row covers what becomes of a tile without an amount.
test.each<[string, UserPromotionsModel, string | undefined]>([
  ['reward-freebox', offers, '3 boxes, get 25'],
  ['reward-freebox', { freebox: { remaining: 0 } }, undefined],
  ['reward-giveget', { ...offers, giveget: { is_active: false, get: 25 } }, '3 boxes, get 25'],
  ['reward-giveget', { ...offers, giveget: { get: null } }, undefined],
  ['reward-giveget', {}, undefined],
])('the card %s with %j reads %j', async (code, promotions, title) => {
  const tile = { code, title: '{{availableBoxes}} boxes, get {{getAmount}}' };
  // The promotions go in twice: as a prop for the card's own checks, and into the store, since the
  // card doesn't hand them on to `OfferTile`.
  await open(
    () => (
      <RewardsCard rewardsType={tile} userPromotions={promotions} handleOnCTAPress={jest.fn()} />
    ),
    setPromotions(promotions),
  );
  // `queryByText` gives null instead of throwing, so the chain ends in undefined for a hidden
  // card.
  expect(screen.queryByText(/boxes/)?.props.children).toBe(title);
});

test('The invitation to a plan is no blank card while its words are missing', async () => {
  // No content is dispatched, so the modal is in its `AwaitedInvitation` branch.
  await open(UpsellModal);
  expect(screen.getByRole('progressbar')).toBeTruthy();
});

describe('the invitations', () => {
  // The words are listed as they stand in the row: the status first, then the outcome. A friend
  // who subscribed but hasn't ordered is still 'Unclaimed' and gets no button, and an order worth
  // 0 shows no amount.
  test.each<[Partial<ApiReferral>, string[]]>([
    [{}, ['Unclaimed', 'Remind']],
    [{ status: 'PROSPECT', is_nudge_available: false }, ['Unclaimed', 'Sent!']],
    [{ status: 'SUBSCRIBED' }, ['Unclaimed']],
    [{ status: 'FIRST-ORDER-PLACED', is_nudge_available: false }, ['Claimed', '$25']],
    [{ status: 'FIRST-ORDER-PLACED', amount_user_get: 0 }, ['Claimed']],
    [{ status: 'EXPIRED' }, []],
  ])('%j reads %j', async (fields, words) => {
    await open(UnifiedReferralScreen, setUserReferrals([aReferral(fields)]));
    // The card starts folded, so there are no rows before this press.
    await press('Discounts shared with friends');
    // The pattern also takes in whatever contains EXPIRED: if the raw status or a translation key
    // slipped through, the last case would find it and fail.
    const shown = screen.queryAllByText(/^((un)?claimed|Remind|Sent!|\$\d+|.*EXPIRED.*)$/i);
    expect(shown.map(({ props }) => props.children)).toEqual(words);
  });

  test('a reminder covers its own row; when it fails it is told and can be sent again', async () => {
    const told = jest.spyOn(toast, 'show');
    // Both rows have promotion 4 and differ in their address, so a reminder matched by promotion
    // alone would cover two rows.
    const rows = [aReferral(), aReferral({ id: 2, lead_email: 'lou@example.com' })];
    const { happens } = await open(UnifiedReferralScreen, setUserReferrals(rows));
    await press('Discounts shared with friends');
    await press('Remind kim@example.com');
    expect(screen.getAllByTestId('loading-indicator')).toHaveLength(1);
    // Whoever opens the page again has the list read anew.
    await happens(setUserReferrals(rows));
    // The new list says nothing of a reminder under way, yet the loader must outlast it.
    expect(screen.getAllByTestId('loading-indicator')).toHaveLength(1);

    // The failure names its reminder by the same promotion and address that the button sent.
    const nudge = { promotionId: 4, email: 'kim@example.com' };
    await happens(sendUserReferralNudgeError({ message: 'Down' }, nudge));
    expect(told).toHaveBeenCalledWith({ type: 'error', position: 'bottom' });
    expect(screen.queryByTestId('loading-indicator')).toBeNull();
    expect(screen.getByRole('button', { name: 'Remind kim@example.com' })).toBeOnTheScreen();
  });

  test('credits and invitations fail each on their own, and never look empty then', async () => {
    const { happens } = await open(UnifiedReferralScreen, setVessimoCreditsError());
    await press('Discounts shared with friends');
    await happens(setUserReferrals([aReferral()]));
    expect(screen.getByText('We couldn’t load your credits')).toBeOnTheScreen();
    // An amount that could not be read must not pass for a zero.
    expect(screen.queryByText('$0.00')).toBeNull();

    // Now the other way round: the credits arrive and the invitations fail, but the row that was
    // known stays next to the notice.
    await happens(setVessimoCredits({ 'total-credit-received': 0, 'total-credit-pending': 12.5 }));
    await happens(setUserReferralsError());
    for (const words of ['$12.50', 'kim@example.com', 'We couldn’t load your invitations']) {
      expect(screen.getByText(words)).toBeOnTheScreen();
    }
  });

  test('credits that are known stay while they are read again, and when that fails', async () => {
    const credits = { 'total-credit-received': 0, 'total-credit-pending': 12.5 };
    const { happens } = await open(UnifiedReferralScreen, setVessimoCredits(credits));
    // First a new read and then its failure, with a check after each, so figures that vanished
    // only in between would be noticed too. The received 0 is there to show that zero counts as
    // known.
    for (const action of [fetchVessimoCredits(7), setVessimoCreditsError()]) {
      await happens(action);
      expect(screen.getByText('$0.00')).toBeOnTheScreen();
      expect(screen.getByText('$12.50')).toBeOnTheScreen();
    }
  });
});

describe('the link', () => {
  // Both screens share the same link but differ in the pause between two sharings.
  test.each([
    ['Other options', 1_000, UnifiedReferralScreen],
    ['Share', 3_000, ShareWithFriendsScreen],
  ])('"%s" shares it once it exists, and once in %i ms', async (button, pause, page) => {
    // The sheet rejects, as when somebody closes it, so the second call also shows that a
    // rejection doesn't block later sharing.
    const share = jest.spyOn(shareSheet, 'share').mockRejectedValue(new Error('Closed'));
    // The offer is there but has no `shareable_url` yet, so the press must do nothing.
    const { happens } = await open(page, setPromotions({ giveget: { is_active: true } }));
    await press(button);
    expect(share).not.toHaveBeenCalled();

    await happens(setPromotions(offers));
    // Sets the clock by hand to put the presses at the edges of the pause. For 1,000 they fall at
    // 0, 999 and 1,000; the middle one is ignored, which leaves two calls.
    const now = jest.spyOn(performance, 'now');
    for (const moment of [0, pause - 1, pause]) {
      now.mockReturnValue(moment);
      await press(button);
    }
    expect(share.mock.calls).toEqual([[giveget.shareable_url], [giveget.shareable_url]]);
  });

  test('is not offered when the offer is closed', async () => {
    const { happens } = await open(ShareWithFriendsScreen, setPromotions(offers));
    expect(screen.getByText('Give $50, get $25')).toBeOnTheScreen();
    // Only `is_active` changes and the link is still there, so the text must vanish on account of
    // the closing alone.
    await happens(setPromotions({ giveget: { ...giveget, is_active: false } }));
    expect(screen.queryByText('Give $50, get $25')).toBeNull();
  });
});

describe('a sending that failed', () => {
  // Gives an error the shape that the cases need: a status on the response and the reasons under
  // `data.entityError`.
  const refused = (entityError: object, status = 400) => ({
    message: 'Refused',
    response: { status, data: { entityError } },
  });

  // Reasons come as a string in a list, as a list within a list, or as a single `error`.
  // 'constructor' is a name that plain objects inherit: a careless lookup of the words would find
  // a function there instead of falling back to the general message.
  test.each([
    [{ errors: ['insufficient-freeboxes-remaining'] }, 'You have no more free boxes to send.'],
    [{ errors: [['The email field is required.']] }, 'Email address required'],
    [{ error: 'email-already-registered' }, /^This email is already registered/],
    [{ errors: ['constructor'] }, 'A problem occurred, please try again'],
  ])('with %j reads %s', async (entityError, words) => {
    const { happens } = await open(ShareWithFriendsScreen, setPromotions(offers));
    await happens(setFreeBoxError(refused(entityError)));
    expect(screen.getByText(words)).toBeOnTheScreen();
  });

  // With no answer or a 504 the sending may have arrived all the same, so the promotions are read
  // again. `refused({})` has the status 400, a plain refusal, after which the old count still
  // holds.
  test.each([
    [setFreeBoxError({ message: 'No answer' }), true],
    [setFreeBoxLeadError(refused({}, 504)), true],
    [setFreeBoxLeadError(refused({})), false],
  ])('is followed by a new count where it may have arrived (%#)', async (failure, isCounted) => {
    const { happens, actions } = await open(UnifiedReferralScreen);
    await happens(failure);
    expect(actions.some(({ type }) => type === 'promotions/FETCHING')).toBe(isCounted);
  });
});

// One success and one failure of a sending: neither its thanks nor its alert may greet the
// customer in place of the form.
test.each([setFreeBox({}), setFreeBoxError({ message: 'Down' })])(
  'a visit begins with the form, also after $type',
  async (outcome) => {
    await open(ShareWithFriendsScreen, setPromotions(offers), outcome);
    expect(screen.getByText('Send 3 free meal boxes to your 3 friends!')).toBeOnTheScreen();
    expect(screen.queryByRole('alert')).toBeNull();
  },
);

test('a subscriber whose record could not be read is not invited to take a plan', async () => {
  // The order counts: a guest's record replaces the subscriber from `open`, the customer is marked
  // as not anonymous, and then the reading fails. The record alone can't settle whether there is a
  // plan, so a retry has to be offered.
  await open(RewardsScreen, setUser(aGuest()), setUserAnonymous(false), setUserError('off line'));
  expect(screen.getByRole('button', { name: 'Try again' })).toBeOnTheScreen();
});
