import { reactAfter } from '../contract';

export const paymentMiddleware = reactAfter({});
