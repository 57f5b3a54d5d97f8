import type { RootState } from '../contract';
import { NOT_REQUESTED, type AccountDeletion } from './reducer';

/** The deletion that the customer who is signed in has asked for. */
export const selectDeleteAccount = ({ privacyReducer, userReducer }: RootState): AccountDeletion =>
  privacyReducer.deleteAccount[String(userReducer.user?.id)] ?? NOT_REQUESTED;
