import { getEntityError, getErrorFromResponse, getStringFromEntityError } from '@/state/apiErrors';
import { STATES } from '@/state/contract';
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
import { useAppDispatch, useAppSelector } from './store';
import { useRequest } from './useRequest';
import { useCurrentUserId } from './user';

/** What the customer can give to friends, and the giving. */
export function useUserPromotions() {
  const dispatch = useAppDispatch();
  const userId = useCurrentUserId();
  const { promotions, state, freeBox, lead } = useAppSelector((root) => root.promotionsReducer);
  const { send } = useRequest();

  /** Tells whether it went out. While one is under way, no other is sent. */
  const give = async (request: typeof sendFreeBoxEmail | typeof sendFreeBoxLead, email: string) => {
    const answer = userId ? await send(request(userId, email)) : undefined;
    if (answer?.ok) void sendAppReview(dispatch);
    return answer?.ok ?? false;
  };

  return {
    userPromotions: promotions,
    promotionsState: state,
    fetchUserPromotions: () => {
      if (userId) dispatch(fetchPromotions(userId));
    },

    sendFreeBox: (email: string) => give(sendFreeBoxEmail, email),
    freeBoxFetchState: freeBox.fetchState,
    freeBoxError:
      freeBox.error && getFreeBoxErrors(getStringFromEntityError(getEntityError(freeBox.error))),
    freeBoxClearState: () => void dispatch(clearFreeBoxFetchState()),
    freeBoxClearError: () => void dispatch(clearFreeBoxError()),

    sendLead: (email: string) => give(sendFreeBoxLead, email),
    sendLeadFetchState: lead?.state,
    sendLeadError:
      lead?.state === STATES.ERROR ? getFreeBoxErrors(getErrorFromResponse(lead.error)) : undefined,
    leadClearState: () => void dispatch(clearFreeBoxLeadState()),
  };
}
