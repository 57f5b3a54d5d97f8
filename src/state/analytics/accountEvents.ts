/*
 * Turns actions about accounts, ratings and promotions into analytics events. The handlers form a
 * table by action type, which the middleware merges with its other tables and consults once the
 * action has reached the store. A handler returns the promise of its call, so that the middleware
 * can swallow a rejection. Sign-up and login name the provider as their method; the others send a
 * category and an action, mostly with a label.
 */
import { advertising } from '@/services/advertising';
import { analytics } from '@/services/analytics';
import { logAnalytics } from '@/services/analytics/logAnalytics';
import { CURRENCY } from '@/services/analytics/shopEvents';
import { eventActions, eventCategories } from '@/services/analytics/vocabulary';
import { LOGIN_PROVIDERS, type LoginProvider } from '@/services/identity/loginProviders';
import { getErrorFromResponse } from '../apiErrors';
import { entityName as RATING } from '../rating/actions';
import type { Handlers } from './types';

/**
 * The keys are the provider ids that the sign-in actions carry. An id that isn't listed counts as
 * email.
 */
const SOCIAL_PROVIDERS: Readonly<Record<string, LoginProvider>> = {
  'google.com': LOGIN_PROVIDERS.GOOGLE,
  'facebook.com': LOGIN_PROVIDERS.FACEBOOK,
  'apple.com': LOGIN_PROVIDERS.APPLE,
};

/**
 * "apple.com" gives Apple, and "password" isn't in the table and so gives email. No id, or an
 * empty one, gives null: the method is unknown.
 */
const getProviderText = (providerId?: string): LoginProvider | null =>
  providerId ? (SOCIAL_PROVIDERS[providerId] ?? LOGIN_PROVIDERS.EMAIL) : null;

export const accountEvents: Handlers = {
  'signup/SET_USER_CREATED': ({ provider }) =>
    analytics.logEvent('sign_up', { method: getProviderText(provider) }),

  'login/SET': async ({ provider }) => {
    const method = getProviderText(provider);
    // The advertiser gets no method at all where the login event below sends null. That event
    // waits until this call has succeeded.
    await advertising.logEvent('completedRegistration', {
      registrationMethod: method ?? undefined,
      currency: CURRENCY,
    });
    await analytics.logEvent('login', { method });
  },

  'login/ERROR': ({ errorCode }) =>
    logAnalytics(eventCategories.LOGIN_ERROR, eventActions.SUBMIT, errorCode),

  'forgotPassword/SET': () =>
    logAnalytics(eventCategories.FORGOT_PASSWORD, eventActions.SUBMIT, 'success'),

  'forgotPassword/ERROR': ({ error }) =>
    logAnalytics(eventCategories.FORGOT_PASSWORD, eventActions.FORGOT_PASSWORD.Error, error),

  'user/SET_AVAILABLE_CYCLE_DATE/ERROR': ({ error }) =>
    logAnalytics(
      eventCategories.DELIVERY_ADDRESS_ERROR,
      eventActions.FORM_ERROR.INVALID_POSTAL_CODE_FOR_DELIVERY,
      getErrorFromResponse(error),
    ),

  'user/USER_ADDRESS_ERROR/ERROR': () =>
    logAnalytics(
      eventCategories.DELIVERY_ADDRESS_ERROR,
      eventActions.FLEX_UPSELL.ADDRESS_SAVE_ERROR,
      'Saving address error',
    ),

  'paymentInfo/ERROR': () =>
    logAnalytics(
      eventCategories.PAYMENT_SET_ERROR,
      eventActions.FLEX_UPSELL.PAYMENT_SAVE_ERROR,
      'Saving payment info error',
    ),

  'rating/POST_RATINGS_SUCCESS': () =>
    logAnalytics(eventCategories.PRODUCT_RATING, eventActions.SUBMIT),

  // Putting a rating off leaves no other trace in the store.
  'expiry/EXPIRY_SET': ({ entityName }) =>
    entityName === RATING
      ? logAnalytics(eventCategories.PRODUCT_RATING, eventActions.SKIP)
      : undefined,

  'promotions/FREE_BOX_LEAD_FETCHING': () =>
    logAnalytics(
      eventCategories.PROMOTIONS,
      eventActions.PROMOTIONS.SEND_FREEBOX_LEAD,
      'Send new freebox lead',
    ),
};
