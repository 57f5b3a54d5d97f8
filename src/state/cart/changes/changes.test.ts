/*
 * Plays presses, swaps, lost answers and app closings against a mocked cart service, and compares
 * the box shown with the box held. `shop` fills a box and hands out short helpers; a test presses
 * without awaiting, lets `service` answer requests by name, and then looks at `shown()`,
 * `service.boxes` and `texts()`. A name such as `add 506: 2 TACOS` holds the cart, the quantity
 * the line is to have afterwards and the dish, so order and content are checked together. An
 * outcome stays open while its request waits, so answers come before the `await`.
 */
import { crashReporter } from '@/services/crashReporter';
import type { AppState } from '@/services/device';
import { phoneEvents, vessimoPhone } from '@/services/device/browserPhone';
import { sessionReplay } from '@/services/sessionReplay';
import { storeReview } from '@/services/storeReview';
import { toast } from '@/services/toast';
import { aCart, aCartLine } from '@/testing/aCart';
import { NEXT_WEEK, mockCarts, turn, WEEK, type Box, type Fate } from '@/testing/mockCarts';
import { setDeliveryDate } from '../../delivery/actions';
import { setCartCounter, setUserAppReview } from '../../user/actions';
import {
  setWalkTheStoreModeDisabled,
  setWalkTheStoreModeEnabled,
} from '../../walkTheStore/actions';
import { applyCoupon, clearCart, fetchCart } from '../actions';
import { isAnyCartItemFetching } from '../cartFunctions';
import type { CartEventType } from '../changeTypes';
import { itemAfter, proteinOf } from '../quantities';
import { transformParamsToV2Format } from './itemsBody';
import { createQueue } from './queue';

jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => 'token', currentUser: () => ({ uid: 'ann' }) },
}));
jest.mock('@/services/crashReporter', () => ({ crashReporter: { recordError: jest.fn() } }));
jest.mock('@/services/sessionReplay', () => ({ sessionReplay: { event: jest.fn() } }));
// Reviews are reported as available, which leaves it to the counter and the flag of the user
// whether `request` is called.
jest.mock('@/services/storeReview', () => ({
  storeReview: { isAvailable: async () => true, request: jest.fn() },
}));

// Forgets recorded calls but keeps implementations, so tests that count calls start from zero.
beforeEach(() => jest.clearAllMocks());

/**
 * The first text belongs to a press. The other two belong to swaps: one for a box that is back as
 * it was, one for a swap whose end could not be established.
 */
const FAILED = 'We couldn’t save that change to your box. Please try again.';
const AS_IT_WAS = 'We couldn’t change your meal. Your box is as it was.';
const UNFINISHED = 'The change didn’t finish. Please check your box.';

/**
 * There is no `cartId`, so the cart has to be found by `deliveryDate`. Without a protein
 * `selectedProtein` is null, and a press then keeps the one the line has: a plus on one TACOS with
 * BEEF goes out as `add 506: 2 TACOS + BEEF`.
 */
const paramsOf = (sku: string, protein?: string, deliveryDate = WEEK) => ({
  deliveryDate,
  product_id: sku,
  product_sku: sku,
  product_type: 'recipe',
  selectedProtein: protein ? { sku: protein } : null,
  product: { portionSize: 4 },
});

async function shop(...setting: Parameters<typeof mockCarts>) {
  const mocked = await mockCarts(...setting);
  const { cart, store, told } = mocked;
  const press = (eventType: CartEventType, ...line: Parameters<typeof paramsOf>) =>
    cart.cartAction(paramsOf(...line), { eventType, product: {} });
  return {
    ...mocked,
    press,
    // These helpers hand on the promise instead of awaiting it, so that several presses can be
    // made before the service answers the first.
    plus: (...line: Parameters<typeof paramsOf>) => press('Increment', ...line),
    minus: (sku: string) => press('Decrement', sku),
    swap: (from: string, to: string, protein?: string) =>
      cart.swapInCart({
        removeParams: paramsOf(from),
        addParams: paramsOf(to, protein),
        details: { eventType: 'Add-Cart', product: {} },
      }),
    // Brings the lines into the form of `Box`, so they compare directly with `service.boxes`:
    // three TACOS with BEEF become `[3, 'BEEF']`, three without a protein become 3. Lines at
    // quantity 0 are left out because a line that was taken out stays in the state until the next
    // read.
    shown: (): Box =>
      Object.fromEntries(
        Object.entries(cart.getCartItems())
          .filter(([, { quantity }]) => quantity > 0)
          .map(([sku, item]) => {
            const protein = proteinOf(item)?.sku;
            return [sku, protein ? [item.quantity, protein] : item.quantity];
          }),
      ),
    texts: () => told.map(({ text }) => text),
    // Busy means that the cart, its summary or one of its lines is being fetched. It looks at
    // `WEEK` whatever date is selected, and a cart that is not in the state counts as idle.
    isBusy() {
      const { state, summary, items } = store.getState().cartReducer[WEEK] ?? {};
      return [state, summary?.state].includes('FETCHING') || isAnyCartItemFetching(items);
    },
  };
}

