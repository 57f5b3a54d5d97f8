import { createReducer, STATES, type RequestState } from '../contract';

declare module '../contract' {
  interface RootState {
    loginReducer: LoginState;
  }
}

interface LoginState {
  /** Of the sign-in that the form started last. It stays "FETCHING" until Home opens. */
  state: RequestState;
  tokens: { accessToken: string | null };
  /** The key of the text that tells why the sign-in failed. */
  errorCode: string | null;
  /** Null until the identity is known. */
  isAuthorized: boolean | null;
  /** Grows at every sign-out; see `followSession`. */
  session: number;
}

const initialState: LoginState = {
  state: STATES.DEFAULT,
  tokens: { accessToken: null },
  errorCode: null,
  isAuthorized: null,
  session: 0,
};

export const loginReducer = createReducer<LoginState>(initialState, {
  'login/SET': (state) => ({ ...state, state: STATES.FETCHING, errorCode: null }),
  'login/ERROR': (state, { errorCode }) => ({ ...state, state: STATES.ERROR, errorCode }),
  'login/RESET': (state) => ({ ...state, state: STATES.DEFAULT, errorCode: null }),
  'login/SET_AUTHORIZATION': (state, { isAuthorized }) => ({ ...state, isAuthorized }),
  'login/CLEAR': ({ session }) => ({
    ...initialState,
    isAuthorized: false,
    session: session + 1,
  }),
  'login/SET_SIGNUP_TOKEN': (state, { tokens }) => ({ ...state, tokens, errorCode: null }),
});
