import { reactAfter } from '../contract';

export const rewardsMiddleware = reactAfter({});
