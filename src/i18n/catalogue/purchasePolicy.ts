import { config } from '@/services/config';
import type { French } from '../catalogueTypes';

const en = {
  label: 'Purchase Policy',
  url: `${config.webSiteUrl}/purchase-terms-conditions`,
} as const;

const fr: French<typeof en> = {
  label: 'politique d’achat',
  url: `${config.webSiteUrl}/fr-CA/purchase-terms-conditions`,
};

export const texts = { en, fr };
