import { reactAfter } from '../contract';

export const deliveryMiddleware = reactAfter({});
