/*
 * Two journeys steer the shop by the keyboard and check after a step where the focus has landed.
 * The helpers come from keyboardOf(page), while menuOf and pillOf supply the controls to aim at.
 * The steps form one chain: a key goes to whatever holds the focus, so a step counts on the place
 * where the one before left it, and they can't be reordered. Several checks concern a control that
 * is renamed or replaced by its own press, where the focus must go over to its successor.
 */
import { IN_MARCH } from '../deliveries/places.ts';
import { pillOf } from '../home/home.ts';
import { journey } from '../kit/journey.ts';
import { clock, menuOf } from '../menu/menu.ts';
import { keyboardOf } from './keyboard.ts';

journey(
  'with the keyboard alone she logs in, changes a box, looks at the cart and skips a week',
  { scenario: 'subscriber with three weeks', clock },
  async ({ page, service, sees, missesSight }) => {
    const { reaches, presses, isOn, staysIn } = keyboardOf(page);
    const menu = menuOf(page);
    // Exactness counts for plain strings only; a pattern such as /^Skip/ matches as it is written.
    const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
    const tab = (name: string) => page.getByRole('tab', { name, exact: true });
    const dialog = (name: string) => page.getByRole('dialog', { name });

    await presses(button('Log in'));
    await reaches(page.getByLabel('Enter your email'));
    await page.keyboard.type('camille@example.com');
    await reaches(page.getByLabel('Enter your password'));
    // The line break at the end is typed as the Enter key, which sends the form from the password
    // field.
    await page.keyboard.type('dinner-at-six\n');
    await sees('Hi Camille,');
    await presses(tab('My Menu'), 'Shift+Tab');
    await presses(menu.week(19));
    await sees('Tue., May. 19');
    await presses(button('Change meals'));

    // The page of a dish opens, and gives the focus back to its card.
    const dish = menu.card('RTC-101');
    await presses(tab('Classic'));
    await presses(dish.getByRole('link'));
    await sees('Follow the recipe');
    await page.goBack();
    await isOn(dish.getByRole('link'));

    const add = dish.getByRole('button', { name: 'Add to Cart' });
    const sheet = dialog('Customize Your Meal!');
    await presses(add);
    await staysIn(sheet);
    // Escape closes the sheet without a choice, and the focus must return to the button that
    // opened it.
    await page.keyboard.press('Escape');
    await isOn(add);
    await presses(add);
    await reaches(sheet.getByRole('radio', { name: /^Salmon/ }));
    await page.keyboard.press('Space');
    await presses(sheet.getByRole('button', { name: 'Add to Cart' }));
    await missesSight('Customize Your Meal!');
    // Once the dish is in the box its button has another name, so `add` would no longer find it.
    await isOn(dish.getByRole('button', { name: 'Add one Lemon-Thyme Chicken' }));

    await presses(button('Cart, 4 items'));
    // Four servings with salmon.
    await sees('$53.96');
    await presses(button('Remove Lemon-Thyme Chicken'));
    await missesSight('$53.96');
    await presses(button('Review delivery & payment'));
    await sees('Checkout');
    await page.goBack();
    await presses(button('Close'));
    // The removal took the count from 4 to 3, so the button that opened the cart is looked up
    // under its new name.
    await isOn(button('Cart, 3 items'));
    await presses(button('Done'), 'Shift+Tab');
    await isOn(button('Change meals'));

    await reaches(menu.week(19), 'Shift+Tab');
    await presses(button(/^Skip/));
    await sees('Skipped');
    await isOn(button('Unskip'));

    // Where no box comes, the account has no line that leads to the deliveries.
    await page.keyboard.press('Enter');
    // Enter went to Unskip, which held the focus; the Skip button that replaces it must have it
    // now.
    await isOn(button(/^Skip/));
    await presses(tab('Account'), 'Shift+Tab');
    await presses(page.getByTestId('date-selector'));
    const edit = button('Edit Delivery Tue., May. 12');
    await presses(edit);
    await staysIn(dialog('Manage your delivery'));
    await page.keyboard.press('Escape');
    await isOn(edit);
    await presses(edit);
    // The button that takes its place comes later.
    await service.fail({ path: '/api/*', delay: 1_000 });
    await presses(button('Skip this week'));
    // With answers a second late, the focus has to outlast the gap before this button appears.
    await isOn(button('Unskip Tue., May. 12'));
  },
);

journey(
  'with the keyboard, “Unskip” on Home leads to “Shop”, which takes its place after a while',
  { scenario: 'order on its way', clock: IN_MARCH },
  async ({ page, service, logsIn }) => {
    const { presses, isOn } = keyboardOf(page);
    const pill = (word: string) => pillOf(page, '2026-03-10', word);
    await logsIn();
    await pill('Unskip').waitFor();
    // Set only after the login and the wait for the pill, so that the delay falls on the answer to
    // Unskip and not on the loading of Home.
    await service.fail({ path: '/api/*', delay: 800 });
    await presses(pill('Unskip'));
    await isOn(pill('Shop'));
  },
);
