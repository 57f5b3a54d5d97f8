/*
 * Puts together the plan pages: a card for each plan family, two broad categories, and the page
 * entries that carry both. The wording of a card is written by hand in CARDS, but its sizes are
 * taken from the list of plans that the prices use, so a size is never typed here twice. card
 * joins the two by the family's code and by the tags of the sizes. The finished cards and
 * categories are then shared by every page in planPages.
 */
import { plans, readyToEatProvinces, type FamilyCode } from '../../api/plans/sizes.ts';
import { text, type Entry, type Value } from '../entry.ts';
import { picture } from '../parts.ts';

/**
 * The tag becomes the code, and card later finds the default and favourite sizes by it, so it has
 * to stay exactly as the plan list spells it. Every size gets the same settings: enabled and
 * visible in both places.
 */
const sizeOf = (tag: string, title: Value): Entry => ({
  code: tag,
  title,
  planConfig: {
    showInProfile: true,
    showInSubscriptionApp: true,
    isEnabled: true,
    abTestConfiguration: null,
  },
});

/** The sizes of a family, as its prices know them. */
const sizesOf = (family: string): Entry[] =>
  plans
    .filter(({ code }) => code === family)
    .map(({ plan_tag, number_of_portions, number_of_recipes }) =>
      sizeOf(
        plan_tag,
        number_of_portions === 1
          ? text(`${number_of_recipes} meals a week`, `${number_of_recipes} repas par semaine`)
          : text(
              `${number_of_recipes} recipes for ${number_of_portions}`,
              `${number_of_recipes} recettes pour ${number_of_portions}`,
            ),
      ),
    );

/**
 * The part of a card that is written by hand. The list of sizes is absent on purpose: card fetches
 * it by family, and only the two sizes that stand out are named here.
 */
type Card = {
  title: Value;
  description: Value;
  /** A sentence more, for those who look closer. */
  more: Value;
  /**
   * The order matters, since the position becomes part of a code: the second benefit of classic is
   * 'classic-benefit-2'. A benefit inserted at the top shifts the codes of all that follow.
   */
  benefits: Value[];
  /**
   * The last part of a picture's path, without its folder: 'dill-salmon' becomes
   * 'products/dill-salmon'. Both images of the card use it.
   */
  dish: string;
  /**
   * Tags and not size entries. Each must equal the plan_tag of a plan in the same family, because
   * card searches only that family's sizes.
   */
  size: { default: string; favourite: string };
};

/**
 * Joins the written fields of one family with its sizes. The family's code is used four ways: as
 * planId, as planType, as the start of the benefit codes and as the filter for the sizes.
 */
const card = (family: string, { title, description, more, benefits, dish, size }: Card): Entry => {
  // Fetched once, so the default and the favourite below are the very objects in
  // planSizeCollection and not copies. The titles depend on the portions: 8 recipes of 1 portion
  // read "8 meals a week", while 3 recipes of 2 portions read "3 recipes for 2". A family without
  // plans gives an empty list.
  const sizes = sizesOf(family);
  // Gives undefined when no size has the tag, and no error is raised, so a misspelled tag in CARDS
  // shows up only as a card without that size.
  const sizeNamed = (tag: string) => sizes.find(({ code }) => code === tag);
  // The description of the picture is the same general sentence for every plan, so a change of
  // dish needs no new text.
  return {
    planId: family,
    planType: family,
    planTitle: title,
    description,
    secondaryDescription: more,
    ctaText: text('Choose this plan', 'Choisir ce plan'),
    image: picture(`products/${dish}`, 'A dish of this plan', 'Un plat de ce plan'),
    secondaryImage: picture(`products/${dish}`, 'A dish of this plan', 'Un plat de ce plan'),
    benefits: {
      name: `${family}-benefits`,
      type: 'list',
      optionsCollection: benefits.map((benefit, index) => ({
        code: `${family}-benefit-${index + 1}`,
        title: benefit,
      })),
    },
    planSizeCollection: sizes,
    defaultPlanSize: sizeNamed(size.default),
    favoritePlanSize: sizeNamed(size.favourite),
    planToggle: null,
  };
};

/**
 * One shared value, which closes the list of benefits in all seven families.
 */
const anyWeek = text(
  'Skip a week or stop whenever you like',
  'Sautez une semaine ou arrêtez en tout temps',
);

