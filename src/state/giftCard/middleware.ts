import { reactAfter } from '../contract';

export const giftCardMiddleware = reactAfter({});
