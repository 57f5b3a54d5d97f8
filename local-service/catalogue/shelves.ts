import type { FamilyCode } from '../api/plans/sizes.ts';
import { words, type Words } from './words.ts';

/** The menu's three tabs. */
export const TABS = {
  recipe: '3MKMain',
  ready: '3MKReadyToEat',
  grocery: '3Grocery',
} as const;

/** A category that is no tab: by its shelves the app groups all recipes. */
export const ALL_MEALS = '3MKAllMeals';

/** A category below a tab. Its title is also what the search counts it by. */
export type Shelf = { code: string; slug: string; title: Words; description?: Words };

const shelf = (code: string, slug: string, title: Words, description?: Words): Shelf => ({
  code,
  slug,
  title,
  description,
});

/** Apart from the pizzas, each is named by the code of the plan family that it serves. */
export const RECIPE_SHELVES = {
  classic: shelf(
    '3MKPlanClassic',
    'classic',
    words('Classic', 'Classique'),
    words('Something for every taste', 'Pour tous les goûts'),
  ),
  zipora: shelf(
    '3MKPlanEasyPrep',
    'easy-prep',
    words('Easy Prep', 'Zipora'),
    words('Ready in 15 minutes', 'Prêt en 15 minutes'),
  ),
  family: shelf(
    '3MKPlanFamily',
    'family',
    words('Family', 'Familial'),
    words('For the whole table', 'Pour toute la tablée'),
  ),
  vegetarian: shelf(
    '3MKPlanVegetarian',
    'veggie',
    words('Vegetarian', 'Végétarien'),
    words('No meat, all colour', 'Sans viande, haut en couleur'),
  ),
  lumora: shelf(
    '3MKPlanLumora',
    'lumora',
    words('Lumora', 'Solvane'),
    words('Light and balanced', 'Léger et équilibré'),
  ),
  value: shelf(
    '3MKPlanValue',
    'value-plan',
    words('Value', 'Econo Classique'),
    words('Our best prices', 'Nos meilleurs prix'),
  ),
  pizza: shelf(
    '3MKPizzaParty',
    'pizza-party',
    words('Pizza party', 'Soirée pizza'),
    words(
      'Dough, sauce and toppings for Friday night',
      'Pâte, sauce et garnitures pour vendredi soir',
    ),
  ),
} satisfies Record<Exclude<FamilyCode, 'heatneat'> | 'pizza', Shelf>;

export const READY_SHELVES = {
  comfort: shelf('3MKRTEComfort', 'comfort', words('Comfort food', 'Plats réconfortants')),
  bowls: shelf('3MKRTEBowls', 'bowls', words('Bowls', 'Bols-repas')),
  soups: shelf('3MKRTESoups', 'soups', words('Soups', 'Soupes')),
  meatless: shelf(
    '3MKRTEVegetarian',
    'ready-vegetarian',
    words('Meatless meals', 'Repas sans viande'),
  ),
};

export const GROCERY_SHELVES = {
  produce: shelf('3GProduce', 'produce', words('Fruit and vegetables', 'Fruits et légumes')),
  breakfast: shelf('3GBreakfast', 'breakfast', words('Breakfast', 'Déjeuner')),
  bakery: shelf('3GBakery', 'bakery', words('Bakery', 'Boulangerie')),
  dairy: shelf('3GDairy', 'dairy-eggs', words('Dairy and eggs', 'Produits laitiers et œufs')),
  butcher: shelf('3GMeatFish', 'meat-fish', words('Meat and fish', 'Viandes et poissons')),
  snacks: shelf('3GSnacks', 'snacks', words('Snacks', 'Collations')),
  desserts: shelf('3GDesserts', 'desserts', words('Desserts', 'Desserts')),
  drinks: shelf('3GDrinks', 'drinks', words('Drinks', 'Boissons')),
};

/** Lists of groceries that no tab shows: beside the cart, and in the summary of a week. */
export const ADD_ON_LISTS = { essential: '3GEssentialAddOns', featured: '3GFeaturedAddOns' };
