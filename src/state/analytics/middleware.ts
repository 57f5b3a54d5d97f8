import { reactAfter } from '../contract';

export const analyticsMiddleware = reactAfter({});
