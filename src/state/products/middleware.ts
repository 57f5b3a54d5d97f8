import { reactAfter } from '../contract';

export const productsMiddleware = reactAfter({});
