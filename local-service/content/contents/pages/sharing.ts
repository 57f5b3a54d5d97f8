/*
 * Defines three tiles about inviting friends and the three pages around sharing. The tiles are
 * built first, each with its own code, text, button and picture, and the first two pages then
 * place the same tile objects in their sections. The third page has no tiles and answers common
 * questions instead. Amounts and counts stay in the texts as names in double braces, because
 * nothing here knows their values.
 */
import { text } from '../../entry.ts';
import { picture } from '../../parts.ts';
import { shakshuka } from '../pictures.ts';
import { page, questions, section, tile } from './parts.ts';

/**
 * Used by one tile only, so it stays here, whereas shakshuka also appears among the subscription
 * pages and is imported.
 */
const dinnerForFriends = picture(
  'products/butter-chicken',
  'Butter chicken with naan',
  'Poulet au beurre et pain naan',
);
const sharedDinner = picture(
  'products/all-dressed-pizza',
  'A pizza to share',
  'Une pizza à partager',
);

/**
 * The dollar sign before the braces is ordinary text, which works because the string is in quotes;
 * in backticks the same characters would open an interpolation. With 20 for getAmount, the English
 * reads "$20" and the French "20 $".
 */
const inviteFriends = tile({
  code: 'unified-referral',
  title: text('Treat a friend to dinner', 'Offrez le souper à un proche'),
  description: text(
    'They get free meals, you get ${{getAmount}} with their first box.',
    'Des repas gratuits pour eux, {{getAmount}} $ pour vous à leur première boîte.',
  ),
  ctaText: text('Invite friends', 'Inviter des proches'),
  ctaUrl: '/rewards',
  image: shakshuka,
});

/**
 * Appears on the rewards page only. The name availableBoxes has to be spelled alike in both
 * languages, since each text carries its own copy.
 */
const freeBoxes = tile({
  code: 'reward-freebox',
  title: text('Free boxes to give: {{availableBoxes}}', 'Boîtes à offrir : {{availableBoxes}}'),
  description: text(
    'A whole box of dinners for somebody who has never tried us.',
    'Une pleine boîte de soupers pour quelqu’un qui ne nous connaît pas encore.',
  ),
  ctaText: text('Send a box', 'Envoyer une boîte'),
  ctaUrl: '/freebox',
  image: dinnerForFriends,
});

/**
 * Holds two amounts that must not be swapped: with 40 for giveAmount and 30 for getAmount, the
 * title reads "Give $40, get $30".
 */
const giveAndGet = tile({
  code: 'reward-giveget',
  title: text(
    'Give ${{giveAmount}}, get ${{getAmount}}',
    'Offrez {{giveAmount}} $, recevez {{getAmount}} $',
  ),
  description: text(
    'Share your own link: it takes money off their first box and off your next.',
    'Partagez votre lien : il allège leur première boîte et votre prochaine.',
  ),
  ctaText: text('Share my link', 'Partager mon lien'),
  ctaUrl: '/giveget',
  image: sharedDinner,
});

/**
 * inviteFriends and giveAndGet are on both of the first two pages with the same ids, so an edit to
 * either shows on both. Keys that section doesn't know, such as anchorLink or direction, reach the
 * entry through its spread. In the questions, each pair is English first and French second,
 * because questions spreads it straight into text.
 */
export const sharingPages = [
  page('app-specifically-for-you', text('For you', 'Pour vous'), [
    section(
      {
        code: 'for-you',
        title: text('Made for you', 'Spécialement pour vous'),
        description: text(
          'Little extras for people who cook with us.',
          'De petits plus pour ceux qui cuisinent avec nous.',
        ),
        anchorLink: '/rewards',
      },
      [inviteFriends, giveAndGet],
    ),
  ]),
  page('app-rewards-screen', text('Kindrell', 'Kindrelle'), [
    section(
      {
        code: 'rewards',
        title: text('Good food is better shared', 'Bien manger, ça se partage'),
        description: text(
          'Treat the people you like, and your next box costs less.',
          'Gâtez ceux que vous aimez, et votre prochaine boîte coûte moins cher.',
        ),
      },
      [inviteFriends, freeBoxes, giveAndGet],
    ),
  ]),
  page('profile-share-page', text('Share with friends', 'Partager avec des amis'), [
    section(
      {
        code: 'share-questions',
        title: text('Good to know', 'Bon à savoir'),
        horizontalAlignment: 'center',
        direction: 'column',
      },
      [
        questions('share-questions', [
          {
            question: ['Who can I invite?', 'Qui puis-je inviter?'],
            answer: [
              'Anybody in Canada who has never had a Vessimo subscription.',
              'Toute personne au Canada qui n’a jamais eu d’abonnement Vessimo.',
            ],
          },
          {
            question: ['When do I get my credit?', 'Quand est-ce que je reçois mon crédit?'],
            answer: [
              'As soon as your friend’s first box has been ordered.',
              'Dès que la première boîte de votre proche est commandée.',
            ],
          },
          {
            question: ['How do I use my credits?', 'Comment utiliser mes crédits?'],
            answer: [
              'You don’t have to do anything: they come off your next box.',
              'Vous n’avez rien à faire : ils sont déduits de votre prochaine boîte.',
            ],
          },
        ]),
      ],
    ),
  ]),
];
