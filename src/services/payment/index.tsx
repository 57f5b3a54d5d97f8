import { shape } from '@/utilities/shapes';
import { withTimeout } from '@/utilities/withTimeout';
import { config } from '../config';
import { chooseInDialog } from '../device/browserDialog';
import { phoneSettings } from '../device/browserPhone';
import { expiryOf } from './browser/cardEntry';
import { CardField, lastEntry } from './browser/CardField';
import { WALLET_NAME, WalletButton } from './browser/WalletButton';
import type { Payment, PaymentToken } from './types';

export type * from './types';

const PROVIDER = `${config.localService}/payment`;

const hasId = (reply: unknown): reply is { id: string } => shape.record({ id: shape.text })(reply);
const isRefusal = (reply: unknown): reply is { error: { code: string } } =>
  shape.record({ error: shape.record({ code: shape.text }) })(reply);

async function read<Reply>(path: string): Promise<Reply> {
  const response = await withTimeout(fetch(`${PROVIDER}/${path}`));
  if (!response.ok) throw new Error(`The payment provider answered ${response.status}`);
  return response.json();
}

async function createToken(source: object): Promise<PaymentToken> {
  const request = { method: 'POST', body: JSON.stringify(source) };
  const response = await withTimeout(fetch(`${PROVIDER}/tokens`, request));
  const reply: unknown = await response.json();
  if (response.ok && hasId(reply)) return { token: { id: reply.id } };
  return { error: { code: isRefusal(reply) ? reply.error.code : 'Failed' } };
}

/** The local service is the provider here. */
export const payment: Payment = {
  initialise: () => read('status'),
  CardField,
  async createCardToken(holder) {
    const entry = lastEntry();
    if (!entry) return { error: { code: 'Failed', message: 'No card was entered' } };
    const { number, cvc, expiration } = entry;
    return createToken({ card: { number, cvc, ...expiryOf(expiration) }, ...holder });
  },
  isWalletSupported: async () => phoneSettings.hasWallet,
  async createWalletToken() {
    const cards = await read<{ id: string; label: string }[]>('wallet');
    const card = await chooseInDialog(WALLET_NAME, cards, ({ label }) => label);
    return card ? createToken({ walletCard: card.id }) : { error: { code: 'Canceled' } };
  },
  WalletButton,
};
