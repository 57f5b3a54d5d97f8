import { text, type Entry, type Value } from '../entry.ts';
import { icon, link, webPage } from '../parts.ts';

const group = (title: Value, platform: 'App' | 'Web' | null, links: Entry[]): Entry => ({
  title,
  platform,
  linksCollection: links,
});

export const footers: Entry[] = [
  {
    code: 'main',
    generalLinkSectionsCollection: [
      group(text('About Vessimo', 'À propos de Vessimo'), null, [
        link(
          'how',
          text('How it works', 'Comment ça marche'),
          webPage('how-it-works', 'fonctionnement'),
        ),
        link(
          'partners',
          text('Our partners', 'Nos partenaires'),
          webPage('partners', 'partenaires'),
        ),
        link(
          'packaging',
          text('Our packaging', 'Nos emballages'),
          webPage('our-packaging', 'nos-emballages'),
        ),
        link('jobs', text('Careers', 'Carrières'), webPage('careers', 'carrieres')),
      ]),
      group(text('Help', 'Aide'), 'App', [
        link(
          'faq',
          text('Questions and answers', 'Questions et réponses'),
          webPage('faq', 'questions'),
        ),
        link(
          'areas',
          text('Where we deliver', 'Où nous livrons'),
          webPage('where-we-deliver', 'zones-de-livraison'),
        ),
        link(
          'allergies',
          text('Allergies and ingredients', 'Allergies et ingrédients'),
          webPage('allergies', 'allergies'),
        ),
      ]),
      // Whoever reads this in the app has it already.
      group(text('Get the app', 'Obtenir l’application'), 'Web', [
        link('app-store', text('For iPhone', 'Pour iPhone'), '/web/app-store'),
        link('play-store', text('For Android', 'Pour Android'), '/web/play-store'),
      ]),
    ],
    contactLinks: group(text('Contact us', 'Nous joindre'), 'App', [
      link(
        'mail',
        text('Write to us', 'Nous écrire'),
        text('mailto:support@vessimo.example', 'mailto:soutien@vessimo.example'),
        icon('envelope'),
      ),
      link(
        'contact',
        text('All the ways to reach us', 'Toutes les façons de nous joindre'),
        webPage('contact-us', 'nous-joindre'),
        icon('telephone-receiver'),
      ),
    ]),
    socialLinks: group(text('Stay in touch', 'Restons en contact'), null, [
      link(
        'newsletter',
        text('Our newsletter', 'Notre infolettre'),
        webPage('newsletter', 'infolettre'),
        icon('newspaper'),
      ),
      link(
        'videos',
        text('Cooking videos', 'Vidéos de cuisine'),
        webPage('cooking-videos', 'videos-de-cuisine'),
        icon('clapper-board'),
      ),
    ]),
  },
];
