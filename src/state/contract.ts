/**
 * What the store, its slices and its middlewares agree on. This module imports nothing, so everybody
 * can import it. A slice adds its state and its actions to the two registers below, in its own files:
 *
 *     declare module '../contract' {
 *       interface RootState { navigationReducer: NavigationState }
 *       interface Actions { 'navigation/SET_SCREEN': CurrentScreen }
 *     }
 *
 * From then on every reducer and middleware can name the action, and a misspelt one does not compile.
 */

/** The whole state: one slice a key. */
export interface RootState {}

/** The fields of every action of the app, by its type. */
export interface Actions {
  /** The saved slices are back. Dispatched by the persistence layer. */
  'persist/REHYDRATE': { key?: string; payload?: Partial<RootState>; err?: unknown };
  /** Asks for the home page and every category's products of the selected delivery date. */
  FETCH_ALL_PRODUCTS: { deliveryDate?: string };
  /** What could not be read is asked for again, as whenever another page opens. */
  REPEAT_FAILED_READS: {};
  /** The same for what a vendor's client reads, and not one of our requests. */
  KEEP_FAILED_READ: { name: string; repeat: () => void };
}

export type ActionType = keyof Actions;

/** How long the answer of a request counts as fresh, and under which name. */
export interface ExpiryOptions {
  entityName: string;
  /** Lifetime to record after success; without it the request is tested but never recorded. */
  expiryInMs?: number;
  /** The request always goes out and records the entity afresh. */
  isPassThrough?: boolean;
}

interface ActionOptions {
  expiryOptions?: ExpiryOptions;
  /** Where the request was started, for whoever reacts to its outcome. */
  eventOrigin?: string;
  /** The same request once more. The reducers hear of it; whoever reacts has done so already. */
  isRetry?: boolean;
  /** Set on a read that is repeated, and on its next failure, so that nobody is told twice. */
  hasFailedBefore?: boolean;
}

export const isRetry = (action: AppAction): boolean => 'isRetry' in action && !!action.isRetry;

/**
 * The middlewares know a request by "FETCHING" in its name. Under another name it would never be
 * sent, so it has none here, and its action creator does not compile.
 */
type NameOf<T extends ActionType> = Actions[T] extends Fetching
  ? Extract<T, `${string}${typeof FETCH_SUFFIXES.FETCHING}${string}`>
  : T;

export type ActionOf<T extends ActionType> = { type: NameOf<T> } & Actions[T] & ActionOptions;

/** Dispatched in place of a request whose last answer is still fresh. */
export type CachedNotice = { type: `CACHED: ${string}` };

export type RegisteredAction = { [T in ActionType]: ActionOf<T> }[ActionType];
export type AppAction = RegisteredAction | CachedNotice;

/** A failure is known by "ERROR" in its name: it is then reported, and not taken for an answer. */
export type FailureAction = Extract<
  RegisteredAction,
  { type: `${string}${typeof FETCH_SUFFIXES.ERROR}${string}` }
>;

export type Dispatch = (action: AppAction) => void;

export interface StoreAccess {
  dispatch: Dispatch;
  getState: () => RootState;
}

export type AppMiddleware = (
  store: StoreAccess,
) => (next: (action: AppAction) => void) => (action: AppAction) => void;

/** The state that slices keep beside each fetched entity. */
export const STATES = {
  FETCHING: 'FETCHING',
  ERROR: 'ERROR',
  DEFAULT: 'DEFAULT',
  SUCCESS: 'SUCCESS',
} as const;
export type RequestState = (typeof STATES)[keyof typeof STATES];

/** What marks the type of a request and that of its failure. */
export const FETCH_SUFFIXES = { FETCHING: 'FETCHING', ERROR: 'ERROR' } as const;

/** A failed call, as it travels through the app: never headers, tokens or bodies that we sent. */
export interface ApiError {
  message: string;
  response?: { status: number; data: unknown };
}

/** The request was answered, but lacked a parameter that it needs. */
export interface MissingParams {
  hasRequiredParams: false;
}

export type Failure = ApiError | MissingParams;

export type FetchParams = Readonly<Record<string, unknown>>;

