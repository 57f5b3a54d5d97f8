/*
 * Pairs addresses with the answer expected of `canOpen`: upper-case schemes count too, and an
 * address without a scheme is refused.
 */
import { canOpen } from './canOpen';

test.each([
  ['https://example.com/recipes', true],
  ['mailto:support@example.com', true],
  ['TEL:1-800-555-0199', true],
  ['market://details?id=app', true],
  ['javascript:alert(1)', false],
  [' javascript:alert(1)', false],
  ['data:text/html,hello', false],
  ['intent://pay#Intent;end', false],
  ['/recipes', false],
  ['', false],
])('"%s" may leave the app: %s', (url, expected) => {
  expect(canOpen(url)).toBe(expected);
});
