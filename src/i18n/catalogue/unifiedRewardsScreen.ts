/*
 * Words a referral screen in English and French: the offer to share, the credits earned by it, and
 * the invitations already sent with their state. The French table must match the keys of the
 * English one, down to the status codes, and the exported pair lets index.ts pick one by language.
 * The amount and the email address come from the caller by name when a text is read.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * The status keys are codes, so their capitals and hyphens must stay as they are. Three of the
 * four read "Unclaimed", SUBSCRIBED among them, because signing up is not enough: the reward text
 * promises credit only once a first order is placed. No text writes a currency sign beside
 * getAmount, so the value must bring its own: "$40" gives "You will receive $40 in Vessimo
 * credits".
 */
const en = {
  title: 'Sharing is saving!',
  description: 'Treat your friends and family to a free meal box.',
  reward:
    'You will receive {{getAmount}} in Vessimo credits for every friend or family member who signs up and places their first order.',
  quantity: 'You have unlimited FREE meals to share.',
  label: 'Your friend’s email',
  shareText: 'Or send it to them via',
  shareCTA: 'Other options',
  linkFailure: 'We couldn’t load your link',
  credits: {
    header: 'My Vessimo Credits',
    failure: 'We couldn’t load your credits',
    description: 'Earn credits by sharing free meals with your friends and family.',
    subtext:
      '(You’ll earn {{getAmount}} in Vessimo credits for every person who signs up and places their first order.)',
    received: 'Received',
    pending: 'Pending',
    pendingEmpty: 'Share free boxes with your friends & family to earn credits!',
    tooltip: {
      title: 'What’s this?',
      description:
        'Once your referral has signed up and placed their first order, your credit will be moved from pending to received. This amount is the total credit you have received, not your remaining balance.',
    },
  },
  pendingInvites: {
    header: 'Discounts shared with friends',
    description: 'Share free boxes with your friends & family to earn credits!',
    failure: 'We couldn’t load your invitations',
    cta: 'Remind',
    remindWhom: 'Remind {{email}}',
    status: {
      PROSPECT: 'Unclaimed',
      SUBSCRIBED: 'Unclaimed',
      'FIRST-ORDER-PLACED': 'Claimed',
      LEAD: 'Unclaimed',
    },
    reminderSent: 'Sent!',
  },
  faq: {
    header: 'Make the best of Kindrell',
  },
} as const;

/**
 * The status codes stay untranslated, as they are keys; only their labels change. pendingEmpty and
 * the description of pendingInvites share one wording in both languages but are separate entries,
 * so a change to one has to be made in the other as well.
 */
const fr: Translation<typeof en> = {
  title: "Partager, c'est économiser!",
  description: 'Offrez une boîte gratuite à vos proches.',
  reward:
    'Vous aurez un crédit Vessimo de {{getAmount}} pour chaque personne qui s’inscrit et passe sa première commande.',
  quantity: 'Vous avez un nombre illimité de repas GRATUITS à partager.',
  label: 'Courriel de votre ami(e)',
  shareText: 'Ou partagez votre lien autrement',
  shareCTA: 'Autres options',
  linkFailure: 'Impossible de charger votre lien',
  credits: {
    header: 'Mes crédits Vessimo',
    failure: 'Impossible de charger vos crédits',
    description: 'Obtenez des crédits en offrant des repas gratuits à vos proches.',
    subtext:
      '(Vous recevrez {{getAmount}} en crédits Vessimo pour chaque personne qui s’inscrit et passe sa première commande.)',
    received: 'Reçus',
    pending: 'En attente',
    pendingEmpty: 'Offrez des boîtes gratuites à vos proches pour obtenir des crédits!',
    tooltip: {
      title: "Qu'est-ce que c'est?",
      description:
        "Dès que la personne invitée s'est inscrite et a passé sa première commande, votre crédit en attente devient un crédit reçu. Ce montant est le total des crédits reçus, et non votre solde.",
    },
  },
  pendingInvites: {
    header: 'Rabais partagés avec des amis',
    description: 'Offrez des boîtes gratuites à vos proches pour obtenir des crédits!',
    failure: 'Impossible de charger vos invitations',
    cta: 'Relancer',
    remindWhom: 'Relancer {{email}}',
    status: {
      PROSPECT: 'Pas encore réclamé',
      SUBSCRIBED: 'Pas encore réclamé',
      'FIRST-ORDER-PLACED': 'Réclamé',
      LEAD: 'Pas encore réclamé',
    },
    reminderSent: 'Envoyé!',
  },
  faq: {
    header: 'Pour le meilleur des Kindrelle',
  },
};

export const texts: Texts<typeof en> = { en, fr };
