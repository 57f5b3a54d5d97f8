/*
 * Takes the whole app through one long visit: a guest signs in as a subscriber, adds to her box,
 * enters a card, opens the routes and signs out, and then a newcomer signs up. The tests share one
 * app and its store, so they have to run in this order, and a failure early on can bring down
 * later ones. What they expect depends on hasVendors and Platform.OS, because the same tests run
 * for several builds. Many end by requiring that app.takeProblems() has nothing to report.
 */
import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createHash } from 'node:crypto';
import { AccessibilityInfo, Dimensions, Keyboard, Platform } from 'react-native';

import { letRun, openApp, type OpenApp } from './openApp';
import { brokenRules } from './phoneRules';
import { everyRoute } from './routes';

/**
 * The longest that a wait may take, not a pause: it ends as soon as its condition holds. It is
 * well below the 240 seconds of a test, so a single wait that fails can say what was missing
 * before Jest cuts the test off.
 */
const PATIENCE = { timeout: 60_000 };
jest.setTimeout(240_000);

// One run of the app: each test goes on where the last one ended.
let app: OpenApp;
beforeAll(async () => {
  app = await openApp('newcomer and subscriber');
});
afterAll(() => app.close());

/**
 * Reads the store anew at each call, so a waitFor around it sees the changes.
 */
const state = () => app.store.getState();
/**
 * Only the end of the recorded name is compared, so what stands before it doesn't matter. The
 * record outlasts a test: a call made in an earlier one counts too, unless the record was emptied
 * since.
 */
const wasCalled = (name: string) => compiledCalls.some(({ call }) => call.endsWith(name));
const press = async (words: string | RegExp) =>
  fireEvent.press(await screen.findByText(words, {}, PATIENCE));
/**
 * A reset replaces the whole stack, so pages that an earlier test opened no longer lie above the
 * tabs.
 */
const backToTheTabs = () => act(() => app.navigationRef.reset({ routes: [{ name: 'MainTabs' }] }));

test('the app starts for a guest', async () => {
  await screen.findByText('Log in', {}, PATIENCE);
  await waitFor(() => expect(state().userReducer.user).toBeDefined(), PATIENCE);
  await waitFor(() => expect(state().minAppVersionReducer.state).toBe('SUCCESS'), PATIENCE);
  // Checks both ways: the call has to be made with the vendors, and must not be made without them.
  expect(wasCalled('.fetchAndActivate')).toBe(hasVendors);
  expect(app.takeProblems()).toEqual([]);
});

test('a subscriber signs in', async () => {
  await press('Log in');
  await fireEvent.changeText(
    await screen.findByLabelText('Enter your email'),
    'camille@example.com',
  );
  await fireEvent.changeText(screen.getByLabelText('Enter your password'), 'dinner-at-six');
  await waitFor(
    () => expect(state().userReducer.user?.email).toBe('camille@example.com'),
    PATIENCE,
  );
  await waitFor(() => expect(state().userReducer.storeCredit).not.toBe(''), PATIENCE);
  // Or her messages would go to whoever used the phone before.
  const registration = () => state().userReducer.notificationPermission?.state;
  await waitFor(() => expect(registration()).toBe(hasVendors ? 'SUCCESS' : undefined), PATIENCE);
  expect(app.takeProblems()).toEqual([]);
});

test('the phone takes its window away and gives it back, and she goes on', async () => {
  await app.drawAnew();
  await screen.findByRole('tab', { name: 'Home', selected: true }, PATIENCE);
  await app.comeToRest();
  expect(app.takeProblems()).toEqual([]);
});

test('she wants larger texts, and the open page follows', async () => {
  const usual = Dimensions.get('window');
  // The other measures of the window are kept, so whatever breaks now comes from the font scale
  // alone.
  await act(() => Dimensions.set({ window: { ...usual, fontScale: 1.5 } }));
  await app.comeToRest();
  expect([...(await brokenRules()), ...app.takeProblems()]).toEqual([]);
  // One of the phones keeps them.
  if (hasVendors) await act(() => Dimensions.set({ window: usual }));
});

