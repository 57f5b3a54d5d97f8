import { HTTPException } from 'hono/http-exception';

/** A refusal in the identity provider's own form; its client makes "auth/…" codes of it. */
export const identityError = (message: string) =>
  new HTTPException(400, {
    res: Response.json(
      { error: { code: 400, message, errors: [{ message, domain: 'global', reason: 'invalid' }] } },
      { status: 400 },
    ),
  });
