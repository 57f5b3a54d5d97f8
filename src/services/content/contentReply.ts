import type { CmsContentModel } from './types';

/** A reply that holds content. Parts of it may be missing, with the reason in `errors`. */
export interface ContentReply {
  data: CmsContentModel;
}

interface AnyReply {
  data?: CmsContentModel | null;
  errors?: readonly { message?: string }[];
}

const holdsContent = (reply: AnyReply | undefined): reply is ContentReply =>
  !!reply?.data && Object.values(reply.data).some((field) => field !== null);

/**
 * The service reports its own errors with status 200 and no content. Such a reply is a failure: taken
 * for an answer, it would replace the content that is held.
 */
export function requireContent(reply: AnyReply | undefined): ContentReply {
  if (holdsContent(reply)) return reply;
  throw new Error(`No content: ${reply?.errors?.[0]?.message ?? 'the reply is empty'}`);
}