describe('The body of a change', () => {
  const line = { sku: 'TACOS', quantity: 2, product_type: 'recipe', size: '4' };
  // A protein is an item of its own, tied to the dish by `parent_sku_id` and sent in the same
  // quantity, so two TACOS bring two TOFU.
  const tofu = { sku: 'TOFU', parent_sku_id: 'TACOS', quantity: 2, product_type: 'protein' };
  const params = { ...paramsOf('TACOS'), cartId: 506, quantity: 2 };

  test.each([
    [{ sku: 'TOFU', type: 'soy' }, [line, tofu]],
    [{ sku: 'NONE', type: 'vegetarian' }, [line]],
    [{ sku: 'NONE', type: 'vegan' }, [line]],
    [{ sku: 'vegan' }, [line]],
    [{}, [line]],
    [null, [line]],
  ])('names the protein %j only if it is one', (selectedProtein, items) => {
    expect(transformParamsToV2Format({ ...params, selectedProtein })).toEqual({ items });
  });

  test('is built even when session replay fails', () => {
    // Jest records a call even when it throws, so both names can be read below: the first event
    // fails, the report of that failure fails as well, and the body must come out regardless.
    jest.mocked(sessionReplay.event).mockImplementation(() => {
      throw new Error('Not recording');
    });
    expect(transformParamsToV2Format(params)).toEqual({ items: [line] });
    expect(jest.mocked(sessionReplay.event).mock.calls.map(([name]) => name)).toEqual([
      'Add to cart',
      'Add to cart full story error',
    ]);
  });
});

