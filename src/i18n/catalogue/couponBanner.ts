import type { French } from '../catalogueTypes';

export const en = {
  unskippedWeek: 'You are getting {{amount}} off',
  skippedWeek: 'Unskip for {{amount}} off',
  // French says it in two lines, English in one.
  skippedAmount: '',
} as const;

export const fr: French<typeof en> = {
  unskippedWeek: 'Vous avez un rabais de {{amount}}',
  skippedWeek: 'Commandez pour avoir',
  skippedAmount: '{{amount}} de rabais',
};
