/*
 * Opens the sign-up prompt inside a test app and checks it with content, without, and after a
 * failure. Answers of the content service are built as store actions and passed to openScreen
 * through its after option, so no request has to be answered.
 */
import { screen, userEvent } from '@testing-library/react-native';

import type { CmsContentModel } from '@/services/content';
import { cmsError, fetchContentfulContent } from '@/state/cms/actions';
import { openScreen } from '@/testing/openScreen';
import { DynamicSignupScreen } from './DynamicSignupScreen';
import type { SignupPlace } from './useDynamicSignupPageData';

/**
 * User events wait between their steps; under fake timers those waits end only if the clock is
 * moved on for them.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
// A hook may return only undefined or a promise, so void drops the object that useFakeTimers
// returns.
beforeEach(() => void jest.useFakeTimers());

/** The content service answers with this for the place. */
const answer = (place: SignupPlace, data: CmsContentModel) => {
  // Called only for the action creator and parameters it carries, so that the answer has the form
  // and the place of a real request for this content.
  const { fetch } = fetchContentfulContent('', 'signupPage', place);
  return fetch.nextAction({ data }, fetch.nextActionParams);
};

/**
 * A text node of the rich text document, without bold or other marks.
 */
const run = (value: string) => ({ nodeType: 'text', value, marks: [] });

const prompt: CmsContentModel = {
  contentFragmentCollection: {
    items: [
      {
        alignment: 'left',
        content: {
          json: {
            nodeType: 'document',
            content: [
              { nodeType: 'embedded-asset-block', data: { target: { sys: { id: 'box' } } } },
              { nodeType: 'heading-2', content: [run('Dinner is sorted')] },
              { nodeType: 'paragraph', content: [run('Every week.')] },
            ],
          },
          links: { assets: { block: [{ url: '//pictures/box.jpg', description: 'A full box' }] } },
        },
      },
    ],
  },
};

/**
 * The options of a test are spread last and would replace leadsTo if they named it.
 */
const open = (code: SignupPlace, after: Parameters<typeof openScreen>[2] = {}) =>
  openScreen('Cart', () => <DynamicSignupScreen code={code} />, {
    leadsTo: ['Login', 'Upsell'],
    ...after,
  });

test('a guest reads why to sign up, above the two ways in', async () => {
  await open('shop', { after: [answer('shop', prompt)] });
  expect(screen.getByRole('heading', { name: 'Dinner is sorted' })).toHaveStyle({
    textAlign: 'left',
  });
  expect(screen.getByText('Every week.')).toBeOnTheScreen();
  expect(screen.getByLabelText('A full box')).toBeOnTheScreen();
  // The query gives null where a get would throw, so absence can be checked: the version belongs
  // to the profile alone.
  expect(screen.queryByText(/^Vessimo \d/)).toBeNull();
});

test('in the account the version stands below', async () => {
  await open('profile');
  expect(await screen.findByText(/^Vessimo \d+\.\d+\.\d+\.\d+$/)).toBeOnTheScreen();
});

// The first column completes the test's name. An empty list means that no answer was given, which
// is the only case with a skeleton.
test.each([
  ['is on its way', [], true],
  ['has come empty', [answer('shop', { contentFragmentCollection: { items: [] } })], false],
  ['has failed', [cmsError({ message: 'No content' })], false],
])('while the message %s, the ways in are there', async (_, after, isLoading) => {
  await open('shop', { after });
  expect(screen.queryByTestId('signup-skeleton') !== null).toBe(isLoading);
  expect(screen.getByRole('button', { name: 'Log in' })).toBeOnTheScreen();
  // The buttons must work in all three cases, so the press is followed to the page it opens.
  await user.press(screen.getByRole('button', { name: 'Sign up' }));
  expect(await screen.findByText('Page Upsell')).toBeOnTheScreen();
});
