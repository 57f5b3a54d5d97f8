import { reactAfter } from '../contract';

export const couponMiddleware = reactAfter({});
