/*
 * Pairs each policy's link label with the address of its page, in English and French. The
 * addresses are built from the configured site address when the module loads, so `config` must be
 * ready before this module is imported. Label and address sit side by side so that a link takes
 * both from the same language.
 */
import { config } from '@/services/config';
import type { Texts, Translation } from '../catalogueTypes';

/** Labels stand inside a sentence, in French in lower case. */
const en = {
  purchasePolicy: {
    label: 'Purchase Policy',
    url: `${config.webSiteUrl}/purchase-terms-conditions`,
  },
  termsOfService: {
    label: 'Terms of Service',
    url: `${config.webSiteUrl}/conditions-of-use`,
  },
  privacyPolicy: {
    label: 'Privacy Policy',
    url: `${config.webSiteUrl}/policy`,
  },
} as const;

/**
 * The privacy label brings its own "notre", while the other two have no determiner. A sentence
 * built around them must supply one for those two and none for the privacy policy. The paths match
 * the English ones after the added `/fr-CA`.
 */
const fr: Translation<typeof en> = {
  purchasePolicy: {
    label: 'politique d’achat',
    url: `${config.webSiteUrl}/fr-CA/purchase-terms-conditions`,
  },
  termsOfService: {
    label: 'conditions d’utilisation',
    url: `${config.webSiteUrl}/fr-CA/conditions-of-use`,
  },
  privacyPolicy: {
    label: 'notre politique de confidentialité',
    url: `${config.webSiteUrl}/fr-CA/policy`,
  },
};

export const texts: Texts<typeof en> = { en, fr };
