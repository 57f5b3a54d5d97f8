import { reactAfter } from '../contract';

export const categoryMiddleware = reactAfter({});