/**
 * The record type demands a card for every FamilyCode and refuses other keys, so a family added
 * there doesn't compile until it has a card here. The order of the keys is the order of the cards,
 * because Object.entries keeps it. The default and the favourite size may be the same, as for
 * zipora, or differ, as for classic with 'classic_2_3' and 'classic_2_4'.
 */
const CARDS: Record<FamilyCode, Card> = {
  classic: {
    title: text('Classic', 'Classique'),
    description: text(
      'Our chefs’ favourites, from weeknight comfort to flavours from far away.',
      'Les coups de cœur de nos chefs, du plat réconfortant aux saveurs d’ailleurs.',
    ),
    more: text('Meat, fish and vegetables, in turn.', 'Viande, poisson et légumes, en alternance.'),
    benefits: [
      text('New recipes every week', 'De nouvelles recettes chaque semaine'),
      text('On the table in about 30 minutes', 'À table en 30 minutes environ'),
      text('Choose your protein in many dishes', 'Protéine au choix dans plusieurs plats'),
      anyWeek,
    ],
    dish: 'lemon-thyme-chicken',
    size: { default: 'classic_2_3', favourite: 'classic_2_4' },
  },
  zipora: {
    title: text('Easy Prep', 'Zipora'),
    description: text(
      'Vegetables already cut, sauces already made: dinner in 15 minutes.',
      'Légumes déjà coupés, sauces déjà prêtes : le souper en 15 minutes.',
    ),
    more: text('One pan, hardly any dishes.', 'Une seule poêle, presque pas de vaisselle.'),
    benefits: [
      text('15 minutes from box to table', '15 minutes de la boîte à la table'),
      text('Nothing to peel, nothing to chop', 'Rien à éplucher, rien à couper'),
      anyWeek,
    ],
    dish: 'garlic-shrimp-spaghetti',
    size: { default: 'zipora_2_3', favourite: 'zipora_2_3' },
  },
  family: {
    title: text('Family', 'Familial'),
    description: text(
      'Dinners that the whole table agrees on, small eaters included.',
      'Des soupers qui mettent toute la tablée d’accord, même les petits.',
    ),
    more: text('Mild by default, spices on the side.', 'Doux au départ, les épices à part.'),
    benefits: [
      text('Generous servings for four', 'Des portions généreuses pour quatre'),
      text('Steps that children can help with', 'Des étapes à faire avec les enfants'),
      text('Leftovers that fit a lunch box', 'Des restes parfaits pour la boîte à lunch'),
      anyWeek,
    ],
    dish: 'beef-tacos',
    size: { default: 'family_4_3', favourite: 'family_4_4' },
  },
  vegetarian: {
    title: text('Vegetarian', 'Végétarien'),
    description: text(
      'No meat, plenty of protein and every colour of the market.',
      'Sans viande, riche en protéines et haut en couleur.',
    ),
    more: text(
      'Cheese, eggs, tofu and legumes take turns.',
      'Fromage, œufs, tofu et légumineuses à tour de rôle.',
    ),
    benefits: [
      text('Filling dishes without meat', 'Des plats sans viande qui rassasient'),
      text('Vegetables from close by, in season', 'Des légumes d’ici, en saison'),
      anyWeek,
    ],
    dish: 'falafel-bowl',
    size: { default: 'vegetarian_2_3', favourite: 'vegetarian_2_3' },
  },
  lumora: {
    title: text('Lumora', 'Solvane'),
    description: text(
      'Lighter plates: fewer carbs, more greens, all the taste.',
      'Des assiettes plus légères : moins de glucides, plus de verdure, autant de goût.',
    ),
    more: text('Under 650 calories a serving.', 'Moins de 650 calories par portion.'),
    benefits: [
      text('Balanced by a dietitian', 'Équilibré par une nutritionniste'),
      text('At least two vegetables in each dish', 'Au moins deux légumes dans chaque plat'),
      anyWeek,
    ],
    dish: 'dill-salmon',
    size: { default: 'lumora_2_3', favourite: 'lumora_2_3' },
  },
  value: {
    title: text('Value', 'Econo Classique'),
    description: text(
      'Simple, hearty recipes at our best price for a serving.',
      'Des recettes simples et généreuses, à notre meilleur prix par portion.',
    ),
    more: text('Fewer ingredients, no less flavour.', 'Moins d’ingrédients, autant de saveur.'),
    benefits: [
      text('Our lowest price for a serving', 'Notre plus bas prix par portion'),
      text('Six ingredients or fewer', 'Six ingrédients ou moins'),
      anyWeek,
    ],
    dish: 'weeknight-chili',
    size: { default: 'value_2_4', favourite: 'value_4_4' },
  },
  heatneat: {
    title: text('Vozu & Vuz', 'Prêt-à-manger'),
    description: text(
      'Prepared meals delivered fresh and ready in minutes.',
      'Des repas cuisinés, livrés frais et prêts en quelques minutes.',
    ),
    more: text(
      'Cooked by our chefs, warmed by you.',
      'Cuisinés par nos chefs, réchauffés par vous.',
    ),
    benefits: [
      text('No cooking, no dishes', 'Ni cuisson ni vaisselle'),
      text('Keeps for five days in the fridge', 'Se garde cinq jours au frigo'),
      anyWeek,
    ],
    dish: 'teriyaki-chicken-bowl',
    size: { default: 'heatneat_1_8', favourite: 'heatneat_1_10' },
  },
};

