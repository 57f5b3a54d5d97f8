/*
 * Writes out two pizzas as recipe drafts and exports them as finished products, which the list in
 * index.ts spreads in between `value` and `readyMeals`. Each draft goes through `recipe` once,
 * when the module loads; that call fills in the usual values, turns each pair of English and
 * French into `Words` and adds the tags that are worked out. Amounts are grams for one serving, so
 * a record has to multiply them by the number of servings.
 */
import { recipe, step } from './writing.ts';

/**
 * Both pizzas hold this same object, so a change to its words shows on both. As their first step
 * it also carries the picture of the laid-out ingredients, which `stepsOf` ties to the position
 * and not to the step.
 */
const stretch = step(
  ['Stretch the dough', 'Étirer la pâte'],
  'Heat the oven as high as it goes. Let the dough warm up for 10 minutes, then stretch it thin on an oiled pan.',
  'Chauffer le four au maximum. Laisser tempérer la pâte 10 minutes, puis l’étirer finement sur une plaque huilée.',
);

/**
 * Neither draft names a premium, so a serving costs just the plan's price of a portion. The
 * margherita gets the usual portions of [2, 4], while [4] makes the other one `is_4_portion_only`
 * in older records.
 */
export const pizzas = [
  recipe({
    sku: 'RTC-651',
    slug: 'pizza-margherita',
    shelves: ['pizza'],
    name: ['Pizza Margherita', 'Pizza margherita'],
    subtitle: ['with fresh mozzarella and basil', 'à la mozzarella fraîche et au basilic'],
    description: [
      'Our dough rises for two days so that yours is ready in ten minutes. With three toppings, each has to be good.',
      'Notre pâte lève deux jours pour que la vôtre soit prête en dix minutes. Avec trois garnitures, chacune doit être bonne.',
    ],
    minutes: 30,
    tags: ['family-friendly'],
    ingredients: { dough: 190, passata: 80, mozzarella: 70, basil: 4 },
    tools: ['sheet'],
    steps: [
      stretch,
      step(
        ['Top', 'Garnir'],
        'Spread the tomatoes thinly, salt them and add the torn mozzarella.',
        'Étaler une fine couche de tomates, saler et répartir la mozzarella déchirée.',
      ),
      step(
        ['Bake', 'Enfourner'],
        'Bake on the lowest rack for 10 minutes. The basil goes on afterwards.',
        'Cuire 10 minutes sur la grille du bas. Le basilic s’ajoute à la sortie du four.',
      ),
    ],
  }),
  recipe({
    sku: 'RTC-652',
    slug: 'all-dressed-pizza',
    shelves: ['pizza'],
    name: ['All-Dressed Pizza', 'Pizza toute garnie'],
    subtitle: [
      'with pepperoni, mushrooms and green pepper',
      'avec pepperoni, champignons et poivron vert',
    ],
    description: [
      'The Montréal corner-pizzeria order, in a size for the whole table and a film.',
      'La commande de la pizzeria du coin, version montréalaise, pour toute la tablée et un bon film.',
    ],
    minutes: 30,
    tags: ['family-friendly'],
    portions: [4],
    isStaple: true,
    ingredients: {
      dough: 180,
      passata: 70,
      mozzarella: 60,
      pepperoni: 30,
      mushroom: 40,
      pepper: 35,
      oregano: 1,
    },
    tools: ['sheet'],
    steps: [
      stretch,
      step(
        ['Top', 'Garnir'],
        'Spread with the tomatoes and oregano. Add the mozzarella, pepperoni and thinly sliced vegetables.',
        'Étaler les tomates et l’origan. Ajouter la mozzarella, le pepperoni et les légumes tranchés fin.',
      ),
      step(
        ['Bake', 'Enfourner'],
        'Bake on the lowest rack for 13 minutes, and wait 2 more before you cut.',
        'Cuire 13 minutes sur la grille du bas et attendre 2 minutes avant de couper.',
      ),
    ],
  }),
];
