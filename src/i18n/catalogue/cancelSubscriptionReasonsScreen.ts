/*
 * Holds the wording for the step where a member says why they are cancelling, and for what
 * follows: a failure they can retry, or a confirmation. Each reason is stored under a short key,
 * so the key can stay stable while the sentence changes with the language.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * The name other appears twice with different roles: reasons.other is the label of the choice, and
 * the top-level other holds the question and placeholder for a free answer. The cancelButton text
 * here backs out of cancelling, the opposite of the same key in
 * cancelSubscriptionBenefitsScreen.ts, so the two can't be swapped. The onItsWay line is kept
 * apart from done.description because it holds true only when a box has already left.
 */
const en = {
  title: 'Let us know why you’re cancelling, maybe we can help',
  reasons: {
    planSize: 'The size of the box or number of meals does not work for me',
    timeConsuming: 'It is time consuming',
    issuesPaymentOffers: 'I had issues with my payment or offers',
    issuesDelivery: 'I had issues with my deliveries or contents',
    tooFrequent: 'I do not want a delivery every week',
    difficultToManage: 'It is too difficult to manage my account',
    competitor: 'I am using other meal kit providers',
    expensive: 'It is out of my budget',
    recipeSelection: 'Recipes don’t meet my expectations or my dietary needs',
    packaging: 'There is too much packaging',
    other: 'Other',
  },
  other: {
    description: 'Are there other reasons not mentioned above? Please tell us how we can improve.',
    placeholder: 'Tell us a bit more',
  },
  cancelButton: 'I don’t want to cancel',
  continueButton: 'Continue',
  failure: 'We couldn’t cancel your subscription. Please try again.',
  done: {
    title: 'Your subscription has been cancelled',
    description: 'Thank you for cooking with us. You can reactivate it any time in your account.',
    onItsWay: 'Your box for {{date}} is already on its way, and you will still receive it.',
  },
} as const;

/**
 * The date in onItsWay follows 'du', so it needs a form without its own article: '12 mai' gives
 * 'Votre boîte du 12 mai'.
 */
const fr: Translation<typeof en> = {
  title: 'Dites-nous pourquoi vous annulez, nous pouvons peut-être vous aider',
  reasons: {
    planSize: 'La taille de la boîte ou le nombre de repas ne me convient pas',
    timeConsuming: 'Ça me prend trop de temps',
    issuesPaymentOffers: "J'ai eu des problèmes avec mon paiement ou mes offres",
    issuesDelivery: "J'ai eu des problèmes avec mes livraisons ou leur contenu",
    tooFrequent: 'Je ne veux pas de livraison chaque semaine',
    difficultToManage: 'Mon compte est trop difficile à gérer',
    competitor: "J'utilise un autre service de boîtes-repas",
    expensive: "C'est au-dessus de mon budget",
    recipeSelection: 'Les recettes ne répondent pas à mes attentes ou à mes besoins alimentaires',
    packaging: "Il y a trop d'emballage",
    other: 'Autre',
  },
  other: {
    description:
      "Y a-t-il d'autres raisons qui ne figurent pas ci-dessus? Dites-nous comment nous pouvons nous améliorer.",
    placeholder: 'Dites-nous-en un peu plus',
  },
  cancelButton: 'Je ne veux pas annuler',
  continueButton: 'Continuer',
  failure: 'Impossible d’annuler votre abonnement. Veuillez réessayer.',
  done: {
    title: 'Votre abonnement a été annulé',
    description:
      'Merci d’avoir cuisiné avec nous. Vous pouvez le réactiver en tout temps dans votre compte.',
    onItsWay: 'Votre boîte du {{date}} est déjà en route, et vous la recevrez quand même.',
  },
};

export const texts: Texts<typeof en> = { en, fr };
