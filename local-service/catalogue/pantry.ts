/*
 * Holds the foods that products are made of and turns a list of grams by food name into full
 * records. Five tables, built once when the module loads, are merged into one, and its keys become
 * the type that ingredient lists are checked against. Ingredients go in through foodsOf, and
 * diet.ts sums the figures, gathers the allergens and looks for meat or fish in what comes out. A
 * change to one row therefore reaches the nutrition, the allergens and possibly the vegetarian
 * status of each product that uses the food.
 */
import type { Allergen } from './allergens.ts';
import type { ProteinType } from './proteins.ts';
import { words, type Words } from './words.ts';

/** In 100 g as delivered, in round figures: grams, but milligrams of sodium. */
type Figures = readonly [
  fat: number,
  saturated: number,
  carbohydrate: number,
  sugars: number,
  fibre: number,
  protein: number,
  sodium: number,
];

/**
 * One record is shared by all products that contain the food. The grams are not part of it:
 * foodsOf adds them to a copy for each use.
 */
export type Food = {
  name: Words;
  /**
   * Read by position, not by label: nutritionOf takes fat at 0, carbohydrate at 2, protein at 5
   * and sodium at 6. Two numbers in the wrong order still satisfy the type, so the order has to be
   * checked by eye. Calories have no place here, since they are worked out from the totals of fat,
   * carbohydrate and protein.
   */
  figures: Figures;
  /**
   * Empty when there are none. What is listed here also takes the allergen off the traces of a
   * product, because tracesOf leaves out whatever the ingredients already contain. A food made of
   * several things has to name the allergens of each of them, as nothing else looks inside it.
   */
  allergens: readonly Allergen[];
  /** The protein that the menu's filter takes it for. Of these, only tofu is no meat or fish. */
  countsAs?: ProteinType;
};

/**
 * Whatever follows the figures is collected as allergens, so a food without any simply ends there
 * and gets an empty list. The result has no countsAs, and isMeatless lets such a food pass. Meat
 * and fish must therefore go through countedAs as well.
 */
const food = (en: string, fr: string, figures: Figures, ...allergens: Allergen[]): Food => ({
  name: words(en, fr),
  figures,
  allergens,
});

/**
 * The type parameter keeps the exact keys of the group. With a plain Record<string, Food> they
 * would widen to string, and FoodName would then accept any text as a food.
 */
const countedAs = <Name extends string>(countsAs: ProteinType, foods: Record<Name, Food>) => {
  // Changes the records in place, which touches nothing else because each group is written out in
  // the call itself, with a new record from food for each entry.
  for (const each of Object.values<Food>(foods)) each.countsAs = countsAs;
  return foods;
};

/**
 * Keys with a hyphen, like salmon, cod, shrimp and tofu, are protein types at the same time:
 * servingOf writes the grams of a product's protein under its type. Were such a key renamed,
 * foodsOf would no longer find the protein and would leave out its figures and allergens. Broth,
 * stock and fish sauce are marked too, so a tofu dish with fish sauce is not meatless, even if
 * tofu, written first, is its main protein. Duck is found under chicken breast, trout under salmon
 * and scallops under shrimp.
 */
