import { text, type Entry, type Value } from '../entry.ts';
import { icon } from '../parts.ts';

const subcategory = (
  code: string,
  slug: string,
  title: Value,
  description: Value = null,
): Entry => ({ code, slug, title, description });

/** Sub-categories in the order in which the app shows them. */
const inOrder = (subcategories: Entry[]): Entry[] =>
  subcategories.map((fields, index) => ({
    displayCardSize: 'Regular',
    type: 'regular',
    level: 'L2',
    priority: index + 1,
    isComplete: true,
    isVisible: true,
    ...fields,
  }));

const mealKits = inOrder([
  subcategory(
    '3MKPlanClassic',
    'classic',
    text('Classic', 'Classique'),
    text('Something for every taste', 'Pour tous les goûts'),
  ),
  subcategory(
    '3MKPlanEasyPrep',
    'easy-prep',
    text('Easy Prep', 'Zipora'),
    text('Ready in 15 minutes', 'Prêt en 15 minutes'),
  ),
  subcategory(
    '3MKPlanFamily',
    'family',
    text('Family', 'Familial'),
    text('For the whole table', 'Pour toute la tablée'),
  ),
  subcategory(
    '3MKPlanVegetarian',
    'veggie',
    text('Vegetarian', 'Végétarien'),
    text('No meat, all colour', 'Sans viande, haut en couleur'),
  ),
  subcategory(
    '3MKPlanLumora',
    'lumora',
    text('Lumora', 'Solvane'),
    text('Light and balanced', 'Léger et équilibré'),
  ),
  subcategory(
    '3MKPlanValue',
    'value-plan',
    text('Value', 'Econo Classique'),
    text('Our best prices', 'Nos meilleurs prix'),
  ),
]);

const pizzaParty = subcategory(
  '3MKPizzaParty',
  'pizza-party',
  text('Pizza party', 'Soirée pizza'),
  text(
    'Dough, sauce and toppings for Friday night',
    'Pâte, sauce et garnitures pour vendredi soir',
  ),
);

const readyToEat = inOrder([
  subcategory('3MKRTEComfort', 'comfort', text('Comfort food', 'Plats réconfortants')),
  subcategory('3MKRTEBowls', 'bowls', text('Bowls', 'Bols-repas')),
  subcategory('3MKRTESoups', 'soups', text('Soups', 'Soupes')),
  subcategory('3MKRTEVegetarian', 'ready-vegetarian', text('Meatless meals', 'Repas sans viande')),
]);

const groceries = inOrder([
  subcategory('3GProduce', 'produce', text('Fruit and vegetables', 'Fruits et légumes')),
  subcategory('3GBreakfast', 'breakfast', text('Breakfast', 'Déjeuner')),
  subcategory('3GBakery', 'bakery', text('Bakery', 'Boulangerie')),
  subcategory('3GDairy', 'dairy-eggs', text('Dairy and eggs', 'Produits laitiers et œufs')),
  subcategory('3GMeatFish', 'meat-fish', text('Meat and fish', 'Viandes et poissons')),
  subcategory('3GSnacks', 'snacks', text('Snacks', 'Collations')),
  subcategory('3GDesserts', 'desserts', text('Desserts', 'Desserts')),
  subcategory('3GDrinks', 'drinks', text('Drinks', 'Boissons')),
]);

export const categories: Entry[] = [
  {
    code: '3MKMain',
    title: text('Ready-to-cook', 'Prêt-à-cuisine'),
    icon: icon('cooking'),
    subcategoriesCollection: inOrder([...mealKits, pizzaParty]),
  },
  {
    code: '3MKReadyToEat',
    title: text('Vozu & Vuz', 'Prêt-à-manger'),
    icon: icon('bento-box'),
    subcategoriesCollection: readyToEat,
  },
  {
    code: '3Grocery',
    title: text('Groceries', 'Épicerie'),
    icon: icon('shopping-cart'),
    subcategoriesCollection: groceries,
  },
  {
    code: '3MKAllMeals',
    title: text('All meals', 'Tous les repas'),
    icon: icon('fork-and-knife-with-plate'),
    subcategoriesCollection: inOrder([...mealKits, pizzaParty]),
  },
];

const TABS = ['3MKMain', '3MKReadyToEat', '3Grocery'];

export const filtersAndCategoriesLists: Entry[] = [
  {
    code: 'main-filters-and-categories-list',
    categoriesCollection: TABS.flatMap((tab) => categories.filter(({ code }) => code === tab)),
  },
];
