import { reactAfter } from '../contract';

export const walkTheStoreMiddleware = reactAfter({});