const proteins = {
  ...countedAs('chicken-breast', {
    'chicken-breast': food('Chicken breasts', 'Poitrines de poulet', [3, 0.6, 0, 0, 0, 23, 55]),
    drumsticks: food('Chicken drumsticks', 'Pilons de poulet', [7, 2, 0, 0, 0, 14, 80]),
    chickenBroth: food('Chicken broth', 'Bouillon de poulet', [0.3, 0.1, 0.5, 0.3, 0, 1, 230]),
    duck: food('Duck breast', 'Magret de canard', [15, 5, 0, 0, 0, 19, 65]),
  }),
  ...countedAs('ground-chicken', {
    'ground-chicken': food('Ground chicken', 'Poulet haché', [8, 2.3, 0, 0, 0, 18, 60]),
  }),
  ...countedAs('ground-turkey', {
    'ground-turkey': food('Ground turkey', 'Dinde hachée', [8, 2, 0, 0, 0, 19, 70]),
    turkey: food('Roast turkey breast', 'Poitrine de dinde rôtie', [2, 0.6, 0, 0, 0, 29, 180]),
  }),
  ...countedAs('beef-steak', {
    'beef-steak': food('Beef striploin', 'Contre-filet de bœuf', [11, 4.5, 0, 0, 0, 21, 55]),
    braisedBeef: food('Braised beef', 'Bœuf braisé', [10, 4, 0, 0, 0, 30, 190]),
  }),
  ...countedAs('ground-beef', {
    'ground-beef': food('Ground beef', 'Bœuf haché', [14, 5.5, 0, 0, 0, 19, 65]),
  }),
  ...countedAs('pork-tenderloin', {
    'pork-tenderloin': food('Pork tenderloin', 'Filet de porc', [3, 1, 0, 0, 0, 21, 55]),
    groundPork: food('Ground pork', 'Porc haché', [16, 6, 0, 0, 0, 18, 60]),
    sausage: food('Italian sausages', 'Saucisses italiennes', [21, 7.5, 2, 1, 0, 15, 700]),
    pepperoni: food('Pepperoni', 'Pepperoni', [38, 14, 2, 0, 0, 21, 1600], 'mustard'),
    bacon: food('Bacon', 'Bacon', [38, 13, 2, 2, 0, 13, 750]),
    ham: food('Smoked ham', 'Jambon fumé', [5, 1.7, 1, 1, 0, 19, 1000]),
  }),
  ...countedAs('salmon', {
    salmon: food('Salmon fillets', 'Filets de saumon', [13, 3, 0, 0, 0, 20, 60], 'salmon'),
    smokedSalmon: food('Smoked salmon', 'Saumon fumé', [8, 1.7, 0, 0, 0, 21, 800], 'salmon'),
    trout: food('Trout fillets', 'Filets de truite', [6, 1.4, 0, 0, 0, 20, 50], 'trout'),
  }),
  ...countedAs('cod', {
    cod: food('Cod loins', 'Longes de morue', [0.7, 0.1, 0, 0, 0, 18, 70], 'cod'),
    haddock: food('Haddock fillets', 'Filets d’aiglefin', [0.5, 0.1, 0, 0, 0, 17, 90], 'haddock'),
    fishStock: food('Fish stock', 'Fumet de poisson', [0.4, 0.1, 0, 0, 0, 2, 220], 'fish'),
    fishSauce: food('Fish sauce', 'Sauce de poisson', [0, 0, 4, 4, 0, 5, 7800], 'anchovies'),
  }),
  ...countedAs('shrimp', {
    shrimp: food('Shrimp', 'Crevettes', [1, 0.2, 0, 0, 0, 18, 300], 'shrimp'),
    scallops: food('Sea scallops', 'Pétoncles géants', [0.6, 0.1, 3, 0, 0, 14, 300], 'scallops'),
    lobster: food('Lobster meat', 'Chair de homard', [0.9, 0.2, 0, 0, 0, 19, 450], 'lobster'),
  }),
  ...countedAs('tofu', {
    tofu: food('Firm tofu', 'Tofu ferme', [8, 1.2, 3, 0.5, 2, 15, 12], 'soy'),
  }),
};

/**
 * Much of this is used by the gram, and nutritionOf rounds only the sum over all foods, so small
 * shares still count: 5 g of garlic brings 1.65 g of carbohydrate. Edamame has the soy allergen in
 * common with tofu but is not marked as a protein, so a dish is not found under tofu because of
 * it.
 */
