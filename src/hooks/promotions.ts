import { getEntityError, getErrorFromResponse, getStringFromEntityError } from '@/state/apiErrors';
import translate from '@/i18n';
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
import { sendAppReview } from '@/state/user/appReview';
import { useAppSelector, useAppStore } from './store';
import { useCurrentUserId } from './user';
import { about, showNotSavedToast, showSavedToast, useSave } from './useSave';

const FREE_BOX = {
  request: sendFreeBoxEmail,
  explain: (error: Failure) => getFreeBoxErrors(getStringFromEntityError(getEntityError(error))),
};
const INVITATION = {
  request: sendFreeBoxLead,
  explain: (error?: Failure) => getFreeBoxErrors(getErrorFromResponse(error)),
};
type Gift = typeof FREE_BOX | typeof INVITATION;

/** What the customer can give to friends, and the giving. */
export function useUserPromotions() {
  const store = useAppStore();
  const { dispatch } = store;
  const userId = useCurrentUserId();
  const { promotions, state, freeBox, lead } = useAppSelector((root) => root.promotionsReducer);
  const { save } = useSave(
    async ({ request }: Gift, email: string) =>
      userId ? ask(store, request(userId, email)) : undefined,
    (answer, { explain }, email) => {
      if (answer?.ok) showSavedToast(about(email, translate('shareField.freeBoxes.congrats')));
      else if (answer) showNotSavedToast(about(email, explain(answer.error)));
    },
  );

  /** Tells whether it went out. While one is under way, no other is sent. */
  const give = async (gift: Gift, email: string) => {
    const answer = await save(gift, email);
    if (answer?.ok) void sendAppReview(dispatch);
    return answer?.ok ?? false;
  };

  return {
    userPromotions: promotions,
    promotionsState: state,
    fetchUserPromotions: () => {
      if (userId) dispatch(fetchPromotions(userId));
    },

    sendFreeBox: (email: string) => give(FREE_BOX, email),
    freeBoxFetchState: freeBox.fetchState,
    freeBoxError: freeBox.error && FREE_BOX.explain(freeBox.error),
    freeBoxClearState: () => void dispatch(clearFreeBoxFetchState()),
    freeBoxClearError: () => void dispatch(clearFreeBoxError()),

    sendLead: (email: string) => give(INVITATION, email),
    sendLeadFetchState: lead?.state,
    sendLeadError: lead?.state === STATES.ERROR ? INVITATION.explain(lead.error) : undefined,
    leadClearState: () => void dispatch(clearFreeBoxLeadState()),
  };
}
