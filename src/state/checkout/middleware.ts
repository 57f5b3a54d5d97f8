import { reactAfter } from '../contract';

export const checkoutMiddleware = reactAfter({});
