import { identity } from '@/services/identity';
import { isKnownCustomer } from './accountClaims';

const isToldByToken = async (isRenewed: boolean): Promise<boolean> =>
  isKnownCustomer((await identity.getTokenResult(isRenewed)).claims);

/**
 * Whether the service knows the customer who is signed in. The token at hand may be older than the
 * record, so only a renewed one proves that there is none: nobody gets a second record.
 */
export const hasUserRecord = async (): Promise<boolean> =>
  (await isToldByToken(false)) || isToldByToken(true);
