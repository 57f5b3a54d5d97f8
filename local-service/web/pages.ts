/*
 * Holds the texts that webModule serves under /web/ in English and under /web/fr-CA/ in French.
 * Its last handler takes the rest of the path, looks for the entry whose address in that language
 * equals it, and shows the title and text in the same language. The keys, such as faq, play no
 * part in that lookup. A path without a match gets a page that says there is nothing here yet. The
 * satisfies at the end checks each entry against WebPage but keeps the exact keys in the type, so
 * a misspelt webPages key is an error when types are checked.
 */
import { words, type Words } from '../catalogue/words.ts';

/**
 * An address has no leading slash and must be unique within its language, because the lookup stops
 * at the first match. Each one opens in its own language only: /web/faq and /web/fr-CA/questions
 * are the same page, but /web/questions finds nothing. The names app-store and play-store must
 * stay the same in both languages, since the redirect for French browsers puts the name it was
 * asked for behind /web/fr-CA/. An English page named out-of-order would not be reached, as an
 * earlier route answers there. Texts are escaped into one paragraph, so tags in them would show.
 */
type WebPage = { address: Words; title: Words; text: Words };

/** The pages that the app opens. Each has the words of its link as a title. */
export const webPages = {
  how: {
    address: words('how-it-works', 'fonctionnement'),
    title: words('How it works', 'Comment ça marche'),
    text: words(
      'Choose a plan, and we fill a box for you every week. Until its cut-off you can change the meals or skip the week. After that, the box comes on your delivery day.',
      'Choisissez un plan, et nous remplissons une boîte pour vous chaque semaine. Jusqu’à la date limite, vous pouvez changer les repas ou sauter la semaine. Ensuite, la boîte arrive le jour que vous avez choisi.',
    ),
  },
  partners: {
    address: words('partners', 'partenaires'),
    title: words('Our partners', 'Nos partenaires'),
    text: words(
      'You can log in with your Google or Facebook account. Your card’s number goes straight to our payment partner, and we never see it.',
      'Vous pouvez vous connecter avec votre compte Google ou Facebook. Le numéro de votre carte va directement à notre partenaire de paiement, et nous ne le voyons jamais.',
    ),
  },
  packaging: {
    address: words('our-packaging', 'nos-emballages'),
    title: words('Our packaging', 'Nos emballages'),
    text: words(
      'Our packaging is recyclable. Ice keeps your food cold on the way, so please bring your box inside soon after it arrives.',
      'Nos emballages sont recyclables. De la glace garde vos aliments au frais pendant le transport\u00a0: rentrez votre boîte peu après son arrivée.',
    ),
  },
  jobs: {
    address: words('careers', 'carrieres'),
    title: words('Careers', 'Carrières'),
    text: words(
      'We have no open positions at the moment. The next ones will be posted here.',
      'Nous n’avons aucun poste à pourvoir en ce moment. Les prochains seront affichés ici.',
    ),
  },
  faq: {
    address: words('faq', 'questions'),
    title: words('Questions and answers', 'Questions et réponses'),
    text: words(
      'To skip a week, go to My Menu, then Manage future weeks. Your plan and your delivery day are in your account, under Subscriptions. To cancel, chat with us under Support.',
      'Pour sauter une semaine, allez dans Mon Menu, puis dans Semaines à venir. Votre plan et votre jour de livraison sont dans votre compte, sous Abonnements. Pour annuler, clavardez avec nous sous Soutien.',
    ),
  },
  areas: {
    address: words('where-we-deliver', 'zones-de-livraison'),
    title: words('Where we deliver', 'Où nous livrons'),
    text: words(
      'We deliver in all ten provinces, but not in the territories yet. The delivery days depend on your postal code.',
      'Nous livrons dans les dix provinces, mais pas encore dans les territoires. Les jours de livraison dépendent de votre code postal.',
    ),
  },
  allergies: {
    address: words('allergies', 'allergies'),
    title: words('Allergies and ingredients', 'Allergies et ingrédients'),
    text: words(
      'The page of each dish lists its ingredients and allergens. The menu’s filter hides meals with what you avoid, but takes nothing out of your box: please check the meals that we pick for you.',
      'La page de chaque plat indique ses ingrédients et ses allergènes. Le filtre du menu masque les repas qui contiennent ce que vous évitez, mais ne retire rien de votre boîte\u00a0: vérifiez les repas que nous choisissons pour vous.',
    ),
  },
  contact: {
    address: words('contact-us', 'nous-joindre'),
    title: words('All the ways to reach us', 'Toutes les façons de nous joindre'),
    text: words(
      'Chat with us in your account, under Support. You can also call 1-800-555-0199 or write to support@vessimo.example.',
      'Clavardez avec nous dans votre compte, sous Soutien. Vous pouvez aussi appeler au 1-800-555-0199 ou écrire à soutien@vessimo.example.',
    ),
  },
  newsletter: {
    address: words('newsletter', 'infolettre'),
    title: words('Our newsletter', 'Notre infolettre'),
    text: words(
      'We don’t have a newsletter yet. The menu changes every week, and My Menu always shows the latest.',
      'Nous n’avons pas encore d’infolettre. Le menu change chaque semaine\u00a0: vous le trouverez dans Mon Menu.',
    ),
  },
  videos: {
    address: words('cooking-videos', 'videos-de-cuisine'),
    title: words('Cooking videos', 'Vidéos de cuisine'),
    text: words(
      'We don’t have videos yet. Open a dish and press Follow the recipe: it takes you through the dish step by step.',
      'Nous n’avons pas encore de vidéos. Ouvrez un plat et appuyez sur Suivre la recette\u00a0: elle vous guide étape par étape.',
    ),
  },
  purchases: {
    address: words('purchase-terms-conditions', 'purchase-terms-conditions'),
    title: words('Purchase Policy', 'Politique d’achat'),
    text: words(
      'Until a week’s cut-off you can change its box or skip it, and a skipped week costs nothing. After that, the box comes and your card is charged.',
      'Jusqu’à la date limite d’une semaine, vous pouvez changer sa boîte ou la sauter, et une semaine sautée ne coûte rien. Ensuite, la boîte est livrée et facturée à votre carte.',
    ),
  },
  terms: {
    address: words('conditions-of-use', 'conditions-of-use'),
    title: words('Terms of Service', 'Conditions d’utilisation'),
    text: words(
      'Your subscription goes on until you cancel it, which you can do at any time. A box that is on its way then still comes, and is charged. The credit that you have left is lost.',
      'Votre abonnement se poursuit jusqu’à ce que vous l’annuliez, ce que vous pouvez faire en tout temps. Une boîte déjà en route est quand même livrée et facturée. Les crédits qui vous restent sont perdus.',
    ),
  },
  privacy: {
    address: words('policy', 'policy'),
    title: words('Privacy Policy', 'Notre politique de confidentialité'),
    text: words(
      'We use your name, your address and your orders to bring you your boxes. We never see your card’s number. To have your account deleted, open Settings in your account, then Privacy.',
      'Nous utilisons votre nom, votre adresse et vos commandes pour vous livrer vos boîtes. Nous ne voyons jamais le numéro de votre carte. Pour faire supprimer votre compte, ouvrez-en les paramètres, puis Confidentialité.',
    ),
  },
  appStore: {
    address: words('app-store', 'app-store'),
    title: words('For iPhone', 'Pour iPhone'),
    text: words(
      'Vessimo isn’t in the App Store yet. It runs in your browser: reload it there for the latest version.',
      'Vessimo n’est pas encore dans l’App Store. L’application fonctionne dans votre navigateur\u00a0: rechargez-la pour obtenir la dernière version.',
    ),
  },
  playStore: {
    address: words('play-store', 'play-store'),
    title: words('For Android', 'Pour Android'),
    text: words(
      'Vessimo isn’t in the Play Store yet. It runs in your browser: reload it there for the latest version.',
      'Vessimo n’est pas encore dans le Play Store. L’application fonctionne dans votre navigateur\u00a0: rechargez-la pour obtenir la dernière version.',
    ),
  },
} satisfies Record<string, WebPage>;
