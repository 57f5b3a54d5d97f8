/*
 * Turns the three ways a wallet sheet can end into plain values: the token, 'closed' when the
 * customer cancels, or 'failed' for anything else, which is recorded first.
 */
import translate from '@/i18n';
import { config } from '@/services/config';
import { crashReporter } from '@/services/crashReporter';
import { device } from '@/services/device';
import { payment } from '@/services/payment';
import { toError } from '@/utilities/toError';

/** Opens the wallet's sheet and gives the token of the card that was chosen there. */
export async function askWallet(): Promise<{ id: string } | 'closed' | 'failed'> {
  try {
    const { token, error } = await payment.createWalletToken({
      merchantName: translate('weeklySummary.addons.title'),
      isTestEnvironment: (await device.getBundleId()) === config.payment.qaBundleId,
    });
    if (token) return token;
    if (error.code === 'Canceled') return 'closed';
    // Thrown only to reach the catch below, so that an answer with an error is recorded just like
    // a call that rejects.
    throw new Error(error.message || 'Unknown Stripe error occurred');
  } catch (error) {
    crashReporter.recordError(toError(error), 'Wallet pay');
    return 'failed';
  }
}