describe('Presses', () => {
  test('show at once, go out as absolute quantities, and keep the totals busy until they are read', async () => {
    const { minus, press, shown, cart, service, isBusy, store } = await shop({ TACOS: 3, SOUP: 1 });
    const outcome = minus('TACOS');
    void press('Remove-All', 'SOUP');
    // Two meals on one line: TACOS went from 3 to 2 and SOUP from 1 to 0. The second number counts
    // meals, the third counts lines.
    expect([shown(), cart.getCartCount(), cart.getNumberOfItemsInCart()]).toEqual([
      { TACOS: 2 },
      2,
      1,
    ]);

    await service.answer('remove 506: 2 TACOS');
    await service.answer('remove 506: 0 SOUP');
    // The press is already known to have worked while the totals are still waiting for the read,
    // so an outcome does not mean that the bill is up to date.
    expect([await outcome, isBusy()]).toEqual([true, true]);
    await service.answerAll();
    expect([shown(), cart.getCartCount(), isBusy()]).toEqual([{ TACOS: 2 }, 2, false]);
    // The emptied SOUP line is gone from the state only now, since the read replaces the lines.
    expect(Object.keys(store.getState().cartReducer[WEEK]?.items ?? {})).toEqual(['TACOS']);
    expect(store.actions.map(({ type }) => type)).toContain(
      'delivery/UPCOMING_DELIVERIES_FETCHING',
    );
  });

  test('ten quick ones are two requests, of which the second waits for the first', async () => {
    const { plus, shown, service } = await shop({});
    // The first press goes out alone with quantity 1. The nine that follow while it is under way
    // become one request for 10, which is possible because quantities are absolute, and each of
    // their promises gets the result of that request.
    const outcomes = Array.from({ length: 10 }, () => plus('TACOS'));
    await turn();
    expect([shown(), service.asked]).toEqual([{ TACOS: 10 }, ['add 506: 1 TACOS']]);

    await service.answer('add');
    expect(shown()).toEqual({ TACOS: 10 });
    await service.answerAll();
    expect(service.asked).toEqual(['add 506: 1 TACOS', 'add 506: 10 TACOS', 'read 506']);
    expect(service.boxes[506]).toEqual({ TACOS: 10 });
    expect(await Promise.all(outcomes)).not.toContain(false);
  });

  test('on different lines go out together, and are read once', async () => {
    const { plus, service, isBusy } = await shop({});
    void ['TACOS', 'SOUP', 'PIE'].map((sku) => plus(sku));
    const adds = ['add 506: 1 TACOS', 'add 506: 1 SOUP', 'add 506: 1 PIE'];
    await turn();
    expect(service.asked).toEqual(adds);
    await service.answerAll();
    expect([service.asked, isBusy()]).toEqual([[...adds, 'read 506'], false]);
  });

  test('wait for no other line, and are read when that takes long', async () => {
    const { plus, service, shown } = await shop({});
    void [plus('TACOS'), plus('SOUP'), plus('SOUP')];
    await service.answer('add 506: 1 SOUP');
    await service.answer('add 506: 2 SOUP');
    expect(service.waiting.map(({ name }) => name)).toEqual(['add 506: 1 TACOS']);
    // The add of TACOS has not been answered yet, so this read knows nothing of it. The pending
    // change has to stay visible over what the read brings, or TACOS would vanish for a moment.
    await service.answer('read');
    expect(shown()).toEqual({ TACOS: 1, SOUP: 2 });
  });

  test('that take a dish out of a box that may not be emptied wait for what is to stay', async () => {
    const { plus, press, service } = await shop({ TACOS: 1 }, { isSkippable: false });
    // TACOS goes 1, 2, 3 and then 0. Sent straight away, the removal would leave the service with
    // an empty box because SOUP has not arrived, so it is held back until the add of SOUP has been
    // answered.
    void [plus('TACOS'), plus('TACOS'), plus('SOUP'), press('Remove-All', 'TACOS')];
    await service.answer('add 506: 2 TACOS');
    await service.answer('add 506: 3 TACOS');
    expect(service.waiting.map(({ name }) => name)).toEqual(['add 506: 1 SOUP']);
    await service.answerAll();
    expect(service.boxes[506]).toEqual({ SOUP: 1 });
  });

  test('a minus at the end of many pluses is still an add', async () => {
    const { plus, minus, service, store } = await shop({ TACOS: 1 });
    // The first plus goes out as 2. The rest move the quantity to 3, 4 and back to 3 and are sent
    // as one. Since 3 is more than the 2 before it, the request is an add and its success is
    // reported as an Increment, although the last press was a Decrement.
    void [plus('TACOS'), plus('TACOS'), plus('TACOS'), minus('TACOS')];
    await service.answerAll();
    expect(service.asked).toContain('add 506: 3 TACOS');
    expect(store.actions.findLast(({ type }) => type === 'cart/UPDATE_CART_SUCCESS')).toMatchObject(
      {
        details: { eventType: 'Increment' },
      },
    );
  });

  test('a meal taken out and put back with another protein leaves first', async () => {
    // Quantity alone would suggest that nothing is left to do after the first plus but to lower 2
    // to 1. The protein differs, however, so the removal may not be merged with the add that
    // follows it.
    const { plus, press, service } = await shop({ TACOS: [1, 'BEEF'] });
    // The removal waits for the first, and nothing overtakes it when the app leaves the screen.
    void [plus('TACOS'), press('Remove-All', 'TACOS'), plus('TACOS', 'TOFU')];
    vessimoPhone.leave();
    await service.answerAll();
    expect(service.asked.filter((name) => name.includes('TACOS'))).toEqual([
      'add 506: 2 TACOS + BEEF',
      'remove 506: 0 TACOS + BEEF',
      'add 506: 1 TACOS + TOFU',
    ]);
  });

  test('one made before the cart is known waits for it, and adds to what it holds', async () => {
    // An absolute quantity cannot be worked out before the cart is known. Both presses therefore
    // wait for the one read, and then count from its 3 up to 5.
    const { plus, service } = await shop({ TACOS: 3 }, { isRead: false });
    void [plus('TACOS'), plus('TACOS')];
    await turn();
    expect(service.asked).toEqual(['read 506']);
    await service.answerAll();
    expect(service.boxes[506]).toEqual({ TACOS: 5 });
  });

  test('nothing is sent for a cart that cannot be read, or a date without one', async () => {
    const { plus, service, texts } = await shop({ TACOS: 3 }, { isRead: false });
    const outcome = plus('TACOS');
    // An answer without a cart in it counts as a failed read, so the press that waited for it
    // fails too.
    await service.answer('read', { body: { message: 'Try later' } });
    // The second press names a week that has no cart. It is refused without a request, which is
    // why `asked` still holds the single read while the text has been shown twice.
    expect([await outcome, await plus('TACOS', undefined, '2024-06-03')]).toEqual([false, false]);
    expect([service.asked, texts()]).toEqual([['read 506'], [FAILED, FAILED]]);
  });

  test('go to the cart of their own week, whichever is selected by then', async () => {
    const { plus, shown, service, store, cart } = await shop(
      { TACOS: 1 },
      { nextBox: { SOUP: 2 } },
    );
    void plus('TACOS');
    // The `cartId` is that of next week while `deliveryDate` is still this week. The date decides,
    // so both presses end in cart 506, making 1 + 2 = 3, and cart 513 keeps its SOUP.
    const stale = { ...paramsOf('TACOS'), cartId: 513 };
    void cart.cartAction(stale, { eventType: 'Increment', product: {} });
    store.dispatch(setDeliveryDate(NEXT_WEEK));
    store.dispatch(fetchCart({ cartId: 513, deliveryDate: NEXT_WEEK }));
    await service.answer('read 513');
    await service.answerAll();
    expect(shown()).toEqual({ SOUP: 2 });
    expect(service.boxes).toEqual({ 506: { TACOS: 3 }, 513: { SOUP: 2 } });
  });

  test.each(['add', 'coupon'])(
    'of one week (%s) have the bill on the screen read again, which shares its credit',
    async (change) => {
      const { plus, service, store } = await shop({ TACOS: 1 });
      if (change === 'add') void plus('TACOS');
      else store.dispatch(applyCoupon(506, 'SUMMER', WEEK));
      // `serve` lets the service act on the request and returns a function that delivers the
      // answer. The customer can thus move on to another week between the two.
      const arrive = await service.serve(change);
      store.dispatch(setDeliveryDate(NEXT_WEEK));
      store.dispatch(fetchCart({ cartId: 513, deliveryDate: NEXT_WEEK }));
      await service.answer('read 513');
      await arrive();
      // Cart 513 has just been read, yet the answer for cart 506 makes that bill out of date, so
      // it has to be asked for again.
      expect(service.waiting.map(({ name }) => name)).toContain('read 513');
    },
  );

  test('cannot empty a box that may not be emptied', async () => {
    const { minus, press, shown, texts } = await shop(
      { TACOS: 2, SOUP: 1 },
      { isSkippable: false },
    );
    // SOUP may go because TACOS remains. Removing both TACOS would then empty the box and is
    // refused, the first minus takes them from 2 to 1, and the second is refused again: two
    // refusals, two texts. What counts is the box as shown, since none of this has been answered
    // yet.
    void [minus('SOUP'), press('Remove-All', 'TACOS'), minus('TACOS'), minus('TACOS')];
    expect(shown()).toEqual({ TACOS: 1 });
    expect(texts()).toEqual(Array(2).fill('Cart cannot be empty for selected week'));
  });

  test.each([
    ['while one is under way', true, 'add 506: 1 TACOS'],
    ['before the cart is known', false, 'read 506'],
  ])('before a log-out, %s, are not sent, and leave nothing behind', async (_, isRead, request) => {
    const { plus, service, store, texts } = await shop({}, { isRead });
    const outcomes = [plus('TACOS'), plus('TACOS')];
    // The request has reached the service when the customer logs out, and its answer comes
    // afterwards. It must not bring a cart back into the cleared state, and the press that still
    // waits is dropped without a text.
    const arrive = await service.serve(request);
    store.dispatch({ type: 'login/CLEAR' });
    store.dispatch(clearCart());
    await arrive();
    expect(await Promise.all(outcomes)).toEqual([false, false]);
    expect([service.asked, store.getState().cartReducer, texts()]).toEqual([[request], {}, []]);
  });

  test.each([
    [false, 1],
    [true, 0],
  ])('the tenth add asks for a review (reviewed: %s)', async (isReviewed, asked) => {
    const { plus, service, store } = await shop({});
    // Two adds take the counter from 9 to 11. The review is asked for at 10 and not again at 11; a
    // customer who has already reviewed is not asked, but the counter goes on.
    store.dispatch(setCartCounter(9));
    if (isReviewed) store.dispatch(setUserAppReview());
    void [plus('TACOS'), plus('SOUP')];
    await service.answerAll();
    expect(store.getState().userReducer.appReview?.cartCounter).toBe(11);
    expect(storeReview.request).toHaveBeenCalledTimes(asked);
  });
});

