import { reactAfter } from '../contract';

export const ratingMiddleware = reactAfter({});
