/*
 * Draws the add buttons and the counter with a store and a cart service that the test steers,
 * presses them by their accessible names, and compares the screen with what the service was asked
 * and now holds. showWithCarts takes the elements, the box to start from and options for the
 * customer or the week. Requests stay pending until answer or answerAll settles them, so an
 * expectation before that call covers what shows at the press, and one after it covers the
 * outcome. Box 506 belongs to WEEK.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Profiler } from 'react';
import { Text } from 'react-native';

import { CartButton } from '@/components/frames/CartButton';
import { useCartActions } from '@/hooks/cart/actions';
import { fetchCart } from '@/state/cart/actions';
import { skipWeekSuccess } from '@/state/delivery/actions';
import { setRemoteConfigParams } from '@/state/remoteConfig/actions';
import { setUserAnonymous } from '@/state/user/actions';
import { aGrocery, aProduct, aProtein } from '@/testing/aProduct';
import { aUserCart } from '@/testing/aWeek';
import { WEEK } from '@/testing/mockCarts';
import { showWithCarts } from '@/testing/showWithCarts';
import { AddToCartButton } from './AddToCartButton';
import { AddToCartButtonV2 } from './AddToCartButtonV2';
import { ProductCardAddToCartButtonRow as Row } from './ProductCardAddToCartButtonRow';

// Jest lifts these mocks above the imports, so the buttons and the cart code load with them
// already in place. A factory therefore can't use constants declared further down.
jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => 'token', currentUser: () => ({ uid: 'ann' }) },
}));
jest.mock('@/services/crashReporter', () => ({ crashReporter: { recordError: jest.fn() } }));
jest.mock('@/services/sessionReplay', () => ({ sessionReplay: { event: jest.fn() } }));

afterEach(() => jest.restoreAllMocks());

const tacos = aProduct({ sku: 'TACOS' });
/**
 * Only TOFU is marked as not primary. Tests that list it first can so tell a choice by that mark
 * from a choice by position.
 */
const TOFU = aProtein({ sku: 'TOFU', isPrimary: false, price: 150 });
const BEEF = aProtein({ sku: 'BEEF' });
const FAST = setRemoteConfigParams({ atc_speed: { _value: '1' } });

const press = (name: RegExp) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * Matches the wide button ("Add to Cart: …") as well as the plus of the counter ("Add one …"), so
 * one helper serves the first press and the later ones. getByRole throws on several matches, so it
 * needs a screen with a single control.
 */
const plus = () => press(/^Add (to Cart: |one )/);
/**
 * Undefined means that no counter is drawn, which differs from a counter that shows 0.
 */
const count = () => screen.queryByTestId(/-count$/)?.props.children;
/**
 * Keeps entries such as "add 506: 1 TACOS" and drops those without a colon, so that other requests
 * don't disturb a comparison of the changes.
 */
const changesOf = ({ asked }: { asked: string[] }) => asked.filter((name) => name.includes(':'));

