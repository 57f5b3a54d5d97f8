import { Platform } from 'react-native';

import { crashReporter } from '@/services/crashReporter';
import type { Identity, IdentityService } from '@/services/identity';
import { dynamicPageQuery } from '@/services/content';
import { toast } from '@/services/toast';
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

/** This soon after a guest sign-in has failed, changes in the store are still part of that failure. */
const PAUSE = 1_000;

type ObservableStore = StoreAccess & { subscribe(listener: () => void): unknown };

/**
 * Decides at every identity event who the customer is. Gives a function that tries again what has failed of
 * that, for when the app comes back: it may have been started offline.
 */
export function followIdentity(store: ObservableStore, identity: IdentityService): () => void {
  let isGuestOnTheWay = false;
  /** Since when nobody is there, not even a guest: the service could not be reached. */
  let missingSince: number | undefined;
  /** False while the last identity is still being restored: nobody seems to be signed in then. */
  let hasBeenTold = false;

  const postalCode = () => store.getState().locationReducer.location?.postal;

  const loadUser = () =>
    store.dispatch(fetchUser({ params: { postal_code: postalCode() ?? DEFAULT_POSTAL_CODE } }));

  /** If we can't find out whether the service knows the customer, that counts as a failed read. */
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
      // Only once: Home then asks for its invitation, and if that fails, all this would start again.
      if (!store.getState().userReducer.isAnonymous) store.dispatch(setUserAnonymous(true));
      missingSince = performance.now();
      // What waits for the record then says that it couldn't be loaded, and offers another try.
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
      // it is cleared as at any sign-out, which ends as a guest. A browser says nothing: the customer may
      // have signed out in another tab.
      if (!current && Platform.OS !== 'web') toast.show({ type: 'error' });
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
    // Most requests are refused while nobody is signed in, so the next thing that happens signs a guest in.
    const isNews = state === STATES.FETCHING || performance.now() - missingSince > PAUSE;
    if (isNews) void signInAsGuest();
  });

  return finishIdentity;
}
