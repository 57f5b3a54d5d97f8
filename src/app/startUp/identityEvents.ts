import { crashReporter } from '../../services/crashReporter';
import type { Identity, IdentityService } from '../../services/identity';
import { dynamicPageQuery } from '../../services/content';
import { STATES, type StoreAccess } from '../../state/contract';
import { loginAsGuest, setAuthorization } from '../../state/login/actions';
import { DEFAULT_POSTAL_CODE } from '../../state/location/defaults';
import { fetchRewardsContent } from '../../state/rewards/actions';
import { hasUserRecord } from '../../state/signup/hasUserRecord';
import { createUser } from '../../state/signup/actions';
import { UPSELL_STEPS } from '../../state/upsell/steps';
import { fetchUser, setUserAnonymous } from '../../state/user/actions';
import { toError } from '../../state/toError';

/** Events come in bursts; only the last one of a burst says who is there. */
const QUIET_TIME = 500;

type ObservableStore = StoreAccess & { subscribe(listener: () => void): unknown };

/**
 * Decides who the customer is at every identity event. Gives a function that decides again where that
 * is open, for when the app comes back: the first attempt may have failed off line.
 */
export function followIdentity(store: ObservableStore, identity: IdentityService): () => void {
  /** Somebody is signed in, but we could not find out whether the service knows them. */
  let isUndecided = false;
  let isGuestOnTheWay = false;

  const loadCustomer = async (customer: Identity) => {
    const { dispatch, getState } = store;
    const postalCode = getState().locationReducer.location?.postal;
    try {
      isUndecided = false;
      if (await hasUserRecord()) {
        dispatch(fetchUser({ params: { postal_code: postalCode ?? DEFAULT_POSTAL_CODE } }));
      } else {
        const { uid, email, providerData } = customer;
        dispatch(
          createUser(
            { firebase_id: uid, email, fsa: postalCode?.slice(0, 3) },
            providerData[0]?.providerId,
          ),
        );
      }
    } catch (error) {
      isUndecided = true;
      crashReporter.recordError(toError(error), 'identity-claims');
    }
  };

  const signInAsGuest = async () => {
    if (isGuestOnTheWay) return;
    isGuestOnTheWay = true;
    try {
      await loginAsGuest(store.dispatch);
    } catch (error) {
      crashReporter.recordError(toError(error), 'guest-sign-in');
      store.dispatch(setUserAnonymous(true));
    } finally {
      isGuestOnTheWay = false;
    }
  };

  const decide = (current: Identity | null) => {
    const { dispatch, getState } = store;
    const { userReducer, navigationReducer, upsellReducer, locationReducer } = getState();
    if (userReducer.isLoggingOut) return;
    if (!current) {
      void signInAsGuest();
      return;
    }
    const provider = current.providerData[0]?.providerId;
    dispatch(setUserAnonymous(current.isAnonymous));
    dispatch(setAuthorization({ provider, isAuthorized: true }));
    if (!current.isAnonymous) {
      void loadCustomer(current);
      return;
    }
    const isCreatingAccount =
      navigationReducer.screenName === 'Upsell' &&
      upsellReducer.currentStep === UPSELL_STEPS.CREATE_ACCOUNT;
    if (isCreatingAccount) return;
    const postalCode = locationReducer.location?.postal ?? DEFAULT_POSTAL_CODE;
    dispatch(fetchUser({ params: { postal_code: postalCode } }));
  };

  let timer: ReturnType<typeof setTimeout> | undefined;
  const inAMoment = (act: () => void) => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      timer = undefined;
      act();
    }, QUIET_TIME);
  };

  identity.onAuthStateChanged((current) =>
    inAMoment(() => {
      store.dispatch(fetchRewardsContent(dynamicPageQuery('app-rewards-screen')));
      decide(current);
    }),
  );

  const decideIfOpen = () => {
    const current = identity.currentUser();
    const { signupReducer, userReducer } = store.getState();
    const isNotCreated = signupReducer.createUser?.state === STATES.ERROR;
    const isNotLoaded = !userReducer.user && userReducer.state === STATES.ERROR;
    if (!current || isUndecided || isNotCreated || isNotLoaded) decide(current);
  };

  // A slow sign-out outlasts the event that it causes, which then finds it still under way.
  let wasLoggingOut = false;
  store.subscribe(() => {
    const isLoggingOut = !!store.getState().userReducer.isLoggingOut;
    if (wasLoggingOut && !isLoggingOut && !timer) inAMoment(decideIfOpen);
    wasLoggingOut = isLoggingOut;
  });

  return decideIfOpen;
}
