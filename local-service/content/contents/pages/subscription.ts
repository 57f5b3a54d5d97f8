/*
 * Builds the four pages around an existing subscription: reviews, thanks, cancellation, and wallet
 * and offers. Small helpers make the reviews and slides, while the pictures and the two cards are
 * constants that the pages below refer to. A page's list may mix sections with other entries, and
 * the order within a list is meaningful, since the app lays out some entries by their position.
 * The page list comes last because it uses all the constants above it as soon as the module loads.
 */
import { text, type Entry, type Value } from '../../entry.ts';
import { picture } from '../../parts.ts';
import { embedded, heading, paragraph, richText } from '../../richText.ts';
import { bibimbap, shakshuka } from '../pictures.ts';
import { grid, infoCard, page, questions, section } from './parts.ts';

/**
 * Each text that embeds a picture also names it under pictures, once for both languages. Keep the
 * two together when a picture is replaced.
 */
const LETTER = picture('icons/love-letter', 'A letter', 'Une lettre');
/**
 * Fixed inside review, so a review can't show another rating without a new parameter there.
 */
const STARS = picture('icons/stars', 'Five stars out of five', 'Cinq étoiles sur cinq');

/**
 * Each pair belongs to one language and holds the quote first, then who said it and where. The
 * quote becomes the small heading and the name the paragraph under it. This differs from the pairs
 * in questions, which hold one sentence in two languages, so the two forms can't be copied into
 * each other.
 */
const review = (english: [string, string], french: [string, string]): Entry => ({
  __typename: 'ContentFragment',
  content: richText(
    [embedded(STARS), heading(6, english[0]), paragraph(english[1])],
    [embedded(STARS), heading(6, french[0]), paragraph(french[1])],
    { pictures: [STARS] },
  ),
  primaryLink: null,
});

/**
 * Serves in two places: inside the HeroSlider of the thank-you page, and directly in the list of
 * the wallet page. The theme is a name such as 'peach' and is passed on unchanged, without a check
 * that it exists.
 */
const slide = (theme: string, title: Value, description: Value, image: Entry): Entry => ({
  __typename: 'MarketingSlider',
  title,
  description,
  finePrint: null,
  image,
  theme,
});

/**
 * This picture and the next three are each used once: two by slides of the thank-you page, two by
 * the cards.
 */
const menu = picture(
  'products/lemon-thyme-chicken',
  'Lemon-thyme chicken',
  'Poulet citron et thym',
);
const salmon = picture('products/dill-salmon', 'Salmon with dill', 'Saumon à l’aneth');
const served = picture('products/squash-ravioli', 'Squash ravioli', 'Raviolis à la courge');
const salad = picture(
  'products/greek-chicken-salad',
  'Greek chicken salad',
  'Salade grecque au poulet',
);

/**
 * Shown both to somebody who has just ordered and to somebody about to cancel, because the
 * thank-you page and the cancellation page place the same object. The wording has to suit both.
 */
const skipCard = infoCard(
  'skip',
  text('Skip a week, or several', 'Sautez une semaine, ou plusieurs'),
  text(
    'Away from home? Skip ahead and pay nothing. It’s under My Menu, Manage future weeks.',
    'Vous partez? Sautez des semaines d’avance et ne payez rien. C’est dans Mon Menu, Semaines à venir.',
  ),
  salad,
);
/**
 * Like the card above, it is on two pages and spells out a path through the menus in both
 * languages. If one of those menus is renamed, the sentence has to be changed by hand.
 */
const planCard = infoCard(
  'change-plan',
  text('Change your plan', 'Changez de plan'),
  text(
    'Fewer recipes, fewer servings or other dishes? It’s under Account, Subscriptions.',
    'Moins de recettes, moins de portions ou d’autres plats? C’est dans Compte, Abonnements.',
  ),
  served,
);

/**
 * The thank-you page opens with a HeroSlider written out in place, as no helper makes one, and the
 * wallet page opens with two bare slides. Their position counts, so a new entry put before them
 * changes what the app shows where. The two cards sit inside a grid, which makes them a single
 * entry of their section.
 */
