import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

/** What the app finds in a refused request beside the status. */
export const refusalBody = (code: string, meta?: Record<string, unknown>) => ({
  entityError: { errors: [code], ...(meta && { meta }) },
});

/** `throw refusal(400, 'coupon-expired')` ends a request to the API in the form the app knows. */
export const refusal = (
  status: ContentfulStatusCode,
  code = 'generic',
  meta?: Record<string, unknown>,
) => new HTTPException(status, { res: Response.json(refusalBody(code, meta), { status }) });