describe('When the app leaves the screen, it may be closed', () => {
  const PLUS = 'add 506: 2 TACOS';
  const MINUS = 'remove 506: 1 TACOS';
  // Reports the new app state and then lets work that is already queued run, so that requests sent
  // on leaving can be seen afterwards.
  const leaves = async (appState: AppState = 'background') => {
    phoneEvents.appState.tell(appState);
    await turn();
  };

  // Each row lists the requests in the order in which they reach the service. With the last value
  // true, their answers come back in the opposite order.
  test.each<[string, [string, Fate?][], boolean]>([
    ['arrives before it', [[PLUS], [MINUS]], false],
    ['arrives after it', [[MINUS], [PLUS]], false],
    ['arrives after it and is answered first', [[MINUS], [PLUS]], true],
    ['fails', [[PLUS, 400], [MINUS]], false],
    ['arrives after it has failed', [[MINUS, 400], [PLUS]], false],
  ])(
    'so the last change of mind is sent at once, and holds though the one before it %s',
    async (_, requests, isCrossing) => {
      const { plus, minus, shown, service, texts } = await shop({ TACOS: 1 });
      // The first plus goes out as 2. The others lead to 3, 2 and 1, so what waits is a request
      // for 1. It would normally wait for the first answer, but an app that is closed could not
      // send it later.
      const outcomes = [plus('TACOS'), plus('TACOS'), minus('TACOS'), minus('TACOS')];
      // An iPhone says both, and the app may be swiped away after the first.
      await leaves('inactive');
      expect(service.asked).toEqual([PLUS, MINUS]);
      await leaves();
      expect(service.asked).toEqual([PLUS, MINUS]);
      const answers: (() => Promise<void>)[] = [];
      for (const request of requests) answers.push(await service.serve(...request));
      for (const arrive of isCrossing ? answers.reverse() : answers) await arrive();
      expect(shown()).toEqual({ TACOS: 1 });
      // When the request for 2 arrives last, the service holds 2 although the customer ended at 1.
      // The count shown must not follow it, and the 1 has to be sent again before both boxes can
      // agree.
      await service.answerAll();
      expect(await Promise.all(outcomes)).not.toContain(false);
      expect([shown(), service.boxes[506], texts()]).toEqual([{ TACOS: 1 }, { TACOS: 1 }, []]);
    },
  );

  test('but nothing goes out beside a swap, or past one', async () => {
    const { plus, minus, swap, service } = await shop({ TACOS: [1, 'BEEF'], SOUP: 1 });
    // The minus on SOUP and the PIE were pressed after the swap, so they have to wait for its end,
    // though they concern other lines. The final SOUP is 1 + 2 - 1 = 2.
    void [plus('SOUP'), plus('SOUP'), swap('TACOS', 'TACOS', 'TOFU'), minus('SOUP'), plus('PIE')];
    const changes = [
      'add 506: 2 SOUP',
      'add 506: 3 SOUP',
      'remove 506: 0 TACOS',
      'add 506: 1 TACOS',
    ];
    // Leaving the screen would otherwise send what waits. Here it may not: at each step exactly
    // one change is out, and reads are filtered away because they may run beside it.
    for (const change of changes) {
      await leaves();
      const sent = service.waiting.filter(({ name }) => !name.startsWith('read'));
      expect(sent.map(({ name }) => name)).toEqual([expect.stringContaining(change)]);
      await service.answer(change);
    }
    await service.answerAll();
    expect(service.boxes[506]).toEqual({ TACOS: [1, 'TOFU'], SOUP: 2, PIE: 1 });
  });

  test('and nothing is sent again for a customer who has signed out since', async () => {
    const { plus, minus, service, store } = await shop({ TACOS: 1 });
    const outcomes = [plus('TACOS'), minus('TACOS')];
    await leaves();
    // The later request is answered first, which would normally lead to a correction once the
    // other arrives. After the sign-out there is no customer to correct the box for, so the two
    // requests remain the only changes sent.
    await service.answer(MINUS);
    store.dispatch({ type: 'login/CLEAR' });
    await leaves();
    await service.answerAll();
    expect(await Promise.all(outcomes)).toEqual([false, false]);
    expect(service.asked.filter((name) => !name.startsWith('read'))).toEqual([PLUS, MINUS]);
  });
});

test('A late read takes no change back, until what it shows must be true', async () => {
  const { plus, shown, service, store } = await shop({ TACOS: 1 });
  void plus('TACOS');
  await service.answer('add');
  // This answer shows the box from before the add, with one TACOS. It is taken for an old picture,
  // so the 2 that the service has confirmed stays.
  await service.answer('read', 'late');
  expect(shown()).toEqual({ TACOS: 2 });
  void plus('TACOS');
  await service.answer('add 506: 3');
  await service.answer('read', 'late');

  const later = Date.now() + 5_000;
  // Moves the clock five seconds past the changes. A read that begins this much later can no
  // longer have missed them, so its single TACOS wins over the 3 remembered here.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(later);
  store.dispatch(fetchCart({ cartId: 506, deliveryDate: WEEK }, { isPassThrough: true }));
  service.boxes[506] = { TACOS: 1 };
  await service.answerAll();
  clock.mockRestore();
  expect(shown()).toEqual({ TACOS: 1 });
});

