import type { Texts, Translation } from '../catalogueTypes';

const en = {
  unskippedWeek: 'You are getting {{amount}} off',
  skippedWeek: 'Unskip for {{amount}} off',
  // French says it in two lines, English in one.
  skippedAmount: '',
} as const;

const fr: Translation<typeof en> = {
  unskippedWeek: 'Vous avez un rabais de {{amount}}',
  skippedWeek: 'Commandez pour avoir',
  skippedAmount: '{{amount}} de rabais',
};

export const texts: Texts<typeof en> = { en, fr };
