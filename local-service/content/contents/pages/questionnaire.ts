/*
 * Writes out two questionnaires of five steps each, every step being a page with one section. An
 * answer starts as an Option, selector turns a list of them into a container entry, and the step
 * functions wrap that container and any small print into a page. The codes of the pages and
 * sections are derived from the questionnaire's name and the step's number, while the codes of the
 * answers are written by hand. Everything is built once, when the module loads, so the helpers,
 * which are constants, have to stand above the lists that call them.
 */
import { text, type Entry, type Value } from '../../entry.ts';
import { icon, link, webPage } from '../../parts.ts';
import { paragraph, richText } from '../../richText.ts';
import { page, section } from './parts.ts';

/**
 * One answer as it is written in the lists below. selector changes it on the way out: the emoji
 * becomes an icon entry, praise becomes reinforcementMessage, and the two optional fields get a
 * value when they are left out, null for the praise and false for the default.
 */
type Option = {
  /** Stored as the answer; the recommended plans follow from it. */
  code: string;
  /**
   * Usually a text in both languages, but a plain string is accepted too, which evenings relies on
   * for its bare number.
   */
  title: Value;
  /**
   * The name of the emoji, such as 'alarm-clock', and not the character itself; selector passes it
   * to icon.
   */
  emoji: string;
  /** Said to whoever chooses it. */
  praise?: Value;
  /**
   * Each selector in readyToEatSteps marks exactly one answer, and those in mealKitSteps mark
   * none. Nothing checks this, so moving the mark within a radio list means taking it off the old
   * answer as well.
   */
  isDefault?: boolean;
};

/** "checkbox" takes several answers, "radio" one. */
const selector = (
  type: 'checkbox' | 'radio',
  options: Option[],
  numberOfColumns: 2 | 3 = 2,
): Entry => ({
  __typename: 'SelectorsContainer',
  type,
  numberOfColumns,
  optionsCollection: options.map(({ code, title, emoji, praise = null, isDefault = false }) => ({
    code,
    title,
    icon: icon(emoji),
    reinforcementMessage: praise,
    isDefault,
  })),
});

/** What stands below the answers: a line of small print, and a link where the step has one. */
const below = (english: string, french: string, inline: Entry[] = []): Entry => ({
  __typename: 'ContentFragment',
  content: richText([paragraph(english)], [paragraph(french)], { inline }),
  primaryLink: null,
});

/**
 * Three steps put this same object below their answers: the first and the fifth for the meal kits
 * and the first for the ready meals. A change here shows in all three.
 */
const menuPreview = link(
  'menu-preview',
  text('See this week’s menu', 'Voir le menu de la semaine'),
  webPage('menu', 'menu'),
  icon('fork-and-knife-with-plate'),
);

/**
 * The questionnaire is given first and the rest later, so each list gets a step function that
 * already knows its prefix, and a step can't end up with the code of the other questionnaire.
 */
const stepOf =
  (questionnaire: string) =>
  (number: number, title: Value, subtitle: Value, contents: Entry[]): Entry => {
    // Step 2 of 'heat-and-eat' gets the code 'heat-and-eat-step-2', from which page makes the id
    // 'page-heat-and-eat-step-2' and the slug '/heat-and-eat-step-2'. Renaming a questionnaire or
    // renumbering a step therefore moves its page.
    const code = `${questionnaire}-step-${number}`;
    // The suffix keeps the section's code apart from the page's:
    // 'heat-and-eat-step-2-page-section' beside 'heat-and-eat-step-2'. A null subtitle is passed
    // on as null, so the key is there in every step.
    const fields = { code: `${code}-page-section`, title, subtitle };
    // The title is used twice, for the page and for its only section, so the two can't differ.
    return page(code, title, [section(fields, contents)]);
  };

/** The app stores the title of this answer, so that is the bare count. */
const evenings = (count: number, emoji: string, english: string, french: string): Option => ({
  code: `recipes_${count}`,
  title: String(count),
  emoji,
  praise: text(english, french),
});

/** For people who want to cook. */
const step = stepOf('getting-to-know-you');
/**
 * The numbers are typed by hand and end up in the codes, so a step that moves in this list has to
 * be renumbered, and no number may occur twice. Steps 1 to 3 take several answers and have no
 * praise; steps 4 and 5 take one and praise each choice. In step 5, evenings(3, …) makes an answer
 * with the code 'recipes_3' and the title '3', laid out in three columns instead of the usual two.
 */
