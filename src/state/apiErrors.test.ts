/*
 * Checks how a failed request becomes a text, a code and an alert for the customer. `refusal`
 * wraps an entity error in a 422 answer, while the offline case has no `response` at all, which
 * sends the helpers down their other path.
 */
import type { ApiError } from './contract';
import {
  getEntityError,
  getError,
  getErrorFromResponse,
  getStringFromEntityError,
} from './apiErrors';

const refusal = (entityError?: unknown): ApiError => ({
  message: 'Request failed with status code 422',
  response: { status: 422, data: { entityError } },
});

// In order: the first of a list, a list within a list (two unwrappings, the most that are done),
// an empty `error` passed over for `message`, plain text kept as it is, and nothing for nothing.
test.each([
  [{ errors: ['coupon-expired', 'other'] }, 'coupon-expired'],
  [{ errors: [['coupon-expired']] }, 'coupon-expired'],
  [{ error: '', message: 'No such coupon' }, 'No such coupon'],
  ['as text', 'as text'],
  [undefined, undefined],
])('reads the text of the entity error %j', (entityError, text) => {
  expect(getStringFromEntityError(entityError)).toBe(text);
});

test('a failure without an answer is its own entity error and has no code', () => {
  const offline = { message: 'Network request failed' };
  expect(getEntityError(offline)).toBe(offline);
  expect(getErrorFromResponse(offline, 'fallback')).toBe('fallback');
  expect(getError(offline)).toBe(offline);
});

describe('the alert of a failure', () => {
  const alertOf = (code: string, firstAvailableDate?: string) => {
    const info = getError(refusal({ errors: [code] }), firstAvailableDate);
    // Without a code `getError` hands back the failure itself; throwing here also narrows the type
    // for the callers.
    if (!('alert' in info)) throw new Error('There is no alert');
    return info;
  };

  test('is found whatever the case and the first blank of its code', () => {
    // 'Item exception' is put in lower case, then its first blank becomes an underscore:
    // 'item_exception'.
    expect(alertOf('Item exception')).toEqual({
      code: 'item_exception',
      alert: {
        title: 'Sorry! Your order didn’t go through!',
        description: expect.stringContaining('no longer be available'),
      },
    });
  });

  test('is the generic one for a code without its own', () => {
    // Only the texts are generic; the code stays the one that the service gave.
    expect(alertOf('who_knows')).toEqual({ ...alertOf('generic'), code: 'who_knows' });
    // Every plain object inherits a `constructor`, so a lookup by key in an object would find
    // something here. The set of known codes doesn't.
    expect(alertOf('constructor').alert).toEqual(alertOf('generic').alert);
  });

  test('names the first free date where it is known, and never a blank', () => {
    const { title } = alertOf('delivery_date_unavailable-for-today').alert;
    // Without a date the sentence must close right after 'tomorrow', with no gap before the full
    // stop.
    expect(title).toBe('Attention: The delivery date for this order is tomorrow.');
    expect(alertOf('delivery_date_unavailable-for-today', 'May 6').alert.title).toBe(
      'Attention: The delivery date for this order is tomorrow May 6.',
    );
  });
});