describe('The button of a card', () => {
  test('becomes a counter at the press, and a button again with the last minus', async () => {
    const { service, answerAll } = await showWithCarts(
      <Row size="LG" product={{ ...tacos, quantityLimit: 2, proteins: [TOFU, BEEF] }} />,
      {},
    );
    await plus();
    await plus();
    // Nothing has been answered yet, so this 2 comes from the presses alone. It also equals
    // quantityLimit, and 2 >= 2 disables the plus.
    expect(count()).toBe(2);
    expect(screen.getByRole('button', { name: /^Add one / })).toBeDisabled();
    await answerAll();
    // The protein that the price is for, though another is listed first.
    expect(service.boxes[506]).toEqual({ TACOS: [2, 'BEEF'] });

    await press(/^Remove one /);
    await press(/^Remove one /);
    await answerAll();
    // From 2 the two presses lead to 1 and then 0: the line goes, and the counter with it.
    expect([count(), service.boxes[506]]).toEqual([undefined, {}]);
  });

  test('adds a meal without its extras, also where one of these costs nothing', async () => {
    const proteins = [{ ...TOFU, price: 0 }];
    const { service, answerAll } = await showWithCarts(
      <Row size="SM" product={{ ...tacos, proteins }} />,
      {},
    );
    await plus();
    await answerAll();
    // A bare 1 instead of a pair like [2, 'BEEF'] shows that no protein was sent along, even
    // though TOFU is free here.
    expect(service.boxes[506]).toEqual({ TACOS: 1 });
  });

  test('draws again with the badge, and no other card does', async () => {
    const drawn = new Set<string>();
    const watched = (id: string) => ({ id, onRender: () => void drawn.add(id) });
    const { answerAll } = await showWithCarts(
      <>
        {['TACOS', 'SOUP', 'STEW'].map((sku) => (
          <Profiler key={sku} {...watched(sku)}>
            <Row size="LG" product={aProduct({ sku })} />
          </Profiler>
        ))}
        <Profiler {...watched('badge')}>
          <CartButton />
        </Profiler>
      </>,
      { SOUP: 1 },
    );
    // Mounting has already reported each profiler, so the set is emptied to record only what the
    // press causes.
    drawn.clear();
    // Found by test ID because three controls are on the screen, and the pattern of plus() would
    // match more than one.
    await fireEvent.press(screen.getByTestId('add-to-cart-button-TACOS'));
    expect(screen.getByTestId('cart-button__quantity')).toHaveTextContent('2');
    await answerAll();
    expect([...drawn].sort()).toEqual(['TACOS', 'badge']);
  });

  test('waits for the first read of the cart, but not for later ones', async () => {
    const shop = await showWithCarts(<Row size="MD" product={tacos} />, {}, { isRead: false });
    const read = () => fetchCart({ cartId: 506, deliveryDate: WEEK }, { isPassThrough: true });
    await shop.dispatch(read());
    // The control counts as loading only while a read is under way and no cart is there yet. The
    // press below is therefore ignored. The second read finds a cart in the store, so the same
    // press counts.
    expect(screen.getByTestId('loading-indicator')).toBeOnTheScreen();
    await plus();
    await shop.answerAll();
    expect(count()).toBeUndefined();

    await shop.dispatch(read());
    await plus();
    await shop.answerAll();
    expect(count()).toBe(1);
  });

  test('explains why the last unit of a box that may not be emptied stays', async () => {
    const shop = await showWithCarts(
      <Row size="SM" product={tacos} />,
      { TACOS: 1 },
      { isSkippable: false },
    );
    await press(/^Remove one /);
    await shop.answerAll();
    // The minus only looks disabled for the last unit, so the press does get through. It is
    // refused before any request: the count stays 1 and the service was asked nothing.
    expect([count(), shop.service.asked]).toEqual([1, []]);
    expect(shop.told).toEqual([
      { type: 'error', position: 'top', text: 'Cart cannot be empty for selected week' },
    ]);
  });

  test('is there for a guest, who is asked to sign up, and not for a customer without a plan', async () => {
    const present = jest.fn();
    const sheet = { present, snapToIndex() {}, close() {}, forceClose() {}, dismiss() {} };
    const { dispatch, service } = await showWithCarts(
      <Row size="LG" product={tacos} onboardingRef={{ current: sheet }} />,
      {},
      { user: { id: null, subscriptions: [] } },
    );
    // Without a subscription the row draws nothing for a known customer. Only the switch to
    // anonymous brings the button back, and its press opens the sheet because onboardingRef is
    // given.
    await dispatch(setUserAnonymous(false));
    expect(screen.queryByRole('button')).toBeNull();
    await dispatch(setUserAnonymous(true));
    await plus();
    expect([present.mock.calls.length, service.asked]).toEqual([1, []]);
  });
});

// Both generations of the button run through the same cases, since the checks before an add have
// to agree.
describe.each([
  ['current', AddToCartButtonV2],
  ['older', AddToCartButton],
])('A press on the %s button', (_name, Control) => {
  const skipped = { carts: [aUserCart(WEEK, { status: 'CANCELLED' })] };

  test.each([
    ['UpsellModal', { subscriptions: [] }],
    ['UnskipModal', skipped],
  ])('leads to %s and adds nothing', async (page, user) => {
    const shop = await showWithCarts(<Control product={tacos} />, {}, { user, isRead: false });
    await plus();
    await shop.answerAll();
    expect(screen.getByText(`Page ${page}`)).toBeOnTheScreen();
    expect(shop.service.asked).toEqual([]);
  });

  test('leads out of a skipped week whose cart still holds the product', async () => {
    const shop = await showWithCarts(<Control product={tacos} />, { TACOS: 1 });
    // Dispatched after the cart was filled, so the week becomes skipped while TACOS is still in
    // it. The press must lead to the page and not raise the quantity.
    await shop.dispatch(skipWeekSuccess({}, { user_id: 7, delivery_date: WEEK }));
    await plus();
    expect(screen.getByText('Page UnskipModal')).toBeOnTheScreen();
  });

  test('asks for the protein first, even in a skipped week', async () => {
    const setProductInfo = jest.fn();
    const choice = { isProteinCustomizable: true, hasVariants: true, setProductInfo };
    await showWithCarts(
      <Control product={tacos} {...choice} />,
      {},
      { user: skipped, isRead: false },
    );
    await plus();
    // The choice of a protein is checked before the skipped week. With the two the other way
    // round, the press would go to UnskipModal and this list would be empty.
    expect(setProductInfo.mock.calls).toEqual([[{ product: tacos, showModal: true }]]);
  });

  test('adds it, and quick presses on the counter all count', async () => {
    const shop = await showWithCarts(<Control product={tacos} />, {});
    // None of these presses waits for the service: four up and one down must end at 3. A press
    // lost while a request is pending would give another number.
    for (let presses = 0; presses < 4; presses++) await plus();
    await press(/^Remove one /);
    await shop.answerAll();
    expect(shop.service.boxes[506]).toEqual({ TACOS: 3 });
  });

  test('for another protein swaps it, once, and says so only when that is done', async () => {
    const onPressAdd = jest.fn();
    const choice = { selectedProtein: TOFU, hasProteins: true, modalOpen: true, onPressAdd };
    const shop = await showWithCarts(<Control product={tacos} {...choice} />, {
      TACOS: [2, 'BEEF'],
    });
    await press(/^Update now$/);
    // The removal within the swap fails, so the change doesn't succeed and onPressAdd stays
    // silent. The button still offers the update, which the next presses rely on.
    await shop.answer('remove', 400);
    await shop.answerAll();
    expect(onPressAdd).not.toHaveBeenCalled();

    await press(/^Update now$/);
    // Lands while the first swap is still pending and must start no second one, hence the single
    // call below. The quantity of 2 carries over to TOFU.
    await press(/^Update now$/);
    expect(onPressAdd).not.toHaveBeenCalled();
    await shop.answerAll();
    expect(onPressAdd).toHaveBeenCalledTimes(1);
    expect(shop.service.boxes[506]).toEqual({ TACOS: [2, 'TOFU'] });
  });
});

