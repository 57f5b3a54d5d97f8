/*
 * Checks how the phone's payment module turns an answer of the provider's library into a token or
 * an error. The library is a mock whose createToken gives each row's answer.
 */
import { payment } from './index.native';

/**
 * Jest lifts jest.mock above this line and lets its factory name an outer variable only if that
 * name begins with "mock".
 */
const mockCreateToken = jest.fn();

jest.mock('../vendors.native', () => ({
  paymentLibrary: () => ({ createToken: mockCreateToken }),
  needed: (library: object) => library,
}));

const HOLDER = {
  name: 'Noor Haddad',
  address: { line1: '9 Oak Street', city: 'Laval', state: 'QC', postalCode: 'H7A', country: 'CA' },
};

/**
 * With both codes null the general 'Failed' is passed on. A stripeErrorCode goes before it, and a
 * declineCode before both.
 */
const refused = { code: 'Failed', message: 'No.', declineCode: null, stripeErrorCode: null };

test.each([
  [{ token: { id: 'tok_1', card: { last4: '4242' } } }, { token: { id: 'tok_1' } }],
  [{ error: refused }, { error: { code: 'Failed', message: 'No.' } }],
  [
    { error: { ...refused, stripeErrorCode: 'expired_card' } },
    { error: { code: 'expired_card', message: 'No.' } },
  ],
  [
    { error: { ...refused, stripeErrorCode: 'card_declined', declineCode: 'lost_card' } },
    { error: { code: 'lost_card', message: 'No.' } },
  ],
])('of %j a phone passes on the token, or the reason', async (answer, passedOn) => {
  mockCreateToken.mockResolvedValue(answer);
  expect(await payment.createCardToken(HOLDER)).toEqual(passedOn);
});