const produce = {
  apple: food('Apples', 'Pommes', [0.2, 0, 14, 10, 2.4, 0.3, 1]),
  arugula: food('Arugula', 'Roquette', [0.7, 0.1, 3.7, 2, 1.6, 2.6, 27]),
  asparagus: food('Asparagus', 'Asperges', [0.1, 0, 4, 2, 2, 2.2, 2]),
  avocado: food('Avocado', 'Avocat', [15, 2, 9, 0.7, 7, 2, 7]),
  banana: food('Bananas', 'Bananes', [0.3, 0.1, 23, 12, 2.6, 1.1, 1]),
  basil: food('Basil', 'Basilic', [0.6, 0, 2.7, 0.3, 1.6, 3, 4]),
  blueberry: food('Wild blueberries', 'Bleuets sauvages', [0.3, 0, 14, 8, 4, 0.7, 2]),
  broccoli: food('Broccoli', 'Brocoli', [0.4, 0, 7, 1.7, 2.6, 2.8, 33]),
  cabbage: food('Red cabbage', 'Chou rouge', [0.2, 0, 7, 4, 2, 1.4, 27]),
  carrot: food('Carrots', 'Carottes', [0.2, 0, 10, 5, 2.8, 0.9, 69]),
  celery: food('Celery', 'Céleri', [0.2, 0, 3, 1.3, 1.6, 0.7, 80]),
  cherryTomato: food('Cherry tomatoes', 'Tomates cerises', [0.2, 0, 4, 3, 1.2, 0.9, 5]),
  cilantro: food('Cilantro', 'Coriandre', [0.5, 0, 3.7, 0.9, 2.8, 2, 46]),
  corn: food('Sweet corn', 'Maïs sucré', [1.3, 0.3, 19, 6, 2, 3.3, 15]),
  cranberry: food('Cranberries', 'Canneberges', [0.1, 0, 12, 4, 3.6, 0.5, 2]),
  cucumber: food('Cucumber', 'Concombre', [0.1, 0, 3.6, 1.7, 0.5, 0.7, 2]),
  dill: food('Dill', 'Aneth', [1, 0, 7, 0, 2, 3.5, 60]),
  edamame: food('Edamame', 'Edamames', [5, 0.6, 9, 2, 5, 12, 6], 'soy'),
  garlic: food('Garlic', 'Ail', [0.5, 0.1, 33, 1, 2, 6, 17]),
  ginger: food('Ginger', 'Gingembre', [0.8, 0.2, 18, 2, 2, 2, 13]),
  greenBeans: food('Green beans', 'Haricots verts', [0.2, 0, 7, 3, 2.7, 1.8, 6]),
  lemon: food('Lemon', 'Citron', [0.3, 0, 9, 2.5, 2.8, 1, 2]),
  lettuce: food('Lettuce', 'Laitue', [0.2, 0, 3, 1, 1.5, 1.3, 10]),
  lime: food('Lime', 'Lime', [0.2, 0, 10, 1.7, 2.8, 0.7, 2]),
  mango: food('Mango', 'Mangue', [0.4, 0.1, 15, 14, 1.6, 0.8, 1]),
  mushroom: food('Cremini mushrooms', 'Champignons café', [0.1, 0, 4, 1.7, 0.6, 2.5, 6]),
  onion: food('Onion', 'Oignon', [0.1, 0, 9, 4, 1.7, 1.1, 4]),
  parsley: food('Parsley', 'Persil', [0.8, 0.1, 6, 0.9, 3.3, 3, 56]),
  peas: food('Green peas', 'Petits pois', [0.4, 0.1, 14, 6, 5, 5.4, 5]),
  pepper: food('Sweet pepper', 'Poivron', [0.3, 0, 6, 4, 2, 1, 4]),
  potato: food('Yellow potatoes', 'Pommes de terre jaunes', [0.1, 0, 17, 0.8, 2, 2, 6]),
  radish: food('Radishes', 'Radis', [0.1, 0, 3.4, 2, 1.6, 0.7, 39]),
  redOnion: food('Red onion', 'Oignon rouge', [0.1, 0, 9, 4, 1.7, 1.1, 4]),
  sage: food('Sage', 'Sauge', [2, 1, 9, 0, 6, 2, 4]),
  scallion: food('Green onions', 'Oignons verts', [0.2, 0, 7, 2, 2.6, 1.8, 16]),
  shallot: food('Shallot', 'Échalote française', [0.1, 0, 17, 8, 3, 2.5, 12]),
  spinach: food('Baby spinach', 'Jeunes épinards', [0.4, 0.1, 3.6, 0.4, 2.2, 2.9, 79]),
  squash: food('Butternut squash', 'Courge musquée', [0.1, 0, 12, 2, 2, 1, 4]),
  strawberry: food('Strawberries', 'Fraises', [0.3, 0, 8, 5, 2, 0.7, 1]),
  sweetPotato: food('Sweet potatoes', 'Patates douces', [0.1, 0, 20, 4, 3, 1.6, 55]),
  thyme: food('Thyme', 'Thym', [1.7, 0.5, 24, 0, 14, 5.6, 9]),
  tomato: food('Tomatoes', 'Tomates', [0.2, 0, 4, 2.6, 1.2, 0.9, 5]),
  zucchini: food('Zucchini', 'Courgette', [0.3, 0.1, 3, 2.5, 1, 1.2, 8]),
};