test('A read that lacks only the earlier of two changes is late, too', async () => {
  const { minus, shown, service } = await shop({ TACOS: 1, SOUP: 2 });
  void [minus('TACOS'), minus('SOUP')];
  await service.answer('remove 506: 0 TACOS');
  await service.answer('remove 506: 1 SOUP');
  // The answer has the later change, to SOUP, but still lists the TACOS that the earlier one took
  // out. Agreement with the latest change is therefore not enough to trust a read: each recent
  // change has to be compared.
  const items = ['TACOS', 'SOUP'].map((sku) => aCartLine({ product: { sku } }));
  await service.answer('read', { body: aCart({ id: 506, delivery_date: WEEK, items }) });
  expect(shown()).toEqual({ SOUP: 1 });
});

describe('A change that fails', () => {
  const refusal = (code: string) => ({ status: 409, body: { entityError: { errors: [code] } } });

  test('of the first unit says that there is none', async () => {
    // No TACOS are in the box yet, so the refusal means that not even one can be had. The same
    // code for a second one leads to the text about the quantity instead.
    const { plus, service, texts } = await shop({ SOUP: 1 });
    void plus('TACOS');
    await service.answer('add', refusal('item_exception'));
    await service.answerAll();
    expect(texts()).toEqual(['Sold Out']);
  });

  test.each<[Fate, string]>([
    ['offline', FAILED],
    [refusal('item_exception'), 'Sorry, this item is not available in that quantity.'],
    [refusal('delivery_date_unavailable'), 'This week’s box can no longer be changed.'],
  ])('with %j is taken back and told, and the next press works', async (fate, text) => {
    const { plus, shown, service, texts, isBusy, store } = await shop({ TACOS: 1 });
    // Only the request for 2 is sent; the second press waits with 3. That 3 was counted on top of
    // a change that failed, so it falls with it, and the customer is told once for both.
    const outcomes = [plus('TACOS'), plus('TACOS')];
    await service.answer('add', fate);
    // With no answer it is unknown whether the change arrived, so a read looks for it first. Only
    // when that fails too is the change given up. A refusal is an answer and needs no look-up.
    if (fate === 'offline') await service.answer('read', fate);
    expect(await Promise.all(outcomes)).toEqual([false, false]);
    expect([shown(), texts(), isBusy()]).toEqual([{ TACOS: 1 }, [text], false]);
    // The box may not be what we took it for.
    expect(service.waiting.map(({ name }) => name)).toEqual(['read 506']);
    expect(store.getState().cartReducer[WEEK]?.items?.TACOS?.state).toBe('ERROR');

    void plus('TACOS');
    await service.answerAll();
    expect([shown(), service.boxes[506]]).toEqual([{ TACOS: 2 }, { TACOS: 2 }]);
  });

  test('takes neither earlier changes nor other lines with it', async () => {
    const { plus, shown, service } = await shop({ TACOS: 1 });
    void [plus('TACOS'), plus('TACOS'), plus('SOUP')];
    // The confirmed 2 is the new ground to fall back to. When the request for 3 fails, TACOS
    // returns to 2 and not to the 1 of the beginning, and SOUP, which is still under way, stays.
    await service.answer('add 506: 2');
    await service.answer('read', 'offline');
    await service.answer('add 506: 3', 'offline');
    await service.answer('read', 'offline');
    expect(shown()).toEqual({ TACOS: 2, SOUP: 1 });
  });

  test('for a reason of the app’s own is reported and told, and the next one is sent', async () => {
    const mistake = new Error('Not a function');
    const told = jest.spyOn(toast, 'show');
    const queue = createQueue(jest.fn(), WEEK);
    // Works the queue directly, without the service, to let `run` fail with an ordinary error. A
    // `run` that resolves with undefined counts as success, and its listeners hear true. The
    // second call shows that the error did not leave the queue stuck.
    const setTacos = (run: () => Promise<undefined>) =>
      new Promise<boolean>((resolve) => {
        const tacos = itemAfter({ ...paramsOf('TACOS'), quantity: 1 });
        queue.add({ shown: [tacos], isSwap: false, isAlone: false, run, listeners: [resolve] });
        queue.work();
      });
    expect(await setTacos(() => Promise.reject(mistake))).toBe(false);
    expect(crashReporter.recordError).toHaveBeenCalledWith(mistake, expect.anything());
    expect(told.mock.lastCall).toMatchObject([{ text: FAILED }]);
    expect(await setTacos(async () => undefined)).toBe(true);
  });

  test('is told from one whose answer was lost', async () => {
    const { plus, shown, service, texts } = await shop({ TACOS: 1 });
    void plus('TACOS');
    // The service has put the second TACOS in, but the app gets no answer. The look-up finds the 2
    // it asked for, so the change counts as done and no text appears.
    await service.answer('add', 'lost');
    await service.answerAll();
    expect([shown(), texts()]).toEqual([{ TACOS: 2 }, []]);
  });

  test('is not what a failed read after a success is: the count stays, and nothing stays busy', async () => {
    const { plus, shown, service, isBusy, store, texts } = await shop({ TACOS: 1 });
    void plus('TACOS');
    await service.answer('add');
    // The add has been confirmed, so this failure concerns just the totals. It is kept as the
    // state of the cart, while the quantity stays and the customer is not told of a failed change.
    await service.answer('read', 'offline');
    expect([shown(), isBusy(), texts()]).toEqual([{ TACOS: 2 }, false, []]);
    expect(store.getState().cartReducer[WEEK]?.state).toBe('ERROR');
  });
});