test('she opens a meal of her box, and adds one more of it', async () => {
  // Carts are kept by delivery date. The result is undefined as long as there is no cart for the
  // chosen date.
  const box = () => state().cartReducer[state().deliveryReducer.deliveryDate ?? '']?.cart;
  await press('My Menu');
  await screen.findByText("What's in your box", {}, PATIENCE);
  const [meal] = await screen.findAllByText(/in your box \(/, {}, PATIENCE);
  // findAllByText fails when it finds nothing, so a meal is there by now. The condition is for the
  // type, which allows undefined.
  if (meal) await fireEvent.press(meal);
  await screen.findByText('Ingredients', {}, PATIENCE);
  // The count is compared with what it was before the press, so the test doesn't depend on how
  // full the box is: 6 would have to become 7.
  const before = box()?.item_count ?? 0;
  await fireEvent.press(await screen.findByRole('button', { name: /^add one /i }, PATIENCE));
  await waitFor(() => expect(box()?.item_count).toBe(before + 1), PATIENCE);
  expect(app.takeProblems()).toEqual([]);
});

test('she finds dinner in the whole menu', async () => {
  await backToTheTabs();
  await press('My Menu');
  await press('Change meals');
  await screen.findAllByText(/mins \| \d+ cals/, {}, PATIENCE);
  expect(app.takeProblems()).toEqual([]);
});

test('she types a card unrecorded, and only its token reaches us', async () => {
  // With initial: false the account tab keeps its own first screen beneath UserPayment, instead of
  // starting with UserPayment as its only page.
  const params = { screen: 'UserPayment', params: { directToEditScreen: true }, initial: false };
  await backToTheTabs();
  await act(() =>
    app.navigationRef.dispatch(
      CommonActions.navigate('MainTabs', { screen: 'AccountTab', params }),
    ),
  );
  // Without the vendors the page is expected to offer another try and to mention the secure card
  // form, so both the press and the wait after it differ by build.
  await press(hasVendors ? 'Credit Card' : 'Try again');
  await screen.findByText(
    hasVendors ? 'Use my delivery address' : /secure card form/,
    {},
    PATIENCE,
  );
  // FullStory records sessions, so its shutdown has to have been called by the time the card form
  // is in sight.
  expect(wasCalled('FullStory.shutdown')).toBe(hasVendors);

  // The library knows one card field at a time: it has to be that of the page in sight.
  const fieldsIn = (page: string) =>
    screen
      .queryByTestId(page, { includeHiddenElements: true })
      ?.queryAll(({ type }) => type === 'CardField').length;
  // A page that is not mounted gives undefined, and a mounted one without a card field gives 0.
  // With the vendors the counts go from [1, undefined] to [0, 1] when the second page opens over
  // the first, and back to [1, undefined] when it closes.
  const pages = () => ['user-payment-screen', 'edit-checkout-payment-screen'].map(fieldsIn);
  const field = hasVendors ? 1 : 0;
  await waitFor(() => expect(pages()).toEqual([field, undefined]), PATIENCE);
  await act(() => app.navigationRef.dispatch(CommonActions.navigate('EditCheckoutPayment')));
  await waitFor(() => expect(pages()).toEqual([0, field]), PATIENCE);
  await act(() => app.navigationRef.goBack());
  await waitFor(() => expect(pages()).toEqual([field, undefined]), PATIENCE);

  const { payment }: typeof import('@/services/payment') = require('@/services/payment');
  const address = { line1: '1 Rue', city: 'Laval', state: 'QC', postalCode: 'H7A', country: 'CA' };
  // A refusal becomes a text, so the outcomes of either build can be compared as one list.
  const ask = (answer: Promise<object>) => answer.catch(() => 'not in this build');
  const askForCard = () => ask(payment.createCardToken({ name: 'Camille', address }));
  const tokens = [
    await ask(payment.createWalletToken({ merchantName: 'Vessimo', isTestEnvironment: true })),
    await askForCard(),
  ];
  const problems = app.takeProblems();
  // Without the vendors there is no CardField, and this body is skipped.
  for (const cardField of screen.container.queryAll(({ type }) => type === 'CardField')) {
    const card = { complete: true, validNumber: 'Valid' };
    // Stands for the report that the native field sends while someone types. Before it,
    // createCardToken answers that the details are not complete. After it, the same call brings
    // tok_card.
    await fireEvent(cardField, 'cardChange', { nativeEvent: { card } });
    // The card outlives a look at the wallet. Hidden, its field takes nothing that is typed.
    const dismiss = jest.spyOn(Keyboard, 'dismiss');
    await press(Platform.OS === 'ios' ? 'Apple Pay' : 'Google Pay');
    expect(dismiss).toHaveBeenCalled();
    problems.push(...(await brokenRules()));
    await press('Credit Card');
  }
  tokens.push(await askForCard());
  // In the order of the requests: the wallet, the card before it was entered, and the card
  // afterwards.
  const received = [
    { token: { id: 'tok_wallet' } },
    { error: { code: 'Failed', message: 'Card details not complete' } },
    { token: { id: 'tok_card' } },
  ];
  expect(tokens).toEqual(hasVendors ? received : received.map(() => 'not in this build'));
  expect([...problems, ...app.takeProblems()]).toEqual([]);
});

test('every route opens, and draws what it has asked for', async () => {
  // Problems are collected by route and compared once at the end, so one broken route doesn't hide
  // those after it.
  const problems: Record<string, string[]> = {};
  for (const { name, action } of everyRoute(app)) {
    await backToTheTabs();
    await act(() => app.navigationRef.dispatch(action));
    // Read before the page comes to rest, so it names the route that the action itself led to, not
    // one that the page moves on to while it loads.
    const reached = app.navigationRef.getCurrentRoute()?.name;
    await app.comeToRest();
    const failures = screen
      .queryAllByText(/couldn’t load/)
      .map(({ children }) => children.join(''));
    const found = [...failures, ...(await brokenRules()), ...app.takeProblems()];
    if (reached !== name) found.push(`It led to ${reached}`);
    if (found.length > 0) problems[name] = found;
  }
  await backToTheTabs();
  expect(problems).toEqual({});
});

test('an iPhone shows a toast above its modals, not beneath', async () => {
  const { toast }: typeof import('@/services/toast') = require('@/services/toast');
  const {
    default: Toast,
  }: typeof import('react-native-toast-message') = require('react-native-toast-message');
  await act(() => toast.show({ type: 'error', text: 'Not skipped' }));
  const shown = () => screen.queryByText('Not skipped', { includeHiddenElements: true });
  // Climbs from the toast's text towards the root. If no ancestor is the overlay, the loop runs
  // out of parents and around ends up empty.
  let around = shown()?.parent;
  while (around && around.type !== 'RNSFullWindowOverlay') around = around.parent;
  expect(!!around).toBe(Platform.OS === 'ios');
  // A modal that opens now would lie above what stays.
  await act(() => Toast.hide());
  await waitFor(() => expect(shown()).toBeNull(), PATIENCE);
});

test('a notification that is pressed leads Home', async () => {
  // Starting from the account tab makes sure that a selected Home tab is the result of the press.
  // The notification has empty content, so the way there can't depend on anything in it.
  await act(() => app.navigationRef.navigate('MainTabs', { screen: 'AccountTab' }));
  const pressed = { notification: { request: { content: {} } } };
  await act(() => compiledEvents.onDidReceiveNotificationResponse?.(pressed));
  expect(await screen.findByRole('tab', { name: 'Home', selected: true }, PATIENCE)).toBeTruthy();
});

test('a failed read is sent again when the network returns, not when its signal changes', async () => {
  const repeat = jest.fn();
  // The phone stays connected throughout, and only the reach of the internet varies. The mock is
  // not cleared in between, so each result is the total so far.
  const repeatsAfter = async (isInternetReachable: boolean) => {
    compiledEvents.onNetworkStateChanged?.({ isConnected: true, isInternetReachable });
    await letRun(50);
    return repeat.mock.calls.length;
  };
  // Makes the network known as reachable before there is a failed read. The reports that follow
  // then mean no change (0 repeats), a loss (still 0) and a return (1).
  await repeatsAfter(true);
  app.store.dispatch({ type: 'KEEP_FAILED_READ', name: 'box', repeat });
  expect(await repeatsAfter(true)).toBe(0);
  expect(await repeatsAfter(false)).toBe(0);
  expect(await repeatsAfter(true)).toBe(1);
});

test('she signs out, and the cookies of the web pages go with her', async () => {
  await backToTheTabs();
  // Empties the shared record in place, so the calls found below come from the sign-out and not
  // from an earlier test.
  compiledCalls.length = 0;
  await act(() =>
    app.navigationRef.dispatch(CommonActions.navigate('MainTabs', { screen: 'AccountTab' })),
  );
  await press('Logout');
  await waitFor(() => expect(state().userReducer.isAnonymous).toBe(true), PATIENCE);
  expect(wasCalled('Networking.clearCookies')).toBe(true);
  // Each by itself: within an object an iPhone hands on no `null`.
  const isEnded = (property: string) =>
    compiledCalls.some(({ args: [name, value] }) => name === property && value === null);
  // With the vendors both properties have to be cleared. Without them no such call may appear.
  expect(['userId', 'postalCode'].map(isEnded)).toEqual([hasVendors, hasVendors]);
  expect(app.takeProblems()).toEqual([]);
});

test('a newcomer goes from the first question to the payment', async () => {
  const types = async (name: string, words: string) =>
    fireEvent.changeText(await screen.findByTestId(`input__text-${name}`, {}, PATIENCE), words);
  // getByTestId doesn't wait, so the page has to be at rest before this is called.
  const presses = async (testID: string) => fireEvent.press(screen.getByTestId(testID));
  const lead = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent');
  const heard = new Set<unknown>();
  await backToTheTabs();
  await press('Sign up');
  for (let question = 0; question < 7; question += 1) {
    await app.comeToRest();
    expect(await brokenRules()).toEqual([]);
    // A second press so soon would be taken for a slip of the finger.
    await letRun(600);
    // The same button passes the next question: a screen reader has to be led to that.
    heard.add(lead.mock.lastCall?.[0]);
    // The set tells elements apart by identity and has to grow by one with each question: at the
    // third, question is 2 and the size must be 3. Leading the screen reader to an element it was
    // led to before would leave the size as it was.
    expect(heard.size).toBe(question + 1);
    await presses('get-to-know-you-continue');
  }

  await types('email', 'kim@example.com');
  // Fits the sign-up's rule with 11 characters, among them a capital, lowercase letters and a
  // digit.
  await types('password', 'Dinner-at-6');
  await press('Sign up');
  await types('name', 'Kim');
  await types('lastName', 'Nguyen');
  await types('phone', '5145550142');
  await types('street', '4200 Rue Saint-Denis');
  // Picks the suggested address. Only its beginning has to match, so what follows the street may
  // vary.
  await press(/^4200 Rue Saint-Denis/);
  await app.comeToRest();
  await presses('delivery-continue');
  await screen.findByText('How would you like to pay?', {}, PATIENCE);
  await app.comeToRest();
  expect(lead.mock.lastCall?.[0]).toMatchObject({ props: { 'aria-label': /Payment/ } });

  // Only a code for several boxes brings the banner that unfolds.
  await press('Change');
  await types('coupon', 'FOURBOXES');
  await press('Apply');
  await screen.findByText('Show more', {}, PATIENCE);
  expect([...(await brokenRules()), ...app.takeProblems()]).toEqual([]);
});

test('Facebook is asked in the way that the phone allows', async () => {
  const {
    facebook,
  }: typeof import('@/services/identity/social') = require('@/services/identity/social');
  const outcome = await facebook.logIn().catch(() => 'not in this build');
  // Stays undefined when no login was asked for. toEqual treats that like a missing property,
  // which is why the expectation without the vendors can leave asked out.
  const asked = compiledCalls.find(({ call }) => call.endsWith('.logInWithPermissions'))?.args;
  // The nonce is learned only from the outcome, so the expected request is worked out from it: the
  // login is asked with the SHA-256 of the nonce in hex, while the outcome carries the nonce
  // itself.
  const nonce = (typeof outcome === 'object' && outcome.limited?.nonce) || '';
  const permissions = ['public_profile', 'email'];
  // The mocked iPhone refuses tracking.
  const onIPhone = {
    outcome: { isCancelled: false, limited: { idToken: 'limited-token', nonce } },
    asked: [permissions, 'limited', createHash('sha256').update(nonce).digest('hex')],
  };
  const onAndroid = hasVendors
    ? { outcome: { isCancelled: false }, asked: [permissions] }
    : { outcome: 'not in this build' };
  expect({ outcome, asked }).toEqual(Platform.OS === 'ios' ? onIPhone : onAndroid);
});
