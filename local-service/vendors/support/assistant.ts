/*
 * Writes the replies of the support chat from fixed texts in two languages. `greet` opens the
 * conversation, and `answer` picks a reply by keywords and by the customer's account. No
 * conversation is remembered: an offered answer comes back as an ordinary message and is
 * recognised by its exact text.
 */
import { creditOf } from '../../api/account/credit.ts';
import { dollars } from '../../api/pricing/money.ts';
import { cancelSubscription, isSubscriber } from '../../api/subscriptions.ts';
import type { Customer } from '../../customers.ts';
import type { World } from '../../world.ts';

/**
 * Without a `customer` the writer isn't logged in, and questions about the account are turned
 * away.
 */
export type Writer = { language: 'en' | 'fr'; customer?: Customer };

/** What the assistant says, and the answers that it offers. */
type Reply = { text: string; offers: string[] };

/**
 * The offers are input as well as output. `yes` has to keep a word that the patterns in `answer`
 * look for, such as "cancel" or "annul", or it would get the `other` reply and cancel nothing.
 */
const WORDS = {
  en: {
    hello: (name: string) => `Hello${name}! How can we help?`,
    topics: ['How much credit do I have?', 'I want to cancel'],
    credit: (amount: string) => `You have $${amount} of credit.`,
    sure: 'A box that is on its way still comes, and is charged. Any credit left is lost. Shall I cancel your subscription now?',
    yes: 'Yes, cancel it',
    no: 'No, keep it',
    cancelled: 'Your subscription is cancelled. You are welcome back any time.',
    kept: 'Good, everything stays as it is.',
    noSubscription: 'You have no subscription at the moment.',
    stranger: 'I can’t see your account. Please log in first.',
    other: 'I can help with your credit or with a cancellation.',
  },
  fr: {
    hello: (name: string) => `Bonjour${name}! Comment pouvons-nous vous aider?`,
    topics: ['Combien de crédit me reste-t-il?', 'Je veux annuler'],
    // An amount of 12.50 reads "12,50 $" in French.
    credit: (amount: string) => `Vous avez ${amount.replace('.', ',')} $ de crédit.`,
    sure: 'Une boîte déjà en route sera quand même livrée et facturée. Les crédits restants seront perdus. Dois-je annuler votre abonnement maintenant?',
    yes: 'Oui, annulez-le',
    no: 'Non, je le garde',
    cancelled: 'Votre abonnement est annulé. Revenez quand vous voulez.',
    kept: 'Parfait, rien ne change.',
    noSubscription: 'Vous n’avez pas d’abonnement en ce moment.',
    stranger: 'Je ne vois pas votre compte. Veuillez d’abord vous connecter.',
    other: 'Je peux vous aider avec votre crédit ou une annulation.',
  },
};

export const greet = ({ language, customer }: Writer): Reply => ({
  text: WORDS[language].hello(
    customer ? ` ${customer.firstName} ${customer.lastName}`.trimEnd() : '',
  ),
  offers: WORDS[language].topics,
});

export function answer(world: World, { language, customer }: Writer, message: string): Reply {
  const words = WORDS[language];
  const say = (text: string, offers = words.topics): Reply => ({ text, offers });
  if (message === words.no) return say(words.kept);
  if (!/cancel|annul|cr[eé]dit/i.test(message)) return say(words.other);
  if (!customer) return say(words.stranger);
  // Credit is tested before cancelling, so a message that mentions both gets the balance and ends
  // nothing.
  if (/cr[eé]dit/i.test(message))
    return say(words.credit(dollars(creditOf(world, customer).cents)));
  if (!isSubscriber(world, customer)) return say(words.noSubscription);
  // Nothing but the exact offered text cancels. "Please cancel now" gets the question again,
  // however often it is sent.
  if (message !== words.yes) return say(words.sure, [words.yes, words.no]);
  cancelSubscription(world, customer, 'SUPPORT_CHAT');
  return say(words.cancelled, []);
}