const mealKitSteps = [
  step(
    1,
    text('What do you feel like eating?', 'Qu’avez-vous envie de manger?'),
    text('Choose as many as you like.', 'Choisissez-en autant que vous voulez.'),
    [
      selector('checkbox', [
        { code: 'quick_meals', title: text('Quick meals', 'Repas express'), emoji: 'alarm-clock' },
        {
          code: 'comfort_food',
          title: text('Comfort food', 'Plats réconfort'),
          emoji: 'pot-of-food',
        },
        {
          code: 'world_flavours',
          title: text('World flavours', 'Saveurs du monde'),
          emoji: 'taco',
        },
        { code: 'light_meals', title: text('Light meals', 'Repas légers'), emoji: 'green-salad' },
        {
          code: 'family_meals',
          title: text('Family meals', 'Repas en famille'),
          emoji: 'spaghetti',
        },
        {
          code: 'simple_meals',
          title: text('Simple and cheap', 'Simples et abordables'),
          emoji: 'coin',
        },
      ]),
      below('', '', [menuPreview]),
    ],
  ),
  step(
    2,
    text('How do you eat?', 'Comment mangez-vous?'),
    text(
      'Allergies? Filter the menu, and check the meals that we pick for you.',
      'Des allergies? Filtrez le menu et vérifiez les repas que nous choisissons pour vous.',
    ),
    [
      selector('checkbox', [
        {
          code: 'eats_everything',
          title: text('Lots of variety', 'Beaucoup de variété'),
          emoji: 'fork-and-knife',
        },
        { code: 'vegetarian', title: text('Vegetarian', 'Végétarien'), emoji: 'broccoli' },
        {
          code: 'pescatarian',
          title: text('Fish, no meat', 'Poisson, sans viande'),
          emoji: 'fish',
        },
        { code: 'low_carb', title: text('Fewer carbs', 'Moins de glucides'), emoji: 'avocado' },
        { code: 'high_protein', title: text('More protein', 'Plus de protéines'), emoji: 'egg' },
      ]),
    ],
  ),
  step(
    3,
    text('What would make your week easier?', 'Qu’est-ce qui allégerait votre semaine?'),
    null,
    [
      selector('checkbox', [
        {
          code: 'save_time',
          title: text('Less time in the kitchen', 'Moins de temps en cuisine'),
          emoji: 'hourglass-done',
        },
        { code: 'eat_better', title: text('Eating better', 'Mieux manger'), emoji: 'green-apple' },
        {
          code: 'waste_less',
          title: text('Wasting less food', 'Gaspiller moins'),
          emoji: 'seedling',
        },
        {
          code: 'learn_to_cook',
          title: text('New things to cook', 'De nouvelles choses à cuisiner'),
          emoji: 'cooking',
        },
        { code: 'spend_less', title: text('Spending less', 'Dépenser moins'), emoji: 'money-bag' },
      ]),
      below(
        'You can change your plan later, in your account.',
        'Vous pourrez changer de plan plus tard, dans votre compte.',
      ),
    ],
  ),
  step(4, text('How many of you are there for dinner?', 'Combien serez-vous à table?'), null, [
    selector('radio', [
      {
        code: 'servings_2',
        title: text('Two', 'Deux'),
        emoji: 'two-hearts',
        praise: text(
          'Dinner for two, or for you and tomorrow’s lunch.',
          'Le souper à deux, ou pour vous et le lunch de demain.',
        ),
      },
      {
        code: 'servings_4',
        title: text('Four', 'Quatre'),
        emoji: 'house',
        praise: text(
          'A full table, or two of you with leftovers.',
          'Une tablée complète, ou des restes pour deux.',
        ),
      },
    ]),
    below(
      'Servings are generous: an adult’s dinner, not a taste.',
      'Nos portions sont généreuses : un vrai souper d’adulte.',
    ),
  ]),
  step(
    5,
    text('How many evenings a week?', 'Combien de soirs par semaine?'),
    text('You can change this every week.', 'Vous pourrez changer d’avis chaque semaine.'),
    [
      selector(
        'radio',
        [
          evenings(
            2,
            'taco',
            'Two evenings with nothing to plan.',
            'Deux soirs sans rien à planifier.',
          ),
          evenings(
            3,
            'spaghetti',
            'Three dinners taken care of, with room to improvise.',
            'Trois soupers réglés, et de la place pour improviser.',
          ),
          evenings(4, 'curry-rice', 'Monday to Thursday: done.', 'Du lundi au jeudi, c’est réglé.'),
          evenings(
            5,
            'shallow-pan-of-food',
            'A whole work week without a shopping list.',
            'Toute la semaine sans liste d’épicerie.',
          ),
        ],
        3,
      ),
      below('Skip a week whenever you like.', 'Sautez une semaine quand vous voulez.', [
        menuPreview,
      ]),
    ],
  ),
];

