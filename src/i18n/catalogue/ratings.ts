import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: 'Tell us about your latest purchase #{{orderId}} on {{deliveryDate}}',
  subTitle: 'How did you like these products?',
  moreFeedbackButton: 'Leave more feedback',
  save: 'Save & continue',
  skip: 'Skip',
  saving: 'Saving...',
  rateMore: 'Rate more products',
  stars: {
    one: '1 Star',
    other: '{{rating}} Stars',
  },
  productCommentPlaceholder: 'Tell us a little bit more...',
  thankYou: {
    title: 'Thank you for helping us out!',
    subTitle: 'Your ratings help us choose better recipes and products for you.',
    button: 'Continue shopping',
  },
  errors: {
    rateOneOrMoreProducts: {
      title: 'Please rate one or more products before submitting!',
    },
    selectAReason: {
      title: 'You have submitted a low rating for one or more products.',
      subTitle: 'Please select a reason to continue.',
      lineError: 'Please provide a reason for your rating.',
    },
  },
} as const;

const fr: Translation<typeof en> = {
  title: 'Parlez-nous de votre dernière commande #{{orderId}} du {{deliveryDate}}',
  subTitle: 'Comment avez-vous trouvé ces produits?',
  moreFeedbackButton: 'Ajouter un commentaire',
  save: 'Enregistrer et continuer',
  skip: 'Passer',
  saving: 'Enregistrement...',
  rateMore: "Évaluer d'autres produits",
  stars: {
    one: '1 étoile',
    other: '{{rating}} étoiles',
  },
  productCommentPlaceholder: 'Dites-nous-en un peu plus...',
  thankYou: {
    title: 'Merci de votre aide!',
    subTitle: 'Vos évaluations nous aident à mieux choisir les recettes et les produits pour vous.',
    button: 'Continuer à magasiner',
  },
  errors: {
    rateOneOrMoreProducts: {
      title: 'Veuillez évaluer un ou plusieurs produits avant de soumettre!',
    },
    selectAReason: {
      title: 'Vous avez soumis une cote faible pour un ou plusieurs produits.',
      subTitle: 'Veuillez sélectionner une raison pour continuer.',
      lineError: 'Veuillez indiquer une raison expliquant votre évaluation.',
    },
  },
};

export const texts: Texts<typeof en> = { en, fr };
