import { crashReporter } from '@/services/crashReporter';
import type { Identity, IdentityService } from '@/services/identity';
import { dynamicPageQuery } from '@/services/content';
import { STATES, type StoreAccess } from '@/state/contract';
import { clearToken, loginAsGuest, setAuthorization } from '@/state/login/actions';
import { DEFAULT_POSTAL_CODE } from '@/state/location/defaults';
import { fetchRewardsContent } from '@/state/rewards/actions';
import { loadCustomer } from '@/state/signup/loadCustomer';
import { UPSELL_STEPS } from '@/state/upsell/steps';
import { fetchUser, setUserAnonymous, setUserError } from '@/state/user/actions';
import { selectHasUserFailed } from '@/state/user/selectHasUserFailed';
import { toError } from '@/utilities/toError';

/** Events come in bursts; only the last one of a burst says who is there. */
const QUIET_TIME = 500;

/** So soon after a guest could not be signed in, what happens in the store is a part of that failure. */
const PAUSE = 1_000;

type ObservableStore = StoreAccess & { subscribe(listener: () => void): unknown };

/**
 * Decides who the customer is at every identity event. Gives a function that makes up for what failed
 * of it, for when the app comes back: it may have been started off line.
 */
export function followIdentity(store: ObservableStore, identity: IdentityService): () => void {
  let isGuestOnTheWay = false;
  /** Since when nobody is there, not even a guest: the service could not be reached. */
  let missingSince: number | undefined;
  /** Until then nobody seems to be signed in, while the last identity is still being restored. */
  let hasBeenTold = false;

  const postalCode = () => store.getState().locationReducer.location?.postal;

  const loadUser = () =>
    store.dispatch(fetchUser({ params: { postal_code: postalCode() ?? DEFAULT_POSTAL_CODE } }));

  /** Where we could not find out whether the service knows them, that is a read that has failed. */
  const findCustomer = async (customer: Identity, hasFailedBefore = false) => {
    if (await loadCustomer(store, customer, hasFailedBefore)) return;
    const repeat = () => {
      const isStillHere = identity.currentUser()?.uid === customer.uid;
      if (isStillHere && selectHasUserFailed(store.getState())) void findCustomer(customer, true);
    };
    store.dispatch({ type: 'KEEP_FAILED_READ', name: 'customer', repeat });
  };

  const signInAsGuest = async () => {
    if (isGuestOnTheWay) return;
    isGuestOnTheWay = true;
    missingSince = undefined;
    try {
      await loginAsGuest(store.dispatch);
    } catch (error) {
      crashReporter.recordError(toError(error), 'guest-sign-in');
      // Told once: Home asks for its invitation then, whose failure would begin all this again.
      if (!store.getState().userReducer.isAnonymous) store.dispatch(setUserAnonymous(true));
      missingSince = performance.now();
      // What waits for the record says that it can't be had, and offers another try.
      store.dispatch(setUserError(error));
    } finally {
      isGuestOnTheWay = false;
    }
  };

  const decide = (current: Identity | null) => {
    const { dispatch, getState } = store;
    const { userReducer, navigationReducer, upsellReducer } = getState();
    if (userReducer.isLoggingOut) return;
    const holdsCustomer = userReducer.isAnonymous === false;
    if (holdsCustomer && (!current || current.isAnonymous)) {
      // Their session ended elsewhere: at the identity provider, or in another tab. What is left of
      // it is cleared as at any sign-out, which ends as a guest.
      dispatch(clearToken());
      return;
    }
    if (!current) {
      void signInAsGuest();
      return;
    }
    const provider = current.providerData[0]?.providerId;
    dispatch(setUserAnonymous(current.isAnonymous));
    dispatch(setAuthorization({ provider, isAuthorized: true }));
    if (!current.isAnonymous) {
      void findCustomer(current);
      return;
    }
    const isCreatingAccount =
      navigationReducer.screenName === 'Upsell' &&
      upsellReducer.currentStep === UPSELL_STEPS.CREATE_ACCOUNT;
    if (!isCreatingAccount) loadUser();
  };

  let timer: ReturnType<typeof setTimeout> | undefined;
  const inAMoment = (act: () => void) => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      timer = undefined;
      act();
    }, QUIET_TIME);
  };

  identity.onAuthStateChanged((current) => {
    hasBeenTold = true;
    missingSince = undefined;
    inAMoment(() => {
      store.dispatch(fetchRewardsContent(dynamicPageQuery('app-rewards-screen')));
      decide(current);
    });
  });

  const finishIdentity = () => {
    const { signupReducer, userReducer } = store.getState();
    if (!hasBeenTold || userReducer.isLoggingOut) return;
    const current = identity.currentUser();
    const isNotCreated = signupReducer.createUser?.state === STATES.ERROR;
    if (!current) decide(current);
    else if (!current.isAnonymous && isNotCreated) void findCustomer(current);
  };

  let wasLoggingOut = false;
  store.subscribe(() => {
    const { isLoggingOut, state } = store.getState().userReducer;
    // A slow sign-out outlasts the event that it causes, which then finds it still under way.
    if (wasLoggingOut && !isLoggingOut && !timer) inAMoment(finishIdentity);
    wasLoggingOut = isLoggingOut;
    if (missingSince === undefined) return;
    // Whatever they do next, most requests are refused until they are somebody.
    const isNews = state === STATES.FETCHING || performance.now() - missingSince > PAUSE;
    if (isNews) void signInAsGuest();
  });

  return finishIdentity;
}
