import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../contract';

declare module '../contract' {
  interface Actions {
    'user/DELETE_USER/FETCHING': Fetching & OfUser;
    'user/SET_DELETE_USER': OfUser;
    'user/DELETE_USER/ERROR': { error: Failure } & OfUser;
    'user/DISMISS_DELETE_USER_MODAL': { dismissDeleteUserModal: boolean } & OfUser;
  }
}

/** Several customers may use a phone, one after the other: each request names its own. */
interface OfUser {
  userId: number;
}

/** Asks for the account to be deleted. The service does so within a month. */
export const deleteUser = (userId: number): ActionOf<'user/DELETE_USER/FETCHING'> => ({
  type: 'user/DELETE_USER/FETCHING',
  userId,
  fetch: {
    url: `${config.apiBaseUrl}/user/${userId}`,
    verb: 'delete',
    expects: shape.anything,
    outlivesSession: true,
    nextAction: setDeleteUser,
    nextActionParams: { userId } satisfies OfUser,
    errorAction: setDeleteUserError,
  },
});

export const setDeleteUser = (
  _reply: unknown,
  { userId }: OfUser,
): ActionOf<'user/SET_DELETE_USER'> => ({ type: 'user/SET_DELETE_USER', userId });

export const setDeleteUserError = (
  error: Failure,
  { userId }: OfUser,
): ActionOf<'user/DELETE_USER/ERROR'> => ({ type: 'user/DELETE_USER/ERROR', error, userId });

/** The customer has closed the notice that the request arrived. */
export const setDismissDeleteUserModal = (
  dismissDeleteUserModal: boolean,
  userId: number,
): ActionOf<'user/DISMISS_DELETE_USER_MODAL'> => ({
  type: 'user/DISMISS_DELETE_USER_MODAL',
  dismissDeleteUserModal,
  userId,
});