describe('A swap', () => {
  const BEEF: Box = { TACOS: [3, 'BEEF'] };
  const TOFU: Box = { TACOS: [3, 'TOFU'] };
  // A story names the requests in the order they must come, each with its fate, then the box at
  // the end and the texts shown.
  type Story = [name: string, answers: [string, Fate?][], box: Box, told: string[]];

  async function play(
    { shown, service, texts, isBusy }: Awaited<ReturnType<typeof shop>>,
    outcome: Promise<boolean>,
    [, answers]: Story,
  ) {
    for (const [request, fate] of answers) await service.answer(request, fate);
    const isDone = await outcome;
    await service.answerAll();
    return { isDone, shown: shown(), held: service.boxes[506], told: texts(), isBusy: isBusy() };
  }
  // Shown and held are expected to be the same box even after a failure, and a swap counts as done
  // exactly when nothing was told.
  const endOf = ([, , box, told]: Story) => ({
    isDone: told.length === 0,
    shown: box,
    held: box,
    told,
    isBusy: false,
  });

  /** Neither the look-up of the change nor the read after its failure. */
  const NO_READS: Story[1] = [
    ['read', 'offline'],
    ['read', 'offline'],
  ];
  // The box has one line per dish, so another protein means taking the dish out and then putting
  // it in again. `BACK` is the way home when the second step fails after the first has worked.
  const OUT = 'remove 506: 0 TACOS + BEEF';
  const IN = 'add 506: 3 TACOS + TOFU';
  const BACK = 'add 506: 3 TACOS + BEEF';
  // Reads belong to the story. In `[IN, 'lost'], ['read']` the meal is in, the answer is missing
  // and the look-up finds it, so the swap goes on as done. When the look-up is offline as well,
  // the swap has to act without knowing.
  test.each<Story>([
    ['keeps the quantity', [[OUT], [IN], ['read']], TOFU, []],
    ['that cannot begin changes nothing', [[OUT, 400], ['read']], BEEF, [AS_IT_WAS]],
    [
      'that fails half-way puts the old back',
      [[OUT], [IN, 400], ['read'], [BACK], ['read']],
      BEEF,
      [AS_IT_WAS],
    ],
    [
      'puts it back when the removal was not answered and could not be looked up',
      [[OUT, 'lost'], ['read', 'offline'], ['read'], [BACK], ['read']],
      BEEF,
      [AS_IT_WAS],
    ],
    [
      'puts it back also when a late read still shows it',
      [[OUT], [IN, 400], ['read', 'late'], ['read'], [BACK], ['read']],
      BEEF,
      [AS_IT_WAS],
    ],
    [
      'is done when only its answers were lost',
      [[OUT, 'lost'], ['read'], [IN, 'lost'], ['read'], ['read']],
      TOFU,
      [],
    ],
    [
      'shows the meal as gone when the network dies half-way',
      [[OUT], [IN, 'offline'], ...NO_READS, [BACK, 'offline'], ...NO_READS],
      {},
      [UNFINISHED],
    ],
  ])('of a protein %s', async (...story) => {
    const mocked = await shop(BEEF);
    expect(await play(mocked, mocked.swap('TACOS', 'TACOS', 'TOFU'), story)).toEqual(endOf(story));
  });

  // Two variants have different skus and fit into the box side by side. The new one goes in first,
  // so the customer keeps a meal if it is refused; if the old one then cannot leave, the new one
  // is taken out again.
  const NEW = 'add 506: 2 FISH';
  const OLD = 'remove 506: 0 HEN';
  test.each<Story>([
    ['takes the old out once the new is in', [[NEW], [OLD], ['read'], ['read']], { FISH: 2 }, []],
    ['keeps the old if the new is refused', [[NEW, 400], ['read']], { HEN: 2 }, [AS_IT_WAS]],
    [
      'never leaves both when the old cannot be taken out',
      [[NEW], ['read'], [OLD, 400], ['read'], ['remove 506: 0 FISH'], ['read']],
      { HEN: 2 },
      [AS_IT_WAS],
    ],
    [
      'never leaves both when a late read does not show the new one',
      [[NEW], [OLD, 400], ['read', 'late'], ['read'], ['read'], ['remove 506: 0 FISH'], ['read']],
      { HEN: 2 },
      [AS_IT_WAS],
    ],
    [
      'shows both while it cannot tell',
      [[NEW], ['read'], [OLD, 'offline'], ...NO_READS],
      { HEN: 2, FISH: 2 },
      [UNFINISHED],
    ],
  ])('of a variant %s', async (...story) => {
    const mocked = await shop({ HEN: 2 });
    expect(await play(mocked, mocked.swap('HEN', 'FISH'), story)).toEqual(endOf(story));
  });

  test('of a variant for one that is in the box too keeps the meals of both', async () => {
    // The quantities are added up: 2 HEN on top of 1 FISH make a request for 3 FISH. Until HEN has
    // left as well, the box is shown as it was before the swap.
    const { swap, shown, service } = await shop({ HEN: 2, FISH: 1 });
    void swap('HEN', 'FISH');
    await service.answer('add 506: 3 FISH');
    expect(shown()).toEqual({ HEN: 2, FISH: 1 });
    await service.answerAll();
    expect([shown(), service.boxes[506]]).toEqual([{ FISH: 3 }, { FISH: 3 }]);
  });

  test('shows the old meal meanwhile, and no later press brings that back', async () => {
    const { swap, plus, shown, service, store } = await shop(BEEF);
    void swap('TACOS', 'TACOS', 'TOFU');
    await service.answer(OUT);
    store.dispatch(fetchCart({ cartId: 506, deliveryDate: WEEK }, { isPassThrough: true }));
    await service.answer('read');
    // The service holds no TACOS at this moment, and the read says so. The old meal stays on the
    // screen all the same, and a press on it is refused because its line is about to change.
    expect([shown(), await plus('TACOS')]).toEqual([BEEF, false]);
    await service.answerAll();

    // The press still names BEEF, as a screen that was not redrawn might. The line keeps its TOFU,
    // and the quantity becomes 3 + 1 = 4.
    void plus('TACOS', 'BEEF');
    await service.answerAll();
    expect(service.boxes[506]).toEqual({ TACOS: [4, 'TOFU'] });
  });

  test('is finished at the next start when the app was closed half-way', async () => {
    const closed = await shop(BEEF);
    void closed.swap('TACOS', 'TACOS', 'TOFU');
    await closed.service.answer(OUT);

    // A second `shop` stands for the next start of the app on the same phone. The unfinished swap
    // has outlived the first store, so the missing meal goes in with its new protein.
    const { service } = await shop(closed.service.boxes[506] ?? {});
    expect(service.boxes[506]).toEqual(TOFU);
    await closed.service.answerAll();
    // A third start finds nothing left to finish. If the record of the swap were kept, TACOS would
    // appear in a box that the customer had emptied.
    expect((await shop({})).service.boxes[506]).toEqual({});
  });

  const ANOTHER_PROTEIN = ['TACOS', 'TACOS', 'TOFU'] as const;
  const ANOTHER_VARIANT = ['HEN', 'FISH'] as const;
  const WITH_SOUP = { ...BEEF, SOUP: 1 };
  // The fifth value is the box found at the next start, or undefined for the one that was left
  // behind. If that box does not fit what the half-finished swap left, as with PIE 3, the customer
  // has moved on and the swap is dropped without a text.
  test.each<[string, Box, readonly [string, string, string?], string, Box | undefined, Box]>([
    ['protein', WITH_SOUP, ANOTHER_PROTEIN, OUT, undefined, { SOUP: 1, ...TOFU }],
    ['variant', { HEN: 2 }, ANOTHER_VARIANT, NEW, undefined, { FISH: 2 }],
    ['protein, not into another box', WITH_SOUP, ANOTHER_PROTEIN, OUT, { PIE: 3 }, { PIE: 3 }],
    ['protein, not beside a new meal', BEEF, ANOTHER_PROTEIN, OUT, { PIE: 3 }, { PIE: 3 }],
    [
      'variant, not once the new has left',
      { HEN: 2 },
      ANOTHER_VARIANT,
      NEW,
      { HEN: 2 },
      { HEN: 2 },
    ],
  ])(
    'that the closed app left half-way is finished as soon as the box can be read: another %s',
    async (_, before, swapped, lastAnswered, meanwhile, expected) => {
      const closed = await shop(before);
      void closed.swap(...swapped);
      await closed.service.answer(lastAnswered);

      const box = meanwhile ?? closed.service.boxes[506] ?? {};
      // The read at the start fails, so nothing may be finished yet: the app cannot know what the
      // box holds. The fetch below is what sets the rest of the swap going.
      const { service, store, texts } = await shop(box, { atStart: 'offline' });
      expect(service.boxes[506]).toEqual(box);
      store.dispatch(fetchCart({ cartId: 506, deliveryDate: WEEK }, { isPassThrough: true }));
      await service.answerAll();
      expect([service.boxes[506], texts()]).toEqual([expected, []]);
      await closed.service.answerAll();
    },
  );

  test('that the closed app left half-way is given up when the week has been skipped since', async () => {
    const closed = await shop(BEEF);
    void closed.swap('TACOS', 'TACOS', 'TOFU');
    await closed.service.answer(OUT);

    const { service, store } = await shop({}, { atStart: 'offline' });
    store.dispatch(fetchCart({ cartId: 506, deliveryDate: WEEK }, { isPassThrough: true }));
    // Without its lines this cart looks just like the one the half-done swap left, which would be
    // completed. The status `CANCELLED` makes the difference, so no add may follow the read.
    const skipped = { id: 506, delivery_date: WEEK, status: 'CANCELLED' as const, items: [] };
    await service.answer('read', { body: aCart(skipped) });
    await service.answerAll();
    expect(service.asked).toEqual(['read 506']);
    // Nor does the meal go into the box that comes after the skip.
    expect((await shop({})).service.boxes[506]).toEqual({});
    await closed.service.answerAll();
  });

  test('to no protein is taken back by no late read, and may bring the usual one', async () => {
    const { swap, shown, service } = await shop(BEEF, { isSkippable: false });
    void swap('TACOS', 'TACOS');
    await service.answer('add 506: 3 TACOS');
    await service.answer('read', 'late');
    expect(shown()).toEqual({ TACOS: 3 });
    // The box comes back with a protein although none was chosen. As this is not the old BEEF, the
    // read cannot be a late one and is believed, unlike the one before it.
    service.boxes[506] = TOFU;
    await service.answer('read');
    expect(shown()).toEqual(TOFU);
  });

  test('never takes out the only meal of a box that may not be emptied', async () => {
    const { swap, service } = await shop(BEEF, { isSkippable: false });
    const outcome = swap('TACOS', 'TACOS', 'TOFU');
    // A removal first would empty the box, so the add alone is sent and replaces the protein on
    // the line. The late read that follows does not turn the confirmed swap into a failure.
    await service.answer(IN);
    await service.answer('read', 'late');
    expect([await outcome, service.asked]).toEqual([true, [IN, 'read 506']]);
  });
});