/** For people who would rather have it cooked. */
const readyStep = stepOf('heat-and-eat');
/**
 * Some questions resemble those for the meal kits, and the prefix keeps their stored answers
 * apart: 'hne_save_time' here, 'save_time' there. The answers of steps 3 and 4 have no prefix, so
 * a new code has to be compared with both lists. Step 5 asks nothing through a selector: its
 * contents are empty, and the page consists of a title and a subtitle.
 */
const readyToEatSteps = [
  readyStep(1, text('What are you after?', 'Que cherchez-vous?'), null, [
    selector('checkbox', [
      {
        code: 'hne_save_time',
        title: text('More free evenings', 'Des soirées plus libres'),
        emoji: 'alarm-clock',
        isDefault: true,
      },
      {
        code: 'hne_eat_better',
        title: text('Eating better', 'Mieux manger'),
        emoji: 'green-apple',
      },
      {
        code: 'hne_lunches',
        title: text('Lunches for work', 'Des lunchs pour le travail'),
        emoji: 'bento-box',
      },
      {
        code: 'hne_high_protein',
        title: text('More protein', 'Plus de protéines'),
        emoji: 'flexed-biceps',
      },
    ]),
    below(
      'Cooked by our chefs, ready in minutes.',
      'Cuisinés par nos chefs, prêts en quelques minutes.',
    ),
    below('', '', [menuPreview]),
  ]),
  readyStep(
    2,
    text('Who eats with you?', 'Qui mange avec vous?'),
    text('Every meal is one serving.', 'Chaque repas est une portion.'),
    [
      selector('radio', [
        {
          code: 'hne_people_one',
          title: text('Just me', 'Moi'),
          emoji: 'keycap-1',
          isDefault: true,
        },
        { code: 'hne_people_two', title: text('Two of us', 'À deux'), emoji: 'keycap-2' },
        { code: 'hne_people_three', title: text('Three of us', 'À trois'), emoji: 'keycap-3' },
        { code: 'hne_people_four', title: text('Four of us', 'À quatre'), emoji: 'keycap-4' },
      ]),
    ],
  ),
  readyStep(
    3,
    text('Which meals can we cook for you?', 'Quels repas pouvons-nous cuisiner?'),
    null,
    [
      selector(
        'radio',
        [
          {
            code: 'just_one_meal',
            title: text('One a day', 'Un par jour'),
            emoji: 'shallow-pan-of-food',
            isDefault: true,
          },
          {
            code: 'both_meals',
            title: text('Lunch and dinner', 'Dîner et souper'),
            emoji: 'bento-box',
          },
          { code: 'all_meals', title: text('All day long', 'Toute la journée'), emoji: 'sun' },
        ],
        3,
      ),
    ],
  ),
  readyStep(
    4,
    text('On how many days?', 'Combien de jours?'),
    text('Meals keep for five days in the fridge.', 'Les repas se gardent cinq jours au frigo.'),
    [
      selector('radio', [
        { code: 'one_two_days', title: text('One or two', 'Un ou deux'), emoji: 'seedling' },
        { code: 'three_days', title: text('Three', 'Trois'), emoji: 'herb' },
        { code: 'five_days', title: text('Five', 'Cinq'), emoji: 'briefcase', isDefault: true },
        { code: 'seven_days', title: text('Every day', 'Tous les jours'), emoji: 'calendar' },
      ]),
    ],
  ),
  readyStep(
    5,
    text('This many meals a week?', 'Autant de repas par semaine?'),
    text(
      'We worked it out from your answers. Plans start at six meals.',
      'D’après vos réponses. Nos plans commencent à six repas.',
    ),
    [],
  ),
];

/**
 * One flat list of ten pages, the meal kit steps first. No page points to the next one, so the
 * order of the steps lives only in their position here and in the number at the end of each code.
 */
export const questionnairePages = [...mealKitSteps, ...readyToEatSteps];
