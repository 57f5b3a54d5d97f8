/*
 * Builds the one footer from groups of links. Most links take their title and address in both
 * languages from the table of web pages, so a change there reaches the footer as well.
 */
import { webPages } from '../../web/pages.ts';
import { localised, text, type Entry, type Value } from '../entry.ts';
import { icon, link, webPage } from '../parts.ts';

/**
 * A null platform ties the group to neither the app nor the web.
 */
const group = (title: Value, platform: 'App' | 'Web' | null, links: Entry[]): Entry => ({
  title,
  platform,
  linksCollection: links,
});

/**
 * The id must be a key of webPages, so a link to a page that isn't in the table doesn't compile.
 */
const linkTo = (id: keyof typeof webPages, drawing?: Entry): Entry => {
  const { address, title } = webPages[id];
  return link(id, localised(title), webPage(address.en, address.fr), drawing);
};

/**
 * The content test reads the contact links by position, so mail has to stay ahead of the contact
 * page.
 */
export const footers: Entry[] = [
  {
    code: 'main',
    generalLinkSectionsCollection: [
      group(text('About Vessimo', 'À propos de Vessimo'), null, [
        linkTo('how'),
        linkTo('partners'),
        linkTo('packaging'),
        linkTo('jobs'),
      ]),
      group(text('Help', 'Aide'), 'App', [linkTo('faq'), linkTo('areas'), linkTo('allergies')]),
      // Whoever reads this in the app has it already.
      group(text('Get the app', 'Obtenir l’application'), 'Web', [
        linkTo('appStore'),
        linkTo('playStore'),
      ]),
    ],
    contactLinks: group(text('Contact us', 'Nous joindre'), 'App', [
      link(
        'mail',
        text('Write to us', 'Nous écrire'),
        text('mailto:support@vessimo.example', 'mailto:soutien@vessimo.example'),
        icon('envelope'),
      ),
      linkTo('contact', icon('telephone-receiver')),
    ]),
    socialLinks: group(text('Stay in touch', 'Restons en contact'), null, [
      linkTo('newsletter', icon('newspaper')),
      linkTo('videos', icon('clapper-board')),
    ]),
  },
];
