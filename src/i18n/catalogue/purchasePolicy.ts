import { config } from '@/services/config';
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  label: 'Purchase Policy',
  url: `${config.webSiteUrl}/purchase-terms-conditions`,
} as const;

const fr: Translation<typeof en> = {
  label: 'politique d’achat',
  url: `${config.webSiteUrl}/fr-CA/purchase-terms-conditions`,
};

export const texts: Texts<typeof en> = { en, fr };
