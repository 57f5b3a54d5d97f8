/*
 * Feeds typed or pasted text through `withTyped`, part by part, and compares what is shown and
 * what the form is told.
 */
import { PARTS, shownText, stateOf, withTyped, type CardEntry } from './cardEntry';

// Month 13 and January 2020 spoil `complete` alone, since `validNumber` judges nothing but the
// number.
test.each([
  ['4242424242424242999', '12/60', '1234', '4242 4242 4242 4242|12/60|123', true, 'Valid'],
  ['3782-822463-10005', '4/2060', '1234', '3782 822463 10005|04/60|1234', true, 'Valid'],
  ['378282246310005', '1260', '123', '3782 822463 10005|12/60|123', false, 'Valid'],
  ['4242424242424241', '1260', '123', '4242 4242 4242 4241|12/60|123', false, 'Invalid'],
  ['4242424242424242', '1360', '123', '4242 4242 4242 4242|13/60|123', false, 'Valid'],
  ['4242424242424242', '0120', '123', '4242 4242 4242 4242|01/20|123', false, 'Valid'],
  ['4242', '12', '', '4242|12|', false, 'Incomplete'],
])('%s, %s, %s reads %s', (number, expiration, cvc, shown, complete, validNumber) => {
  const typed = { number, expiration, cvc };
  const empty: CardEntry = { number: '', expiration: '', cvc: '' };
  // The number has to go first, as it sets the length of the cvc: "1234" is cut to 123 after 4242…
  // but stays whole after 3782….
  const entry = PARTS.reduce((soFar, part) => withTyped(soFar, part, typed[part]), empty);
  expect(PARTS.map((part) => shownText(entry, part)).join('|')).toBe(shown);
  expect(stateOf(entry)).toEqual({ complete, validNumber });
});