describe('The end of a visit to the store', () => {
  const COMPLETED = 'Order Completed! You just saved on groceries and on food waste';
  // A subtotal of 9.00 against a minimum of 45.00: the change is saved, but the box is not
  // complete and deserves no congratulation.
  const TOO_SMALL = {
    body: aCart({
      id: 506,
      item_count: 2,
      subtotal: '9.00',
      requirements: { cart_minumum: '45.00' },
    }),
  };

  test.each<[string, Fate | undefined, string[]]>([
    ['says nothing when nothing was changed', undefined, []],
    ['congratulates once the box that was saved is known', 'ok', [COMPLETED]],
    ['does not congratulate on a change that fails', 'offline', [FAILED]],
    ['does not congratulate on a box that is too small to be sent', TOO_SMALL, []],
  ])('%s', async (_name, fate, told) => {
    const { plus, cart, service, store, texts } = await shop({ TACOS: [1, 'BEEF'] });
    store.dispatch(setWalkTheStoreModeEnabled({ cartItems: cart.getCartItems() }));
    expect(store.getState().walkTheStoreReducer.isWalkTheStoreMode).toBe(true);
    if (fate) void plus('SOUP');
    // The visit ends while the add is still waiting. Nothing can be said yet, because the outcome
    // depends on both the add and the read that follows.
    store.dispatch(setWalkTheStoreModeDisabled({ cartItems: cart.getCartItems() }));
    expect(texts()).toEqual([]);
    // The small box is an answer to the read, so the add itself gets a plain `ok` for it. In the
    // offline case the read below is the look-up, which fails too.
    if (fate) await service.answer('add', fate === 'offline' ? fate : 'ok');
    if (fate) await service.answer('read', fate);
    expect([texts(), store.getState().walkTheStoreReducer.isWalkTheStoreMode]).toEqual([
      told,
      false,
    ]);
  });

  test('says nothing about a box that another plan has filled anew', async () => {
    const { cart, service, store, shown, texts } = await shop({ TACOS: 1 });
    store.dispatch(setWalkTheStoreModeEnabled({ cartItems: cart.getCartItems() }));
    // The box changes at the service without a press. Comparing it with the box at the start of
    // the visit would show a difference, but it is not one the customer made in the store.
    service.boxes[506] = { SOUP: 2 };
    const request = { cartId: 506, deliveryDate: WEEK };
    store.dispatch(fetchCart(request, { isPassThrough: true }));
    await service.answerAll();
    store.dispatch(setWalkTheStoreModeDisabled({ cartItems: cart.getCartItems() }));
    expect([shown(), texts()]).toEqual([{ SOUP: 2 }, []]);
  });
});