/**
 * Object.entries gives the keys back as plain strings, which is why card takes a string for the
 * family and not a FamilyCode.
 */
export const planCards: Entry[] = Object.entries(CARDS).map(([family, fields]) =>
  card(family, fields),
);

/**
 * The provinces of the second category come from the plan data, so this page and that data can't
 * disagree about where ready meals are offered. No field here ties a card to a category, so adding
 * a family to CARDS leaves this list unchanged.
 */
export const planL1Categories: Entry[] = [
  {
    code: 'Ready-to-cook',
    title: text('Ready-to-cook', 'Prêt-à-cuisine'),
    description: text(
      'Fresh ingredients, measured for you, with recipes that work.',
      'Des ingrédients frais, déjà mesurés, et des recettes réussies à tout coup.',
    ),
    image: picture(
      'products/lemon-thyme-chicken',
      'Lemon-thyme chicken',
      'Poulet au citron et au thym',
    ),
    // Wherever we deliver: only what is offered in some provinces names them.
    provinces: [],
  },
  {
    code: 'Ready-to-eat',
    title: text('Vozu & Vuz', 'Prêt-à-manger'),
    description: text(
      'Chef-made meals, ready in minutes.',
      'Des repas de chefs, prêts en quelques minutes.',
    ),
    image: picture(
      'products/butter-chicken',
      'Butter chicken with naan',
      'Poulet au beurre et pain naan',
    ),
    provinces: readyToEatProvinces,
  },
];

/**
 * Not the page function of the other content files: this one describes a page for choosing a plan
 * and derives neither an id nor a slug. The cards and categories are the same arrays on each page,
 * not copies. The fields come last, so a page can replace any of these defaults.
 */
const page = (fields: Entry): Entry => ({
  plansContainerCollection: planCards,
  plansContainerBCollection: [],
  parentPlanCategoryCollection: planL1Categories,
  abTestConfiguration: null,
  firstOrderTotalLabel: text('First box total', 'Total de la première boîte'),
  firstOrderTooltipText: text(
    'Taxes and delivery included. You pay when your box is being packed.',
    'Taxes et livraison comprises. Vous payez au moment où votre boîte est préparée.',
  ),
  ...fields,
});

/**
 * The slugs are used exactly as written, one without a leading slash and one with it. The first
 * page has a pageSubtitle and the second a promoSubtitle; the one that is left out has no default,
 * so its key is absent and not null.
 */
export const planPages: Entry[] = [
  page({
    pageSlug: 'app',
    pageTitle: text('Choose your plan', 'Choisissez votre plan'),
    pageSubtitle: text('You can change it any week.', 'Vous pouvez en changer chaque semaine.'),
    promoTitle: text('What’s for dinner?', 'Qu’est-ce qu’on mange?'),
  }),
  page({
    pageSlug: '/subscriptions/my-plan',
    pageTitle: text('My plan', 'Mon plan'),
    promoTitle: text('How do you like your dinners?', 'Comment aimez-vous vos soupers?'),
    promoSubtitle: text('Cooked by you, or by us.', 'Cuisinés par vous, ou par nous.'),
  }),
];
