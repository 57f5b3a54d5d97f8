import type { Texts, Translation } from '../catalogueTypes';

const en = {
  /** For a message that comes without words of its own. */
  received: 'You have received a notification',
} as const;

const fr: Translation<typeof en> = {
  received: 'Vous avez reçu une notification',
};

export const texts: Texts<typeof en> = { en, fr };
