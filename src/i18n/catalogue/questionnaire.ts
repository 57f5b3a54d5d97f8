import type { Texts, Translation } from '../catalogueTypes';

/** The questions themselves come from the content service. */
const en = {
  questionFailed: 'We couldn’t load this question',
  plansFailed: 'We couldn’t load our plans',
  noPlanTitle: 'We found no plan for these answers',
  noPlanText: 'Please try again, or go back and change an answer.',
  countMissed: 'The plan for your answers doesn’t come with {{recipes}} meals a week.',
  planMissed: 'The {{planName}} plan doesn’t come in this size. We suggest another one.',
  mealsFailed: 'We couldn’t load this week’s meals.',
  mostPopular: 'Most popular',
  suggested: 'Suggested for you',
  fewerMeals: 'Fewer meals',
  moreMeals: 'More meals',
} as const;

const fr: Translation<typeof en> = {
  questionFailed: 'Impossible de charger cette question',
  plansFailed: 'Impossible de charger nos plans',
  noPlanTitle: 'Aucun plan ne correspond à ces réponses',
  noPlanText: 'Réessayez, ou revenez en arrière pour changer une réponse.',
  countMissed:
    'Le plan qui convient à vos réponses n’existe pas avec {{recipes}} repas par semaine.',
  planMissed: 'Le plan {{planName}} n’existe pas dans ce format. Nous en suggérons un autre.',
  mealsFailed: 'Impossible de charger les repas de la semaine.',
  mostPopular: 'Le plus populaire',
  suggested: 'Suggéré pour vous',
  fewerMeals: 'Moins de repas',
  moreMeals: 'Plus de repas',
};

export const texts: Texts<typeof en> = { en, fr };