/**
 * None of these counts as a protein: a dish built on paneer or eggs is meatless, and without a
 * marked food its main protein is the vegetarian one. The row for eggs is pinned by a test in
 * catalogue.test.ts, which expects exact figures for 105 g and has to change along with it.
 */
const dairy = {
  butter: food('Butter', 'Beurre', [81, 51, 0, 0, 0, 0.9, 570], 'milk'),
  cheddar: food('Aged cheddar', 'Cheddar vieilli', [33, 20, 2, 0.5, 0, 24, 650], 'milk'),
  cream: food('Cream', 'Crème', [35, 22, 3, 3, 0, 2, 35], 'milk'),
  curds: food('Cheese curds', 'Fromage en grains', [29, 18, 2, 0, 0, 23, 600], 'milk'),
  egg: food('Eggs', 'Œufs', [10, 3, 0.7, 0.4, 0, 12.5, 140], 'egg'),
  feta: food('Feta', 'Féta', [21, 14, 4, 1, 0, 15, 1100], 'milk'),
  milk: food('Milk', 'Lait', [2, 1.3, 5, 5, 0, 3.4, 45], 'milk'),
  mozzarella: food('Mozzarella', 'Mozzarella', [22, 13, 2, 1, 0, 22, 500], 'milk'),
  paneer: food('Paneer', 'Panir', [24, 15, 3, 2, 0, 20, 25], 'milk'),
  parmesan: food('Parmesan', 'Parmesan', [28, 17, 3, 0.5, 0, 35, 1300], 'milk'),
  ricotta: food('Ricotta', 'Ricotta', [10, 6.5, 5, 3, 0, 9, 100], 'milk'),
  sourCream: food('Sour cream', 'Crème sure', [14, 9, 5, 4, 0, 3, 45], 'milk'),
  yogurt: food('Greek yogurt', 'Yogourt grec', [4, 2.5, 4, 3.5, 0, 9, 40], 'milk'),
};

/**
 * Grams in a product must mean the food in the form described here. Spaghetti has 74 g of
 * carbohydrate in 100 g, so 80 g give 59.2 g; the weight after cooking would count far too much.
 * Spaghetti, linguine, macaroni, penne and lasagna sheets have the same figures, so swapping one
 * for another leaves the nutrition as it is. Wheat, barley, rye and oats are separate allergens,
 * and a food such as the pizza dough names each one it contains.
 */
