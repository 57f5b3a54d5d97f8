import { STATES, type RootState } from '../contract';

/**
 * Tells why something that follows the record was never asked for. Once it was, its own request
 * counts: a failure of the credit or of a profile change shows here too.
 */
export const selectHasUserFailed = ({ userReducer, signupReducer }: RootState): boolean =>
  userReducer.state === STATES.ERROR ||
  (!userReducer.user?.id &&
    userReducer.state !== STATES.FETCHING &&
    (!!userReducer.isMissing || signupReducer.createUser?.state === STATES.ERROR));
