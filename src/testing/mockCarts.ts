import { cartOperationsOf } from '@/hooks/cart/quantities';
import { toast, type ToastOrder } from '@/services/toast';
import { fetchCart } from '@/state/cart/actions';
import type { CartItemsBody } from '@/state/cart/changes/itemsBody';
import { cartMiddleware } from '@/state/cart/middleware';
import { setDeliveryDate, setDeliveryFromUser } from '@/state/delivery/actions';
import { setUser } from '@/state/user/actions';
import type { ApiUser } from '@/state/user/types';
import { walkTheStoreMiddleware } from '@/state/walkTheStore/middleware';
import { expiryMiddleware } from '@/store/expiryMiddleware';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aCart, aCartLine } from './aCart';
import { aStore } from './aStore';
import { aSubscriber } from './aUser';
import { aUserCart } from './aWeek';
import { jsonReply } from './mockApi';

export const WEEK = '2024-05-06';
export const NEXT_WEEK = '2024-05-13';
const DATES: Readonly<Record<string, string>> = { 506: WEEK, 513: NEXT_WEEK };

/** By SKU: a quantity, or a quantity and its protein. */
export type Box = Record<string, number | [number, string]>;

/**
 * What becomes of a request: "lost" is carried out and never answered, "offline" never arrives, "late" is
 * answered from before the last change, a number is a refusal, and a record is sent in place of the answer.
 */
export type Fate = 'ok' | 'lost' | 'offline' | 'late' | number | { status?: number; body: unknown };

interface Options {
  nextBox?: Box;
  isSkippable?: boolean;
  /** False: the app has not read this week's cart. */
  isRead?: boolean;
  /** What becomes of all that the app asks for as it opens. */
  atStart?: Fate;
  user?: Partial<ApiUser>;
}

const { setTimeout: wait } = global;

/** Lets everything happen that waits for nothing but its turn, also where the test holds the clock. */
export const turn = () => new Promise<void>((resolve) => wait(resolve));

// Requests that nobody answers, and reads that are repeated, would go on in the next test.
let endShopping: (() => Promise<void>) | undefined;
afterEach(() => endShopping?.());

/**
 * A subscriber's store, and the carts of two weeks at a service that answers only when the test
 * says so, and in the order it likes. The test file has to mock the identity service.
 */
export async function mockCarts(box: Box, options: Options = {}) {
  const { nextBox = {}, isSkippable = true, isRead = true, atStart } = options;
  const boxes: Record<string, Box> = { 506: { ...box }, 513: { ...nextBox } };
  /** "read 506", "add 506: 2 TACOS + TOFU" */
  const asked: string[] = [];
  const waiting: { name: string; serve: (fate: Fate) => () => void }[] = [];

  let former = boxes;

  const cartOf = (id: string, { [id]: held = {} } = boxes) =>
    aCart({
      id: Number(id),
      delivery_date: DATES[id],
      is_skippable: isSkippable,
      items: Object.entries(held).map(([sku, line]) => {
        const [quantity, protein] = typeof line === 'number' ? [line] : line;
        return aCartLine({
          quantity,
          product: { sku, protein: protein ? [{ sku: protein }] : null },
        });
      }),
    });

  function change(id: string, { items: [{ sku, quantity }, protein] }: CartItemsBody) {
    former = { ...boxes };
    const others = Object.fromEntries(
      Object.entries(boxes[id] ?? {}).filter(([key]) => key !== sku),
    );
    const line: Box[string] = protein ? [quantity, protein.sku] : quantity;
    boxes[id] = quantity > 0 ? { ...others, [sku]: line } : others;
  }

  global.fetch = (url, init) => {
    const [, id, verb = 'read'] = /\/cart\/(\w+)(?:\/items)?(?:\/(\w+))?$/.exec(String(url)) ?? [];
    if (!id) return Promise.resolve(jsonReply([]));
    const isChange = verb === 'add' || verb === 'remove';
    const body: CartItemsBody | undefined = isChange ? JSON.parse(String(init?.body)) : undefined;
    const what =
      body && `: ${body.items[0].quantity} ${body.items.map(({ sku }) => sku).join(' + ')}`;
    const name = `${verb} ${id}${what ?? ''}`;
    asked.push(name);
    return new Promise((resolve, reject) => {
      const serve = (fate: Fate) => {
        if (body && (fate === 'ok' || fate === 'lost')) change(id, body);
        if (fate === 'lost' || fate === 'offline') return () => reject(new Error('No network'));
        if (typeof fate === 'number') return () => resolve(jsonReply({}, fate));
        if (fate === 'ok') return () => resolve(jsonReply(cartOf(id)));
        const reply =
          fate === 'late' ? jsonReply(cartOf(id, former)) : jsonReply(fate.body, fate.status);
        return () => resolve(reply);
      };
      waiting.push({ name, serve });
    });
  };

  /**
   * Carries out the oldest request whose name begins so. Its answer arrives when the test says. Some reads are sent
   * a second or two after a change or a "late" answer, so this waits a little for the request.
   */
  async function serve(name: string, fate: Fate = 'ok') {
    const patience = performance.now() + 3_000;
    const find = () => waiting.findIndex((request) => request.name.startsWith(name));
    do await turn();
    while (find() < 0 && performance.now() < patience);
    const index = find();
    const [request] = index < 0 ? [] : waiting.splice(index, 1);
    if (!request) throw new Error(`Nobody waits for "${name}". Asked: ${asked.join(', ')}`);
    const arrive = request.serve(fate);
    return async () => {
      arrive();
      await turn();
    };
  }
  const answer = async (name: string, fate?: Fate) => (await serve(name, fate))();

  async function answerAll(fate?: Fate) {
    await turn();
    while (waiting.length > 0) await answer('', fate);
  }

  const told: ToastOrder[] = [];
  toast.takeOrders((order) => told.push(order));
  const store = aStore(expiryMiddleware, fetchMiddleware, cartMiddleware, walkTheStoreMiddleware);
  const user = aSubscriber({ carts: [aUserCart(WEEK), aUserCart(NEXT_WEEK)], ...options.user });
  store.dispatch(setUser(user));
  store.dispatch(setDeliveryFromUser(user));
  store.dispatch(setDeliveryDate(WEEK));
  if (isRead) store.dispatch(fetchCart({ cartId: 506, deliveryDate: WEEK }));
  await answerAll(atStart);
  asked.length = 0;

  endShopping = answerAll;

  const service = { boxes, asked, waiting, serve, answer, answerAll };
  return { store, cart: cartOperationsOf(store), service, told };
}
