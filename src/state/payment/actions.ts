import { config } from '@/services/config';
import { encodePathSegment } from '@/utilities/encodePathSegment';
import { shape } from '@/utilities/shapes';
import { isSameId } from '@/utilities/text';
import type { ActionOf, Failure, LookUp } from '../contract';
import { brokenEntries } from '../readable';
import type { PendingProfileUpdate } from './pendingProfileUpdate';

declare module '../contract' {
  interface Actions {
    'paymentInfo/FETCHING': Fetching;
    'checkout/ADD_USER_CREDIT_CARD_FETCHING': Fetching;
    /** Without a card when the customer has none. */
    'paymentInfo/SET': { userCard?: ApiCard } & SaveFlags & SavePurpose;
    'paymentInfo/ERROR': { error: Failure } & SaveFlags;
    /** Without one, nothing waits for the card any more. */
    'paymentInfo/SET_PENDING_PROFILE_UPDATE': { update?: PendingProfileUpdate };
    'paymentInfo/CLEAR': {};
    'paymentInfo/CLEAR_PAYMENT_FETCH_STATE': {};
    'paymentInfo/CLEAR_PAYMENT_INFO_ERROR': {};
  }
}

/** How a save ended. Reading the card sets neither. */
interface SaveFlags {
  cardAdded?: boolean;
  stripeError?: boolean;
}

export interface SavePurpose {
  /** A new address or phone number waits for this card. */
  isAddressValidation?: boolean;
  isReactivation?: boolean;
}

/** Set for a save, and absent for a read. */
interface SaveAttempt {
  isAddCreditCard?: boolean;
}

/** The card on file as the service sends it. */
export interface ApiCard {
  id: number | string;
  last4?: string;
  brand?: string;
  name?: string;
  exp_year?: number | string;
  exp_month?: number | string;
  billing_address?: {
    address_line1?: string;
    address_city?: string;
    address_state?: string;
    address_postalCode?: string;
    address_zip?: string;
  };
}

const aCard = shape.record({ id: shape.id });

const cardsOf = (userId: number) => ({
  url: `${config.apiBaseUrl}/user/${userId}/card`,
  none: [],
  leavesOut: brokenEntries(aCard, 'Cards'),
  expects: shape.listOf(aCard),
});

export const fetchUserCard = (userId: number): ActionOf<'paymentInfo/FETCHING'> => ({
  type: 'paymentInfo/FETCHING',
  fetch: {
    ...cardsOf(userId),
    nextAction: setUserCards,
    errorAction: setUserCardError,
  },
});

/** The service answers with a list, of which the first is the card on file. */
export const setUserCards = ([userCard]: readonly ApiCard[]): ActionOf<'paymentInfo/SET'> => ({
  type: 'paymentInfo/SET',
  userCard,
});

export const setUserCardError = (
  error: Failure,
  params?: SaveAttempt,
): ActionOf<'paymentInfo/ERROR'> => ({
  type: 'paymentInfo/ERROR',
  error,
  ...(params?.isAddCreditCard && { cardAdded: false, stripeError: true }),
});

const MARKS_OF_A_CARD = ['id', 'last4', 'exp_year', 'exp_month'] as const;

const isSameCard = (one?: ApiCard, other?: ApiCard): boolean =>
  MARKS_OF_A_CARD.every((mark) => isSameId(one?.[mark], other?.[mark]));

/** If the same card is entered again, this can't tell whether it was saved. That does no harm. */
const inCardOnFile = (userId: number): LookUp => ({
  ...cardsOf(userId),
  needsBefore: true,
  replyFrom: ([card]: readonly ApiCard[], [former]: readonly ApiCard[], saved?: ApiCard) =>
    (saved ? isSameCard(card, saved) : !isSameCard(card, former)) && card,
});

interface CardSaveRequest extends SavePurpose {
  /** From the payment provider. It stands for the card. */
  token: { id: string };
  userId: number;
  /** The cards on file, if they were read a moment ago. */
  known?: readonly ApiCard[];
}

const saving = ({
  userId,
  known,
  isAddressValidation = false,
  isReactivation = false,
}: Omit<CardSaveRequest, 'token'>) => ({
  // A token can only be used once.
  isIdempotent: false,
  expects: aCard,
  lookUp: { ...inCardOnFile(userId), before: known },
  nextAction: setNewUserCard,
  errorAction: setUserCardError,
  nextActionParams: {
    isAddCreditCard: true,
    isAddressValidation,
    isReactivation,
  } satisfies SavePurpose & SaveAttempt,
});

export const addUserCreditCard = ({
  token,
  ...save
}: CardSaveRequest): ActionOf<'checkout/ADD_USER_CREDIT_CARD_FETCHING'> => ({
  type: 'checkout/ADD_USER_CREDIT_CARD_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/card`,
    verb: 'post',
    params: { stripe_card_token: token.id, user_id: save.userId },
    ...saving(save),
  },
});

export const updateUserCreditCard = ({
  token,
  cardId,
  ...save
}: CardSaveRequest & {
  cardId: ApiCard['id'];
}): ActionOf<'checkout/ADD_USER_CREDIT_CARD_FETCHING'> => ({
  type: 'checkout/ADD_USER_CREDIT_CARD_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/card/${encodePathSegment(cardId)}`,
    verb: 'patch',
    params: { stripe_card_token: token.id },
    ...saving(save),
  },
});

export const setNewUserCard = (
  userCard: ApiCard,
  { isAddressValidation, isReactivation }: SavePurpose = {},
): ActionOf<'paymentInfo/SET'> => ({
  type: 'paymentInfo/SET',
  userCard,
  isAddressValidation,
  isReactivation,
  cardAdded: true,
  stripeError: false,
});

export const setPendingProfileUpdate = (
  update?: PendingProfileUpdate,
): ActionOf<'paymentInfo/SET_PENDING_PROFILE_UPDATE'> => ({
  type: 'paymentInfo/SET_PENDING_PROFILE_UPDATE',
  update,
});

export const clearPayment = (): ActionOf<'paymentInfo/CLEAR'> => ({ type: 'paymentInfo/CLEAR' });

export const clearPaymentError = (): ActionOf<'paymentInfo/CLEAR_PAYMENT_INFO_ERROR'> => ({
  type: 'paymentInfo/CLEAR_PAYMENT_INFO_ERROR',
});

export const clearPaymentFetchState = (): ActionOf<'paymentInfo/CLEAR_PAYMENT_FETCH_STATE'> => ({
  type: 'paymentInfo/CLEAR_PAYMENT_FETCH_STATE',
});
