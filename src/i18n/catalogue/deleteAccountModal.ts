/*
 * Holds the notice that an account deletion request was received, in English and French; both
 * promise completion within 30 days and an email afterwards.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  description:
    'We have received your request to delete your account. We will process this request within 30 days and you will receive an email once the request has been completed',
} as const;

const fr: Translation<typeof en> = {
  description:
    'Nous avons reçu votre demande de suppression de compte. Nous la traiterons dans les 30 jours et vous recevrez un courriel dès que ce sera fait.',
};

export const texts: Texts<typeof en> = { en, fr };
