import type { Texts, Translation } from '../catalogueTypes';

const en = {
  linkCopied: 'Your link was copied.',
  freeBoxes: {
    title: 'Free meal boxes',
    description: {
      one: 'Send {{remaining}} free meal box to your {{remaining}} friend!',
      other: 'Send {{remaining}} free meal boxes to your {{remaining}} friends!',
    },
    emailAddress: 'Email address',
    sendMore: 'You can refer more friends',
    congrats: 'Congrats! 1 free meal box has been sent to your friend!',
    errors: {
      required: 'Email address required',
      email: 'There is a problem with your email',
      emailAlreadyShared:
        'A free meal box has already shared with this recipient. Please enter another email.',
      emailAlreadyRegistered: 'This email is already registered. Please enter another email.',
      emailInvalid: 'The email must be a valid email address.',
      insufficientFreeBoxes: 'You have no more free boxes to send.',
      'lead-already-referred-by-user':
        'A free meal box has already shared with this recipient. Please enter another email.',
    },
  },
  giveAndGet: {
    title: 'Give {{give}}, get {{get}}',
    description:
      'Give your friends a {{give}} discount and you’ll earn a {{get}} credit every time a friend you referred signs up and places their first order!',
    referralProgram: 'Referral program',
  },
} as const;

const fr: Translation<typeof en> = {
  linkCopied: 'Votre lien a été copié.',
  freeBoxes: {
    title: 'Boîtes gratuites',
    description: {
      one: 'Envoyez une boîte gratuite à un(e) ami(e)',
      other: 'Envoyez {{remaining}} boîtes gratuites à {{remaining}} de vos amis',
    },
    emailAddress: 'Adresse courriel',
    sendMore: "Vous pouvez inviter d'autres amis",
    congrats: 'Bravo! Vous avez offert une boîte gratuite!',
    errors: {
      required: 'Adresse courriel requise',
      email: 'Il y a un problème avec votre courriel',
      emailAlreadyShared:
        'Une boîte de repas gratuits a déjà été partagée avec ce destinataire. Veuillez en choisir un autre.',
      emailAlreadyRegistered:
        'Cette adresse courriel est déjà enregistrée. Veuillez en saisir une autre.',
      emailInvalid: 'Il y a un problème avec votre courriel',
      insufficientFreeBoxes: "Vous n'avez plus de boîtes gratuites à envoyer",
      'lead-already-referred-by-user':
        'Une boîte de repas gratuits a déjà été partagée avec ce destinataire. Veuillez en choisir un autre.',
    },
  },
  giveAndGet: {
    title: 'Donnez {{give}}, recevez {{get}}',
    description:
      "Offrez un crédit de {{give}} à un ami et recevez un crédit de {{get}} chaque fois qu'un ami s'inscrit et passe sa première commande!",
    referralProgram: 'Programme de parrainage',
  },
};

export const texts: Texts<typeof en> = { en, fr };