test.each([1, 2, 3, 4, 5, 6])(
  'Whatever is pressed, fails or overtakes, the box shown is the one held (run %i)',
  async (run) => {
    // A change that got lost is looked up again after a while.
    jest.useFakeTimers();
    // The choices follow from the run number alone, so a run that fails can be repeated exactly.
    // The products stay below about 1.04e14, which a number holds without rounding.
    let seed = run * 7919;
    const oneOf = <Choice>(...choices: [Choice, ...Choice[]]): Choice => {
      seed = (seed * 48271) % 2147483647;
      return choices[seed % choices.length] ?? choices[0];
    };
    const { press, swap, shown, service, isBusy, cart } = await shop({ TACOS: [2, 'BEEF'] });
    const outcomes: Promise<boolean>[] = [];
    // Answers that the service has given but that have not been delivered. Taking them from either
    // end lets a later answer overtake an earlier one.
    const delayed: (() => Promise<void>)[] = [];
    for (let step = 0; step < 120; step++) {
      const sku = oneOf('TACOS', 'SOUP', 'PIE');
      const next = oneOf('press', 'press', 'swap', 'serve', 'serve', 'serve', 'arrive', 'leave');
      if (next === 'leave') {
        vessimoPhone.leave();
        vessimoPhone.comeBack();
      } else if (next === 'press') {
        outcomes.push(press(oneOf('Increment', 'Add-Cart', 'Decrement', 'Remove-All'), sku));
      } else if (next === 'swap') {
        outcomes.push(swap(sku, oneOf('TACOS', 'SOUP', 'PIE'), oneOf('BEEF', 'TOFU')));
      } else if (next === 'arrive')
        await (oneOf(true, false) ? delayed.pop() : delayed.shift())?.();
      else if (service.waiting.length > 0) {
        const name = service.waiting.at(oneOf(0, -1))?.name ?? '';
        // Reads succeed here, while a change may also get lost, never arrive or be met with a
        // server error. Two of the five choices are `ok`.
        const fate = name.startsWith('read')
          ? 'ok'
          : oneOf<Fate>('ok', 'ok', 'lost', 'offline', 500);
        delayed.push(await service.serve(name, fate));
      }
      // Lets timers and promises run between the steps; 120 steps of 200 ms make 24 seconds on the
      // fake clock.
      await jest.advanceTimersByTimeAsync(200);
    }
    for (const arrive of delayed) await arrive();
    let isOver = false;
    void Promise.all(outcomes).then(() => (isOver = true));
    // One round of answers may not be enough: a change that got lost waits for a timer before it
    // is looked up, and that look-up is a new request. Answers and time therefore alternate until
    // each outcome has settled.
    while (!isOver) {
      await service.answerAll();
      await jest.advanceTimersByTimeAsync(1_000);
    }
    await service.answerAll();
    jest.useRealTimers();

    const held = Object.values(service.boxes[506] ?? {});
    expect([shown(), isBusy()]).toEqual([service.boxes[506], false]);
    // A line with a protein is held as a pair, so its first entry is the quantity: `[2, 'BEEF']`
    // and a plain 1 add up to 3.
    expect(cart.getCartCount()).toBe(
      held.reduce<number>((sum, line) => sum + (typeof line === 'number' ? line : line[0]), 0),
    );
  },
);
