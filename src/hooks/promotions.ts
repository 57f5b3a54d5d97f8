/*
 * Gives components the customer's promotions and two ways to give: a free box and an invitation.
 * Both go through `give`, which sends the request through the store and turns the answer into an
 * outcome for the caller. The same progress and errors can also be read from the promotions slice,
 * as texts made by the same `explain` functions.
 */
import { getEntityError, getErrorFromResponse, getStringFromEntityError } from '@/state/apiErrors';
import { ask } from '@/state/ask';
import { STATES, type Failure } from '@/state/contract';
import {
  clearFreeBoxError,
  clearFreeBoxFetchState,
  clearFreeBoxLeadState,
  fetchPromotions,
  sendFreeBoxEmail,
  sendFreeBoxLead,
} from '@/state/promotions/actions';
import { getFreeBoxErrors } from '@/state/promotions/errors';
import { useAppSelector, useAppStore } from './store';
import { useCurrentUserId } from './user';

const FREE_BOX = {
  request: sendFreeBoxEmail,
  // A refused box carries its reason in the entity error, a refused invitation in the response.
  // Each gift therefore brings its own way to the text, and `give` needs no cases.
  explain: (error: Failure) => getFreeBoxErrors(getStringFromEntityError(getEntityError(error))),
};
const INVITATION = {
  request: sendFreeBoxLead,
  explain: (error?: Failure) => getFreeBoxErrors(getErrorFromResponse(error)),
};
type Gift = typeof FREE_BOX | typeof INVITATION;

/** `refusal`: what the customer reads of it. */
export type GivingOutcome = { isSent: true } | { isSent: false; refusal: string };

/** What the customer can give to friends, and the giving. */
export function useUserPromotions() {
  const store = useAppStore();
  const { dispatch } = store;
  const userId = useCurrentUserId();
  const { promotions, state, freeBox, lead } = useAppSelector((root) => root.promotionsReducer);

  const give = async (gift: Gift, email: string): Promise<GivingOutcome | undefined> => {
    // Without a user id nothing is sent and the outcome is undefined, which callers must tell
    // apart from a refusal.
    if (!userId) return undefined;
    const answer = await ask(store, gift.request(userId, email));
    return answer.ok ? { isSent: true } : { isSent: false, refusal: gift.explain(answer.error) };
  };

  return {
    userPromotions: promotions,
    promotionsState: state,
    fetchUserPromotions: () => {
      if (userId) dispatch(fetchPromotions(userId));
    },

    // The giver stands in the closure of `give`, so a call that is under way keeps the user id it
    // began with.
    sendFreeBox: (email: string) => give(FREE_BOX, email),
    freeBoxFetchState: freeBox.fetchState,
    freeBoxError: freeBox.error && FREE_BOX.explain(freeBox.error),
    freeBoxClearState: () => void dispatch(clearFreeBoxFetchState()),
    freeBoxClearError: () => void dispatch(clearFreeBoxError()),

    // The error text of a lead hangs on its state, not on the presence of an error, because
    // `INVITATION.explain` also takes a failure without details.
    sendLead: (email: string) => give(INVITATION, email),
    sendLeadFetchState: lead?.state,
    sendLeadError: lead?.state === STATES.ERROR ? INVITATION.explain(lead.error) : undefined,
    leadClearState: () => void dispatch(clearFreeBoxLeadState()),
  };
}
