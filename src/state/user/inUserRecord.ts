import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { LookUp } from '../contract';
import { userRecord } from './shapes';
import type { ApiUser } from './types';

const hasId = shape.record({ id: shape.id });

/** For a change that shows in the customer's record. A guest's record tells nothing about it. */
export const inUserRecord = <Answer>(
  replyFrom: (user: ApiUser, answer?: Answer) => unknown,
): LookUp => ({
  url: `${config.apiBaseUrl}/user`,
  ...userRecord,
  expects: (reply) => hasId(reply) && userRecord.expects(reply),
  replyFrom: (user: ApiUser, _before, answer?: Answer) => replyFrom(user, answer),
});
