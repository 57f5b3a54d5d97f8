import { reactAfter } from '../contract';

export const cartMiddleware = reactAfter({});