/** A read that tells what became of a change whose answer was lost. No slice hears of it. */
export interface LookUp {
  url: string;
  params?: FetchParams;
  none?: unknown;
  numbers?: readonly string[];
  leavesOut?: (reply: unknown) => unknown;
  expects: (reply: unknown) => boolean;
  /**
   * What stands in for the change's reply if `now` shows that it was made; else something false. Once the
   * service has answered the change, that `answer` tells how it spells what was sent.
   */
  replyFrom(now: unknown, before: unknown, answer?: unknown): unknown;
  /** The change shows only as a difference, so the same is read before it is sent. */
  needsBefore?: boolean;
  /** What it would read then, where that is known: it is not asked for. */
  before?: unknown;
  /** Which dish or week the change is about, where its address tells of several. */
  about?: string;
  /** Whether a reply from another address shows what was there before the change. */
  isLackedBy?(reply: unknown): boolean;
}

/** One call of the service. `nextAction` and `errorAction` turn its outcome into an action. */
export interface FetchRequest {
  url: string;
  verb?: 'get' | 'post' | 'patch' | 'delete';
  /** The query of get and delete, the JSON body of post and patch. */
  params?: FetchParams;
  headers?: Readonly<Record<string, string>>;
  /**
   * For what a person may not have: the reply that stands for having none. The service says so with a
   * 404, with null, or with an empty list or record.
   */
  none?: unknown;
  /** Where the reply holds numbers, which may come as texts, in the words of `utilities/numbers`. */
  numbers?: readonly string[];
  /** Gives the reply without the broken entries of its lists, as everybody then gets it. */
  leavesOut?: (reply: unknown) => unknown;
  /**
   * What is read of the reply, in the words of `utilities/shapes`. A reply that lacks it ends in
   * `errorAction`, and what the slice holds stays.
   */
  expects: (reply: unknown) => boolean;
  nextAction(reply: unknown, nextActionParams: unknown): RegisteredAction;
  errorAction(error: Failure, nextActionParams: unknown): FailureAction;
  nextActionParams?: unknown;
  requiredParams?: readonly string[];
  /** For a request that is no "get", and changes nothing all the same. */
  isRead?: boolean;
  /** A person asks, is told when that fails, and asks again by hand if she still wants to know. */
  isAskedByHand?: boolean;
  /** It brings up to date what may have changed elsewhere: not within a minute of the same read. */
  canWait?: boolean;
  /** How often it was sent again. Requests that start at 2 are sent again less often. */
  retries?: number;
  /** The status that the last try failed with. */
  lastStatus?: number;
  /** The same request as it was first sent, in each further try. */
  firstTry?: FetchAction;
  /** False for what must not happen twice: it is not sent again after a server error. */
  isIdempotent?: boolean;
  /** For a change that can be read back: it does not count as failed when it was made after all. */
  lookUp?: LookUp;
  /** A change that may alter anything, such as other weeks, totals or offers: all is read again some seconds later. */
  reachesFar?: boolean;
  /** The success names its customer, and counts also when they have signed out meanwhile. */
  outlivesSession?: boolean;
  /** True for what anybody may ask: it does not wait until we know who is there. */
  isPublic?: boolean;
  /**
   * Set by `ask`. Called once, when the slices have taken the action that ends the request; without
   * an action when it ended and they were told nothing.
   */
  onEnd?: (action?: AppAction) => void;
}

/** The fields that make an action a request: `'user/FETCHING': Fetching`. */
export interface Fetching {
  fetch: FetchRequest;
}

/** An action that asks for a call of the service. */
export type FetchAction = Extract<AppAction, Fetching>;

type Handlers<State> = {
  readonly [T in ActionType]?: (state: State, action: ActionOf<T>) => State;
};

/** A reducer as a table from action type to the function that gives the new slice. */
export function createReducer<State>(initialState: State, handlers: Handlers<State>) {
  const byType = new Map(Object.entries(handlers)) as Map<
    string,
    (state: State, action: AppAction) => State
  >;
  return (state: State | undefined, action: AppAction): State => {
    const current = state ?? initialState;
    const handler = byType.get(action.type);
    return handler ? handler(current, action) : current;
  };
}

type Reactions = {
  readonly [T in ActionType]?: (action: ActionOf<T>, store: StoreAccess) => void;
};

/** A middleware that lets the reducers and everything behind it act first, then reacts once. */
export function reactAfter(reactions: Reactions): AppMiddleware {
  const byType = new Map(Object.entries(reactions)) as Map<
    string,
    (action: AppAction, store: StoreAccess) => void
  >;
  return (store) => (next) => (action) => {
    next(action);
    if (!isRetry(action)) byType.get(action.type)?.(action, store);
  };
}