test('A first add is announced after the service has made it', async () => {
  const announce = jest.fn();
  const shop = await showWithCarts(
    <AddToCartButtonV2 product={aGrocery()} showToastOnAddItem={announce} />,
    {},
  );
  await plus();
  await shop.answer('add', 'offline');
  // The read that follows the failed add fails as well. Neither answer may trigger the
  // announcement, which has to wait for the second add to succeed.
  await shop.answer('read', 'offline');
  await plus();
  expect(announce).not.toHaveBeenCalled();
  await shop.answerAll();
  expect(announce).toHaveBeenCalledTimes(1);
});

describe('The older button', () => {
  // The box holds HEN, and each shape hides that SKU elsewhere: second in the list behind Y and
  // the product's own X, alone in the list, or on the product itself.
  test.each([
    ['two SKUs', { id: 1, sku: 'X', skus: [{ sku: 'Y' }, { sku: 'HEN' }] }, undefined],
    ['a single SKU', { id: 1, skus: [{ sku: 'HEN' }] }, FAST],
    ['no list of SKUs', { id: 1, sku: 'HEN' }, undefined],
  ])('replaces a variant with %s, however fast it is set', async (_name, hen, speed) => {
    const shop = await showWithCarts(
      <AddToCartButton product={tacos} modalOpen isVariantInCart itemToRemove={hen} />,
      { HEN: 1 },
    );
    if (speed) await shop.dispatch(speed);
    await press(/^Update now$/);
    await shop.answerAll();
    // The order matters: HEN is the only line, so removing it first would leave the box empty in
    // between.
    expect(changesOf(shop.service)).toEqual(['add 506: 1 TACOS', 'remove 506: 0 HEN']);
  });
});

test('Removals that are set fast show at once and are all sent after a pause', async () => {
  function Bin() {
    const { removeFromCart } = useCartActions(tacos, 506, WEEK, 'MTL');
    // Two removals in the same tick, for lines other than the product given to the hook. The
    // second must not replace the first while both wait.
    const empty = () => ['HEN', 'SOUP'].forEach((sku) => void removeFromCart('', { sku }));
    return <Text onPress={empty}>Empty</Text>;
  }
  const shop = await showWithCarts(
    <>
      <Bin />
      <CartButton />
    </>,
    { HEN: 4, SOUP: 1 },
  );
  await shop.dispatch(FAST);
  // Switched on only after the setup, which runs on real timers, and off again before the answers
  // are awaited.
  jest.useFakeTimers();
  await fireEvent.press(screen.getByText('Empty'));
  // At 699 ms the badge has already gone from 5 to 0 with nothing sent. One more millisecond
  // completes the pause of 700 and lets the requests go.
  await act(() => jest.advanceTimersByTimeAsync(699));
  expect(screen.getByTestId('cart-button__quantity')).toHaveTextContent('0');
  expect(shop.service.asked).toEqual([]);
  await act(() => jest.advanceTimersByTimeAsync(1));
  jest.useRealTimers();
  await shop.answerAll();
  expect(shop.service.boxes[506]).toEqual({});
});