export const subscriptionPages = [
  page('app-reactivation-screen', text('Reviews', 'Avis'), [
    section(
      { code: 'reviews', title: text('What people say at the table', 'Ce qu’on dit à table') },
      [
        review(
          ['The kids now ask what is in the box before they say hello.', 'Priya, Mississauga'],
          [
            'Les enfants demandent ce qu’il y a dans la boîte avant de dire bonjour.',
            'Priya, Mississauga',
          ],
        ),
        review(
          ['I cook fish now. I never cooked fish.', 'Marc-André, Laval'],
          ['Maintenant, je cuisine du poisson. Je n’en cuisinais jamais.', 'Marc-André, Laval'],
        ),
        review(
          ['Nothing goes bad in my fridge any more.', 'Joanne, Halifax'],
          ['Plus rien ne se perd dans mon frigo.', 'Joanne, Halifax'],
        ),
        // The app draws the last entry smaller, as what closes the list.
        {
          __typename: 'ContentFragment',
          content: richText(
            [embedded(LETTER), paragraph('Thank you for every letter. We read them all.')],
            [embedded(LETTER), paragraph('Merci de nous écrire. Nous lisons tout.')],
            { pictures: [LETTER] },
          ),
          primaryLink: null,
        },
      ],
    ),
  ]),

  page('thankyou-page', text('Thank you', 'Merci'), [
    {
      __typename: 'HeroSlider',
      code: 'next-steps',
      contentCollection: [
        slide(
          'peach',
          text('The menu changes every week', 'Le menu change chaque semaine'),
          text('There is always a new dish to try.', 'Il y a toujours un nouveau plat.'),
          menu,
        ),
        slide(
          'coconut',
          text('We pack your box', 'Nous préparons votre boîte'),
          text('Fresh, measured and kept cold.', 'Frais, mesuré et gardé au froid.'),
          bibimbap,
        ),
        slide(
          'lychee',
          text('You get it on your day', 'Vous la recevez le jour choisi'),
          text('We write when it is on its way.', 'Nous vous écrivons quand elle part.'),
          salmon,
        ),
      ],
    },
    section({ code: 'good-to-know', title: text('Good to know', 'Bon à savoir') }, [
      grid([skipCard, planCard]),
    ]),
  ]),

  page('cancel-benefits-page', text('Before you go', 'Avant de partir'), [
    section({ code: 'instead', title: text('Maybe this is enough', 'Peut-être que ceci suffit') }, [
      grid([skipCard, planCard]),
    ]),
  ]),

  // The app puts the first section on top and the second under the customer's credits.
  page('wallet-and-offers-page', text('Wallet and offers', 'Portefeuille et offres'), [
    slide(
      'peach',
      text('Your credits come off your next box', 'Vos crédits allègent la facture'),
      text('You don’t have to do anything.', 'Vous n’avez rien à faire.'),
      bibimbap,
    ),
    slide(
      'dark_ocean',
      text(
        'Each friend you invite earns you credits',
        'Chaque proche invité vous rapporte des crédits',
      ),
      text('You find your link under Kindrell.', 'Votre lien est sous Kindrelle.'),
      shakshuka,
    ),
    section({ code: 'wallet-questions', title: text('Good to know', 'Bon à savoir') }, [
      questions('wallet-questions', [
        {
          question: ['Can I combine discounts?', 'Puis-je combiner des rabais?'],
          answer: [
            'One discount applies to each box. Credits come on top of it.',
            'Un seul rabais s’applique à chaque boîte. Les crédits s’y ajoutent.',
          ],
        },
        {
          question: ['Do my credits expire?', 'Mes crédits expirent-ils?'],
          answer: [
            'Only a cancellation takes them. They wait for you, even if you skip a few weeks.',
            'Seule une annulation vous les fait perdre. Ils vous attendent, même si vous sautez quelques semaines.',
          ],
        },
      ]),
    ]),
  ]),
];
