import { reactAfter } from '../contract';

export const upsellMiddleware = reactAfter({});
