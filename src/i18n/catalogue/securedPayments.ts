import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: 'Secured Payments',
  tooltipSupport:
    'We Support all major payment providers. Prepaid credit cards will no longer be accepted. ',
} as const;

const fr: Translation<typeof en> = {
  title: 'Paiements sécurisés',
  tooltipSupport:
    'Nous acceptons toutes les principales cartes de crédit. Les cartes de crédit prépayées ne sont plus acceptées.',
};

export const texts: Texts<typeof en> = { en, fr };
