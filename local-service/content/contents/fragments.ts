/*
 * Writes the short texts that the app looks up by code, each as rich text in English and French.
 * Nearly all are built once, when the module loads, and shared by every answer. Only the general
 * message depends on the date, which is why fragmentsAt takes the moment and puts the list
 * together anew at each call.
 */
import { dayOf } from '../../calendar.ts';
import { text, type Entry } from '../entry.ts';
import { link, picture, webPage } from '../parts.ts';
import { bold, bullets, embedded, heading, paragraph, richText } from '../richText.ts';
import { bibimbap, shakshuka } from './pictures.ts';

/**
 * The id is derived from the code, so two fragments with one code must not be listed together. The
 * extra fields are spread last: they add to the entry, as primaryLink does for the plan offers,
 * and would also replace a default such as the alignment.
 */
const fragment = (code: string, content: Entry, fields: Entry = {}): Entry => ({
  __typename: 'ContentFragment',
  sys: { id: `fragment-${code}` },
  code,
  alignment: 'center',
  backgroundColour: null,
  content,
  ...fields,
});

/**
 * Shared by the sign-up prompt for the account and by the reactivation offer, so another picture
 * here changes both. Wherever a picture is embedded in the text, in either language, it is also
 * handed to richText under pictures.
 */
const dinner = picture(
  'products/teriyaki-salmon',
  'Teriyaki salmon on rice',
  'Saumon teriyaki sur riz',
);
const familyTable = picture('products/beef-tacos', 'Beef tacos', 'Tacos au bœuf');

/** What guests read in place of a tab's content, above the buttons to sign up and to log in. */
const signupPrompts = [
  fragment(
    'shop-signup',
    richText(
      [
        embedded(bibimbap),
        heading(2, 'Dinner is sorted'),
        paragraph(
          'Recipes by our chefs and everything you need to cook them, at your door every week.',
        ),
        paragraph('Skip a week or stop whenever you like.'),
      ],
      [
        embedded(bibimbap),
        heading(2, 'Le souper est réglé'),
        paragraph(
          'Les recettes de nos chefs et tout ce qu’il faut pour les cuisiner, à votre porte chaque semaine.',
        ),
        paragraph('Sautez une semaine ou arrêtez en tout temps.'),
      ],
      { pictures: [bibimbap] },
    ),
  ),
  fragment(
    'rewards-signup',
    richText(
      [
        embedded(shakshuka),
        heading(2, 'Good food is better shared'),
        paragraph('Sign up, treat your friends to free meals and earn credits for your next box.'),
      ],
      [
        embedded(shakshuka),
        heading(2, 'Bien manger, ça se partage'),
        paragraph(
          'Inscrivez-vous, offrez des repas gratuits à vos proches et obtenez des crédits pour votre prochaine boîte.',
        ),
      ],
      { pictures: [shakshuka] },
    ),
  ),
  fragment(
    'account-signup',
    richText(
      [
        embedded(dinner),
        heading(2, 'Your kitchen, your way'),
        paragraph('With an account you choose your meals, your delivery day and your plan.'),
      ],
      [
        embedded(dinner),
        heading(2, 'Votre cuisine, à votre façon'),
        paragraph(
          'Avec un compte, vous choisissez vos repas, votre jour de livraison et votre plan.',
        ),
      ],
      { pictures: [dinner] },
    ),
  ),
];

/** What signed-in people without a plan are offered. */
const planOffers = [
  fragment(
    'upsell',
    richText(
      [
        embedded(familyTable),
        heading(3, 'A box of good dinners, every week'),
        paragraph('Choose a plan to start filling your box:'),
        bullets('New recipes every week', 'Delivery on the day you choose', 'No commitment'),
      ],
      [
        embedded(familyTable),
        heading(3, 'Une boîte de bons soupers, chaque semaine'),
        paragraph('Choisissez un plan pour commencer à remplir votre boîte :'),
        bullets(
          'De nouvelles recettes chaque semaine',
          'La livraison le jour de votre choix',
          'Aucun engagement',
        ),
      ],
      { pictures: [familyTable] },
    ),
    {
      primaryLink: link(
        'see-plans',
        text('See the plans', 'Voir les plans'),
        webPage('plans', 'plans'),
      ),
    },
  ),
  fragment(
    'reactivation',
    richText(
      [
        embedded(dinner),
        heading(3, 'There is a place for you at the table'),
        paragraph(
          'Pick up where you left off: your plan, your address and your day are still here.',
        ),
      ],
      [
        embedded(dinner),
        heading(3, 'Votre place à table vous attend'),
        paragraph(
          'Reprenez où vous étiez : votre plan, votre adresse et votre jour sont encore là.',
        ),
      ],
      { pictures: [dinner] },
    ),
    {
      primaryLink: link(
        'restart-plan',
        text('Restart my plan', 'Reprendre mon plan'),
        webPage('plans', 'plans'),
      ),
    },
  ),
];

/** Two blocks each: the app takes the first for the title and the second for the text below it. */
const twoLines = (code: string, english: [string, string], french: [string, string]): Entry =>
  fragment(
    code,
    richText(
      [paragraph(bold(english[0])), paragraph(english[1])],
      [paragraph(bold(french[0])), paragraph(french[1])],
    ),
  );

/**
 * Goes through twoLines, so the order of each pair matters: the first string becomes the bold
 * title, the second the text below it.
 */
const shareWithFriends = twoLines(
  'share-with-friends',
  ['Who would you cook for?', 'Send free meals to a friend and earn credits when they join.'],
  [
    'Pour qui cuisineriez-vous?',
    'Envoyez des repas gratuits à un proche et obtenez des crédits à son inscription.',
  ],
);

/**
 * Has the same code as the winter notice, and so the same id. That works because generalMessages
 * returns at most one of them, and the app can ask for one code all year.
 */
const summerNotice = twoLines(
  'general-message-app',
  ['Hot days ahead', 'We pack extra ice. Please bring your box inside soon after it arrives.'],
  [
    'Il va faire chaud',
    'Nous ajoutons de la glace. Rentrez votre boîte peu après son arrivée, s’il vous plaît.',
  ],
);

const winterNotice = twoLines(
  'general-message-app',
  ['Snow on your steps?', 'A cleared, salted path brings your box to the door safely.'],
  ['De la neige à l’entrée?', 'Un accès déneigé et salé amène votre boîte à bon port.'],
);

/** The general message warns of the season's weather; in spring and autumn there is none. */
function generalMessages(now: Date): Entry[] {
  // Characters 5 and 6 of the day are its month: 2026-07-06 gives "07" and so 7. The month is that
  // of the day which dayOf assigns to the moment, which near midnight can differ from the UTC
  // date.
  const month = Number(dayOf(now).slice(5, 7));
  // Winter runs across the turn of the year, so December needs a test of its own beside January
  // and February.
  if (month === 12 || month <= 2) return [winterNotice];
  // June to August get the summer notice. What is left, March to May and September to November,
  // gives an empty list, so a query for the code then finds no entry.
  return month >= 6 && month <= 8 ? [summerNotice] : [];
}

/**
 * Spreading the general messages adds one entry or none, so the list has no gap in spring and
 * autumn.
 */
export const fragmentsAt = (now: Date): Entry[] => [
  ...signupPrompts,
  ...planOffers,
  shareWithFriends,
  ...generalMessages(now),
];