const grains = {
  arborio: food('Arborio rice', 'Riz arborio', [0.6, 0.2, 79, 0, 1, 7, 1]),
  basmati: food('Basmati rice', 'Riz basmati', [0.7, 0.2, 79, 0, 1.3, 8, 2]),
  blackBeans: food('Black beans', 'Haricots noirs', [0.4, 0.1, 17, 0.3, 7, 7, 140]),
  bread: food('Country bread', 'Pain de campagne', [2, 0.4, 51, 2, 2.5, 9, 520], 'wheat'),
  bun: food('Sesame buns', 'Pains au sésame', [6, 2, 49, 7, 2, 9, 450], 'wheat', 'sesame', 'egg'),
  chickpeas: food('Chickpeas', 'Pois chiches', [2.6, 0.3, 22, 4, 6, 7, 180]),
  cornFlour: food('Corn flour', 'Farine de maïs', [4, 0.5, 76, 1, 7, 9, 5]),
  cornTortilla: food('Corn tortillas', 'Tortillas de maïs', [3, 0.5, 45, 1, 6, 6, 45]),
  dough: food('Pizza dough', 'Pâte à pizza', [3, 0.5, 47, 1.5, 2, 8, 480], 'wheat', 'barley'),
  eggNoodles: food('Egg noodles', 'Nouilles aux œufs', [4, 1, 71, 2, 3, 14, 20], 'wheat', 'egg'),
  flour: food('Wheat flour', 'Farine de blé', [1, 0.2, 76, 0.3, 2.7, 11, 2], 'wheat'),
  gnocchi: food('Potato gnocchi', 'Gnocchis', [0.5, 0.1, 35, 1, 2, 4, 380], 'wheat'),
  jasmine: food('Jasmine rice', 'Riz au jasmin', [0.6, 0.2, 80, 0, 1, 7, 1]),
  kidneyBeans: food('Kidney beans', 'Haricots rouges', [0.5, 0.1, 18, 1, 6, 7, 160]),
  lasagna: food('Lasagna sheets', 'Feuilles de lasagne', [1.5, 0.3, 74, 3, 3, 13, 6], 'wheat'),
  lentils: food('Red lentils', 'Lentilles corail', [2, 0.4, 63, 2, 11, 24, 7]),
  linguine: food('Linguine', 'Linguines', [1.5, 0.3, 74, 3, 3, 13, 6], 'wheat'),
  macaroni: food('Macaroni', 'Macaronis', [1.5, 0.3, 74, 3, 3, 13, 6], 'wheat'),
  naan: food('Naan', 'Pain naan', [6, 1.5, 50, 3.5, 2, 9, 470], 'wheat', 'milk'),
  oats: food('Rolled oats', 'Flocons d’avoine', [7, 1.2, 67, 1, 10, 13, 5], 'oats'),
  panko: food('Panko', 'Chapelure panko', [3, 0.5, 76, 4, 3, 12, 400], 'wheat'),
  penne: food('Penne', 'Pennes', [1.5, 0.3, 74, 3, 3, 13, 6], 'wheat'),
  pita: food('Pita', 'Pain pita', [1.2, 0.2, 56, 1.3, 2.2, 9, 500], 'wheat'),
  quinoa: food('Quinoa', 'Quinoa', [6, 0.7, 64, 3, 7, 14, 5]),
  ravioli: food(
    'Squash ravioli',
    'Raviolis à la courge',
    [6, 3, 36, 5, 2.5, 9, 350],
    'wheat',
    'egg',
    'milk',
  ),
  riceNoodles: food('Rice noodles', 'Nouilles de riz', [0.6, 0.2, 80, 0, 1.6, 6, 100]),
  ryeFlour: food('Rye flour', 'Farine de seigle', [1.5, 0.2, 75, 1, 12, 11, 2], 'rye'),
  spaghetti: food('Spaghetti', 'Spaghettis', [1.5, 0.3, 74, 3, 3, 13, 6], 'wheat'),
  splitPeas: food('Yellow split peas', 'Pois jaunes cassés', [1.2, 0.2, 62, 3, 22, 24, 10]),
  tortilla: food('Flour tortillas', 'Tortillas de blé', [8, 2.5, 50, 3, 3, 8, 650], 'wheat'),
  udon: food('Fresh udon', 'Nouilles udon fraîches', [0.5, 0.1, 29, 0.5, 1, 4, 150], 'wheat'),
};

