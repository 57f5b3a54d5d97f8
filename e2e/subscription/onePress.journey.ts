/*
 * Plays one journey in two places, the plan editor and the reactivation, to show that pressing an
 * answer alters nothing but what that answer names. Each group of radio answers goes through
 * sideEffects, and an empty list is the pass. The groups are tried from the starting plan, then
 * from the classic one, and a last save shows whether the presses left anything behind.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { clock } from '../menu/menu.ts';
import { changesAsked, choosesDay, opensInAccount } from './account.ts';
import { sideEffects } from './onePress.ts';

/**
 * While these words are visible, sideEffects lets a press change more than one value.
 */
const OTHER_SIZE = /^This plan doesn’t come as/;

for (const [where, scenario, route, id, button] of [
  [
    'plan editor',
    'subscriber with three weeks',
    'EditFlexSubscription',
    'edit-flex-subscription-screen',
    'Save',
  ],
  [
    'reactivation',
    'former subscriber',
    'ReactivationPlanSelection',
    'reactivation-plan-screen',
    'Update',
  ],
] as const) {
  journey(
    `in the ${where}, a press changes what it names and nothing else`,
    { scenario, clock },
    async (tools) => {
      const { page, logsIn, press, sees, service } = tools;
      const answers = (group: string) => page.getByTestId(new RegExp(`^${group}-[a-z0-9]+$`));
      await logsIn();
      if (where === 'reactivation') await press('Accept offer');
      await opensInAccount(page, route);
      await page.getByTestId('meal-plan-family').waitFor();

      for (const group of ['meal-plan', 'plan-recipe-card', 'plan-serving-card']) {
        assert.deepEqual(await sideEffects(tools, answers(group), OTHER_SIZE), []);
      }
      // Three meals for four, where she can have two.
      await press(page.getByTestId('meal-plan-classic'));
      assert.deepEqual(await sideEffects(tools, answers('plan-serving-card'), OTHER_SIZE), []);
      assert.deepEqual(await sideEffects(tools, answers('plan-recipe-card'), OTHER_SIZE), []);
      const kinds = page.getByTestId(id).getByRole('radiogroup').first().getByRole('radio');
      assert.deepEqual(await sideEffects(tools, kinds, /^Number of meals per week/), []);

      await press(page.getByTestId('meal-plan-family'));
      if (where === 'reactivation') {
        await press(button);
        await sees('3 meals for 4 people per week');
        return;
      }
      await choosesDay(page, 'Thursday');
      await press(button);
      await page.getByTestId(id).waitFor({ state: 'detached' });
      // A press back followed each press, so the day is the one change left to save. A plan
      // request here would betray a leftover.
      assert.deepEqual(await changesAsked(service), ['200 delivery-day/THURSDAY']);
    },
  );
}
