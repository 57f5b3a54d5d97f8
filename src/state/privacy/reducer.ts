import { createReducer, STATES, type Failure, type RequestState } from '../contract';

declare module '../contract' {
  interface RootState {
    privacyReducer: PrivacyState;
  }
}

/** A customer's request to delete the account. */
export interface AccountDeletion {
  state: RequestState;
  /** True once the service has accepted the request, false after a refusal. */
  status?: boolean;
  error?: Failure;
  /** The notice that the request arrived has been closed. */
  dismissed?: boolean;
}

export interface PrivacyState {
  /** By user identifier. Outlives the sign-out: a customer who comes back still sees the request. */
  deleteAccount: Readonly<Record<string, AccountDeletion>>;
}

export const NOT_REQUESTED: AccountDeletion = { state: STATES.DEFAULT };

const change = (
  state: PrivacyState,
  { userId }: { userId: number },
  changes: Partial<AccountDeletion>,
): PrivacyState => ({
  ...state,
  deleteAccount: {
    ...state.deleteAccount,
    [userId]: { ...NOT_REQUESTED, ...state.deleteAccount[userId], ...changes },
  },
});

export const privacyReducer = createReducer<PrivacyState>(
  { deleteAccount: {} },
  {
    // Of a request that is under way only a success is still heard. Until then it can be made again.
    'login/CLEAR': (slice) => ({
      ...slice,
      deleteAccount: Object.fromEntries(
        Object.entries(slice.deleteAccount).filter(([, { state }]) => state !== STATES.FETCHING),
      ),
    }),
    'user/DELETE_USER/FETCHING': (state, action) =>
      change(state, action, { state: STATES.FETCHING }),
    'user/SET_DELETE_USER': (state, action) =>
      change(state, action, { state: STATES.SUCCESS, status: true, error: undefined }),
    'user/DELETE_USER/ERROR': (state, action) =>
      change(state, action, { state: STATES.ERROR, status: false, error: action.error }),
    'user/DISMISS_DELETE_USER_MODAL': (state, action) =>
      change(state, action, { dismissed: action.dismissDeleteUserModal }),
  },
);
