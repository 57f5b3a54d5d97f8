import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { LookUp } from '../contract';
import { userShape } from './shapes';
import type { ApiUser } from './types';

const hasId = shape.record({ id: shape.id });

/** For a change that shows in the customer's record. A guest's record tells nothing about it. */
export const inUserRecord = (replyFrom: (user: ApiUser) => unknown): LookUp => ({
  url: `${config.apiBaseUrl}/user`,
  expects: (reply) => hasId(reply) && userShape(reply),
  replyFrom,
});
