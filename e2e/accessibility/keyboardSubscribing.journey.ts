/*
 * One journey takes a newcomer by keyboard from the first question of the funnel through account,
 * address and card to a subscription, then changes the plan and cancels it. Local helpers look up
 * controls by role and name, and `types` brings the focus to a field before typing, since typed
 * keys go to the focused element. The answers given early are checked much later, in the sentence
 * that confirms the plan.
 */
import type { Locator, Page } from 'playwright-core';

import { addressField } from '../address/form.ts';
import { continueButton, QUESTIONS } from '../funnel/answers.ts';
import { PASSWORD } from '../funnel/forms.ts';
import { clock } from '../funnel/stepsKit.ts';
import { journey } from '../kit/journey.ts';
import { cardField, CARDS } from '../payment/card.ts';
import { keyboardOf } from './keyboard.ts';

/** Once the meals have risen, the page makes room to scroll its end out from under them. */
const mealsHaveRisen = (page: Page) =>
  page.waitForFunction(() => {
    // Climbs from the first checkbox to its nearest ancestor that scrolls, and is true once the
    // content there is taller than the box, for example 900 against 700. Outer scrolling boxes are
    // not looked at.
    const answer = document.querySelector('[role="checkbox"]');
    for (let box = answer?.parentElement; box; box = box.parentElement) {
      if (getComputedStyle(box).overflowY === 'auto') return box.scrollHeight > box.clientHeight;
    }
    // Reached while there is no checkbox yet, or none of its ancestors scrolls; waitForFunction
    // then asks again.
    return false;
  });

journey(
  'with the keyboard alone a newcomer subscribes, changes the plan and cancels',
  { clock },
  async ({ page, sees }) => {
    const { reaches, presses, isOn } = keyboardOf(page);
    const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
    const radio = (name: string | RegExp) => page.getByRole('radio', { name });
    const types = async (field: Locator, words: string) => {
      await reaches(field);
      await page.keyboard.type(words);
    };
    const { kind, tastes, diet, goals, servings, recipes, plan } = QUESTIONS;

    await presses(button('Sign up'));
    // The questions have to stand in the order in which the funnel shows them, as each is awaited
    // before Continue is pressed.
    for (const question of [kind, tastes, diet, goals, servings, recipes, plan]) {
      await sees(question);
      // The week's meals rise over the end of the page, and must not keep the focus from the bar.
      if (question === tastes) await mealsHaveRisen(page);
      if (question === diet) {
        // A single Tab from where the new question left the focus must lead to the checkbox.
        await page.keyboard.press('Tab');
        await isOn(page.getByRole('checkbox', { name: 'Lots of variety' }));
      }
      if (question === servings) await presses(radio('Four'));
      // The word boundary lets “3 meals” match, but not a name that begins with 30. Together with
      // Four and Classic this gives the “Classic plan, 3 meals for 4 people” awaited after
      // Subscribe.
      if (question === recipes) await presses(radio(/^3\b/));
      if (question === plan) await presses(radio(/Classic/));
      await presses(continueButton(page));
    }
    await types(page.getByLabel('Enter your email'), 'kim@example.com');
    await types(page.getByLabel('Enter your password'), PASSWORD);
    await presses(button('Sign up'));

    await types(addressField(page, 'name'), 'Kim');
    await types(addressField(page, 'lastName'), 'Nguyen');
    await types(addressField(page, 'phone'), '5145550142');
    await types(addressField(page, 'street'), '4200 Rue Saint-Denis');
    await presses(page.getByTestId('address-suggestions').getByRole('button').first());
    await sees('Quebec');
    // Pressed only after the province is in sight: Tab starts from wherever the focus is, and here
    // the next stop must be the unit.
    await page.keyboard.press('Tab');
    await isOn(addressField(page, 'unit'));
    await presses(page.getByTestId('delivery-continue'));

    await types(page.getByLabel('Name on card'), 'Kim Nguyen');
    await types(cardField(page, 'number'), CARDS.good);
    await types(cardField(page, 'expiration'), '1260');
    await types(cardField(page, 'cvc'), '987');
    await presses(button('Save'));
    await presses(button('Subscribe'));
    await sees(/^You have selected Classic plan, 3 meals for 4 people/);
    await presses(button('Close'));

    await presses(page.getByRole('tab', { name: 'Account' }), 'Shift+Tab');
    await presses(button(/^Subscriptions/));
    await presses(button(/^Edit: /));
    await reaches(page.getByTestId('plan-recipe-card-4'));
    await page.keyboard.press('Space');
    await presses(button('Save'));
    // The plan was taken with 3 meals, so the 4 shows that the change was saved.
    await sees('4 recipes');

    await presses(button('Cancel subscription'));
    await presses(button('No thanks, I prefer to cancel'));
    // The reason may be offered as a radio button or as a checkbox; either will do, and Space
    // ticks both.
    await reaches(
      radio('It is out of my budget').or(page.getByRole('checkbox', { name: /budget/ })),
    );
    await page.keyboard.press('Space');
    await presses(button('Continue'));
    await sees('Your subscription has been cancelled');
  },
);
