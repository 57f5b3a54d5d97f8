/*
 * Posts a visitor's details as a lead and carries the outcome back as actions. `joinWaitlist`
 * hands the reply to `setJoinWaitlist` and a failure to `setJoinWaitlistError`;
 * `clearJoinWaitlist` is sent apart from any request.
 */
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../../contract';

declare module '../../contract' {
  interface Actions {
    'user/JOIN_WAITLIST/FETCHING': Fetching;
    'user/SET_JOIN_WAITLIST': { waitlist: unknown };
    'user/JOIN_WAITLIST_ERROR/ERROR': { error: Failure };
    'user/CLEAR_JOIN_WAITLIST': {};
  }
}

/** Asks to be told when prepared meals are delivered to the area. */
export const joinWaitlist = ({
  email,
  fsa,
  language,
}: {
  /**
   * The one field named in `requiredParams`; `fsa` and `language` are required by the type alone.
   */
  email: string;
  /** First three characters of the postal code. */
  fsa: string;
  language: string;
}): ActionOf<'user/JOIN_WAITLIST/FETCHING'> => ({
  type: 'user/JOIN_WAITLIST/FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/user/lead`,
    verb: 'post',
    params: { email, fsa, language, metadata: { source: 'heat-and-eat' } },
    requiredParams: ['email'],
    expects: shape.anything,
    nextAction: setJoinWaitlist,
    errorAction: setJoinWaitlistError,
  },
});

/**
 * The reply is passed on as it came. Because the request accepts any shape, code that reads
 * `waitlist` has to check it first.
 */
export const setJoinWaitlist = (waitlist: unknown): ActionOf<'user/SET_JOIN_WAITLIST'> => ({
  type: 'user/SET_JOIN_WAITLIST',
  waitlist,
});

export const setJoinWaitlistError = (
  error: Failure,
): ActionOf<'user/JOIN_WAITLIST_ERROR/ERROR'> => ({
  type: 'user/JOIN_WAITLIST_ERROR/ERROR',
  error,
});

/**
 * Carries no payload: the type alone tells the reducer what to do.
 */
export const clearJoinWaitlist = (): ActionOf<'user/CLEAR_JOIN_WAITLIST'> => ({
  type: 'user/CLEAR_JOIN_WAITLIST',
});
