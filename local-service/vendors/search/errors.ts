import { HTTPException } from 'hono/http-exception';

/** Ends a search in the form that the vendor's client turns into an error of its own. */
export const searchError = (status: 400 | 403 | 404, message: string) =>
  new HTTPException(status, { message, res: Response.json({ message, status }, { status }) });
