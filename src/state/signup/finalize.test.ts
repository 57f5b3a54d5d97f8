/*
 * Runs the end of a sign-up through the real fetch and sign-up middleware, against a mocked
 * service.
 */
import { waitFor } from '@testing-library/react-native';

import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aStore } from '@/testing/aStore';
import { mockApi } from '@/testing/mockApi';
import { setDualAccountValidation } from './actions';
import { signupMiddleware } from './middleware';

test('the sign-up is ended once, and only after a customer with another account has been asked', async () => {
  // The second answer would succeed, so a repeated request would show up in `asked`.
  const asked = mockApi({ 'POST /signup/finalize': [502, 200] });
  const store = aStore(fetchMiddleware, signupMiddleware);
  // Must send nothing, or 'OTHER' would be among the calls.
  store.dispatch(setDualAccountValidation({ dualAccount: true }, 'OTHER'));
  store.dispatch(setDualAccountValidation({ dualAccount: false }, 'HELLO'));
  await waitFor(() => expect(store.actions.at(-1)?.type).toBe('signup/FINALIZE_SIGNUP_ERROR'));
  expect(asked).toEqual([{ call: 'POST /signup/finalize', body: { coupon: 'HELLO' } }]);
});
