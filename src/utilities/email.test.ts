/*
 * Checks the two address patterns: one finds an address anywhere in a text, the other has to match
 * from start to end.
 */
import { isValidEmail, isWholeEmail } from './email';

// 300 fails because each part of a numeric address ends at 255.
test.each([
  ['ann@example.com', true],
  ['ANN.Tremblay+box@mail.example.CA', true],
  ['write to ann@example.com, please', true],
  ['"ann.t"@example.com', true],
  ['ann@[192.168.0.1]', true],
  ['ann@[192.168.0.300]', false],
  ['ann@example', false],
  ['ann@-example.com', false],
  ['ann.example.com', false],
  ['ann @example.com', false],
  ['', false],
  [undefined, false],
])('%s holds an address: %s', (text, isValid) => {
  expect(isValidEmail(text)).toBe(isValid);
});

// Each text has about 4,000 characters and almost matches, which would show a pattern that
// backtracks too much.
test('a long text that holds none is told at once', () => {
  const start = performance.now();
  expect(isValidEmail('a.'.repeat(2_000))).toBe(false);
  expect(isValidEmail(`a@${'a-'.repeat(2_000)}`)).toBe(false);
  expect(performance.now() - start).toBeLessThan(2_000);
});

test.each([
  ['ANN.Tremblay+box@mail.example.CA', true],
  ['write to ann@example.com', false],
  ['ann@example.com, bob@example.com', false],
  ['ann@example.com\nbob@example.com', false],
])('%j is one address and nothing else: %s', (text, isWhole) => {
  expect(isWholeEmail(text)).toBe(isWhole);
});