/**
 * The oil and the salt are also what diet.ts adds to every serving of a recipe: 7 g of oil bring 7
 * g of fat, and 0.5 g of salt bring 194 mg of sodium. Changing either row shifts the nutrition of
 * all recipes at once. Sauces and pastes are dense in sodium, so a few grams matter: 10 g of soy
 * sauce hold 360 mg. Water and coffee have only zeros and change no total, whatever their weight.
 */
const cupboard = {
  almonds: food('Almonds', 'Amandes', [50, 4, 22, 4, 12, 21, 1], 'almonds'),
  appleJuice: food('Pressed apples', 'Pommes pressées', [0.1, 0, 11, 10, 0.2, 0.1, 4]),
  broth: food('Vegetable broth', 'Bouillon de légumes', [0.1, 0, 1, 0.5, 0, 0.3, 200]),
  brownSugar: food('Brown sugar', 'Cassonade', [0, 0, 98, 97, 0, 0, 28]),
  cashews: food('Cashews', 'Noix de cajou', [44, 8, 30, 6, 3, 18, 12], 'cashews'),
  chiliFlakes: food('Chili flakes', 'Flocons de piment', [14, 2.5, 50, 7, 30, 13, 30]),
  chiliSpices: food('Chili and cumin blend', 'Mélange chili-cumin', [14, 2, 48, 6, 28, 14, 1600]),
  chocolate: food('Dark chocolate', 'Chocolat noir', [36, 21, 52, 38, 8, 6, 12], 'soy'),
  coconutMilk: food('Coconut milk', 'Lait de coco', [18, 16, 3, 2, 0, 2, 15]),
  coffee: food('Arabica coffee', 'Café arabica', [0, 0, 0, 0, 0, 0, 0]),
  currySpices: food('Garam masala', 'Garam masala', [14, 1.6, 52, 3, 32, 14, 60]),
  dijon: food('Dijon mustard', 'Moutarde de Dijon', [9, 0.6, 5, 2, 3, 7, 2200], 'mustard'),
  hoisin: food('Hoisin sauce', 'Sauce hoisin', [3, 0.5, 44, 27, 3, 3, 1600], 'soy', 'wheat'),
  honey: food('Honey', 'Miel', [0, 0, 82, 82, 0, 0.3, 4]),
  hotPaste: food('Gochujang', 'Gochujang', [1.5, 0.2, 46, 24, 4, 5, 2400], 'soy', 'wheat'),
  maple: food('Maple syrup', 'Sirop d’érable', [0, 0, 67, 60, 0, 0, 12]),
  mayonnaise: food('Mayonnaise', 'Mayonnaise', [75, 11, 1, 1, 0, 1, 620], 'egg', 'mustard'),
  oil: food('Canola oil', 'Huile de canola', [100, 7, 0, 0, 0, 0, 0]),
  oliveOil: food('Olive oil', 'Huile d’olive', [100, 14, 0, 0, 0, 0, 2]),
  olives: food('Kalamata olives', 'Olives Kalamata', [23, 3, 6, 0, 3, 1.5, 1500]),
  orangeJuice: food('Pressed oranges', 'Oranges pressées', [0.2, 0, 10, 8, 0.2, 0.7, 1]),
  oregano: food('Oregano', 'Origan', [4, 1.5, 69, 4, 42, 9, 25]),
  paprika: food('Smoked paprika', 'Paprika fumé', [13, 2, 54, 10, 35, 14, 68]),
  passata: food('Crushed tomatoes', 'Tomates broyées', [0.3, 0, 7, 4, 2, 1.6, 180]),
  peanuts: food('Peanuts', 'Arachides', [49, 7, 16, 4, 8, 26, 18], 'peanut'),
  peanutButter: food('Peanut butter', 'Beurre d’arachide', [51, 10, 20, 8, 6, 24, 400], 'peanut'),
  pecans: food('Pecans', 'Pacanes', [72, 6, 14, 4, 10, 9, 0], 'pecans'),
  peppercorns: food('Green peppercorns', 'Poivre vert', [1, 0.3, 12, 0, 5, 2, 1800]),
  pesto: food('Basil pesto', 'Pesto de basilic', [45, 7, 6, 2, 2, 6, 900], 'milk', 'pineNuts'),
  pickles: food('Dill pickles', 'Cornichons à l’aneth', [0.3, 0, 2.4, 1, 1, 0.5, 800]),
  redCurry: food('Red curry paste', 'Pâte de cari rouge', [4, 0.6, 20, 8, 7, 4, 3800]),
  salsa: food('Mild salsa', 'Salsa douce', [0.2, 0, 7, 4, 2, 1.5, 500]),
  salt: food('Salt', 'Sel', [0, 0, 0, 0, 0, 0, 38800]),
  sesame: food('Sesame seeds', 'Graines de sésame', [50, 7, 23, 0.3, 12, 18, 11], 'sesame'),
  soySauce: food('Soy sauce', 'Sauce soya', [0, 0, 6, 1, 0.5, 8, 3600], 'soy', 'wheat'),
  sparklingWater: food('Carbonated water', 'Eau gazéifiée', [0, 0, 0, 0, 0, 0, 4]),
  sugar: food('Sugar', 'Sucre', [0, 0, 100, 100, 0, 0, 1]),
  tahini: food('Tahini', 'Tahini', [54, 8, 21, 0.5, 9, 17, 110], 'sesame'),
  tamarind: food('Tamarind paste', 'Pâte de tamarin', [0.5, 0.2, 50, 35, 4, 2, 30]),
  teriyaki: food('Teriyaki sauce', 'Sauce teriyaki', [0, 0, 32, 27, 0, 4, 2300], 'soy', 'wheat'),
  vanilla: food('Vanilla', 'Vanille', [0, 0, 13, 13, 0, 0, 9]),
  vinegar: food('Wine vinegar', 'Vinaigre de vin', [0, 0, 0.3, 0, 0, 0, 8], 'sulphites'),
  walnuts: food('Walnuts', 'Noix de Grenoble', [65, 6, 14, 3, 7, 15, 2], 'walnuts'),
  warmSpices: food('Cinnamon and cloves', 'Cannelle et girofle', [5, 1.5, 75, 2, 47, 5, 90]),
  water: food('Water', 'Eau', [0, 0, 0, 0, 0, 0, 0]),
  wine: food('Cooking wine', 'Vin de cuisson', [0, 0, 3, 1, 0, 0.1, 5], 'sulphites'),
  yeast: food('Yeast', 'Levure', [7, 1, 41, 0, 27, 40, 50]),
};

/** Everything that products are made of. Their allergens and nutrition follow from here. */
const PANTRY = { ...proteins, ...produce, ...dairy, ...grains, ...cupboard };

/**
 * Follows from the tables, so a new row can be used in ingredients at once, and a misspelt name
 * there is a type error. A name must be unique across all five tables: in the merge, a later table
 * replaces the entry of an earlier one without a word.
 */
export type FoodName = keyof typeof PANTRY;

/** Grams of each food. */
export type Amounts = Readonly<Partial<Record<FoodName, number>>>;

/**
 * Object.entries gives its keys as plain strings, and this check makes them food names again. It
 * asks for own keys only, since a name such as "toString" is inherited by every object and would
 * pass a test with "in". A name that fails is left out by foodsOf without an error. The order of
 * the others is kept, and mainProteinOf depends on it: the first marked food decides what a
 * product is found by.
 */
const isFoodName = (name: string): name is FoodName => Object.hasOwn(PANTRY, name);

/** The foods with their grams, in the order in which they were written. */
export const foodsOf = (amounts: Amounts): (Food & { id: FoodName; grams: number })[] =>
  Object.entries(amounts).flatMap(([id, grams]) =>
    isFoodName(id) ? [{ ...PANTRY[id], id, grams }] : [],
  );
