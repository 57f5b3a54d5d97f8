import type { Context } from 'hono';

import { languageOf, words } from '../../catalogue/words.ts';
import type { Customer } from '../../customers.ts';
import { optionalText, type Fields } from '../../http/bodies.ts';
import { refusal } from '../../http/refusal.ts';
import { sendMail } from '../../vendors/mail.ts';
import type { World } from '../../world.ts';
import { freeBox } from '../pricing/offers.ts';

/** The person to whom a request wants to write. These two refusals are sentences, not codes. */
export function recipientIn(fields: Fields, name: string): string {
  const email = optionalText(fields, name)?.toLowerCase();
  if (!email) throw refusal(422, 'The email field is required.');
  if (!/^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(email)) {
    throw refusal(422, 'The email must be a valid email address.');
  }
  return email;
}

const SUBJECTS = {
  invitation: words('invites you to dinner', 'vous invite à souper'),
  reminder: words('is still keeping you a seat', 'vous garde toujours une place'),
  freeBox: words('sends you a free box', 'vous offre une boîte gratuite'),
};

const TEXT = words(
  `Sign up for a Ready-to-cook plan with the code ${freeBox.code}, and the meals of your first box are free.`,
  `Inscrivez-vous à un plan Prêt-à-cuisine avec le code ${freeBox.code}\u00a0: les repas de votre première boîte sont gratuits.`,
);

/** Said after the code, here and on the page of a customer’s own link. */
export const WHERE_IT_GOES = words(
  'You enter it at the payment: in your plan’s summary, press Change beside the offer.',
  'Vous l’entrez au paiement\u00a0: dans le résumé de votre plan, appuyez sur Modifier à côté de l’offre.',
);

type Letter = { kind: keyof typeof SUBJECTS; from: Customer; to: string };

/** Friends are written to in the language of the customer who invites them. */
export function writeLetter(c: Context, world: World, { kind, from, to }: Letter): void {
  const language = languageOf(c.req.header('accept-language'));
  sendMail(world, {
    to,
    subject: `${from.firstName} ${SUBJECTS[kind][language]}`,
    text: `${TEXT[language]} ${WHERE_IT_GOES[language]}`,
    link: `${world.origin}/`,
  });
}
