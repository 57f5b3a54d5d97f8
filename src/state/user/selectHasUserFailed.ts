import { STATES, type RootState } from '../contract';

/**
 * Tells why something that follows the record was never asked for. Once it was, its own request
 * counts: a failure of a profile change shows here too.
 */
export const selectHasUserFailed = ({ userReducer, signupReducer }: RootState): boolean =>
  userReducer.state === STATES.ERROR ||
  (userReducer.state !== STATES.FETCHING &&
    (userReducer.isLoaded === false ||
      (!userReducer.user?.id && signupReducer.createUser?.state === STATES.ERROR)));
