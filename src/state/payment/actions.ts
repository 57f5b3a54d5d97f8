import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../contract';

declare module '../contract' {
  interface Actions {
    'paymentInfo/FETCHING': Fetching;
    /** Without a card when the customer has none. */
    'paymentInfo/SET': { userCard?: ApiCard };
    'paymentInfo/ERROR': { error: Failure };
    'paymentInfo/CLEAR': {};
  }
}

/** The card on file as the service sends it. */
export interface ApiCard {
  id: number | string;
  last4?: string;
  brand?: string;
  name?: string;
  exp_year: number;
  exp_month: number;
  billing_address?: {
    address_line1?: string;
    address_city?: string;
    address_state?: string;
    address_postalCode?: string;
    address_zip?: string;
  };
}

export const fetchUserCard = (userId: number): ActionOf<'paymentInfo/FETCHING'> => ({
  type: 'paymentInfo/FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/user/${userId}/card`,
    expects: shape.listOf(shape.record({ id: shape.id })),
    nextAction: setUserCards,
    errorAction: setUserCardError,
  },
});

/** The service answers with a list, of which the first is the card on file. */
export const setUserCards = ([userCard]: readonly ApiCard[]): ActionOf<'paymentInfo/SET'> => ({
  type: 'paymentInfo/SET',
  userCard,
});

export const setUserCardError = (error: Failure): ActionOf<'paymentInfo/ERROR'> => ({
  type: 'paymentInfo/ERROR',
  error,
});

export const clearPayment = (): ActionOf<'paymentInfo/CLEAR'> => ({ type: 'paymentInfo/CLEAR' });
