/*
 * Changes a subscriber's plan, number of meals and delivery day in the account, then checks what
 * the service was asked and what Home and the menu show. A journey logs in, opens the editor by
 * route or by "Edit", presses answers and saves; the editor's screen going away is the sign of a
 * save that worked. changesAsked gives each request with its status, so refused and repeated saves
 * show up too. The dated rows on Home depend on the clock with which a journey starts.
 */
import assert from 'node:assert/strict';

import { rowOf } from '../home/home.ts';
import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { clock, menuOf } from '../menu/menu.ts';
import { changesAsked, choosesDay, dayField, opensInAccount, PROBLEM } from './account.ts';

journey(
  'another plan is saved, and the prices of the menu follow',
  { scenario: 'subscriber with three weeks', clock },
  async ({ page, service, logsIn, press, sees }) => {
    const menu = menuOf(page);
    await logsIn();
    await menu.opens();
    await press('Change meals');
    // The menu has to show the old price before the plan changes. Otherwise the new price further
    // down could come from a first reading, and would not prove that a menu already read is
    // refreshed.
    await menu.cards
      .getByText(/\$9\.99/)
      .first()
      .waitFor();

    await opensInAccount(page, 'UserSubscriptions');
    await press('Edit');
    await press(page.getByTestId('meal-plan-classic'));
    await press(page.getByTestId('plan-recipe-card-4'));
    // Sixteen servings at $11.99, which is four recipes of four servings.
    await sees('$191.84 ($11.99/serving)');
    await service.fail({ path: '/api/subscription/*/plan/*', status: 400, times: 1 });
    await press('Save');
    await sees(PROBLEM);
    // The alert has pushed the buttons down.
    await page.waitForFunction(() => {
      // Waits until the middle of the button belongs to the button, so that the next press doesn't
      // land beside it. With no button the result is undefined, and the wait goes on.
      const button = document.querySelector('[data-testid=edit-subscription__confirm]');
      const { x, y, width, height } = button?.getBoundingClientRect() ?? new DOMRect();
      return button?.contains(document.elementFromPoint(x + width / 2, y + height / 2));
    });
    await press('Save');
    await page.getByTestId('edit-flex-subscription-screen').waitFor({ state: 'detached' });
    await sees('4 recipes');
    await sees('$191.84 ($11.99/serving)');
    // Both requests name the same plan, so the choice outlasted the refusal and needed no second
    // press.
    assert.deepEqual(await changesAsked(service), ['400 plan/107', '200 plan/107']);

    await menu.opens();
    await menu.cards
      .getByText(/\$11\.99/)
      .first()
      .waitFor();
    await menu.cards
      .getByText(/\$9\.99/)
      .first()
      .waitFor({ state: 'hidden' });
  },
);

journey(
  'with another number of meals every box starts over and says so, on another day too',
  { scenario: 'subscriber with three weeks', clock },
  async ({ page, logsIn, press }) => {
    const newsOf = (date: string) => rowOf(page, date).getByText(/^This box starts over/);
    // Leaves the editor open and unsaved, so that the last round can choose a day as well and save
    // both together.
    const choosesMeals = async (count: number) => {
      await opensInAccount(page, 'EditFlexSubscription');
      await press(page.getByTestId(`plan-recipe-card-${count}`));
    };
    await logsIn();
    await choosesMeals(4);
    await press('Save');
    await page.getByTestId('edit-flex-subscription-screen').waitFor({ state: 'detached' });
    await press('Home');
    await newsOf('2026-05-12').waitFor();
    await newsOf('2026-05-26').waitFor();

    // Only what was in sight has been read.
    const leavesAndReturns = async () => {
      await press('Account');
      await press('Home');
    };
    await leavesAndReturns();
    await newsOf('2026-05-12').waitFor({ state: 'detached' });
    // News goes away once it has been in sight and Home has been left. The first return clears May
    // 12 alone; May 26 must be scrolled into view before the second can clear it.
    await newsOf('2026-05-26').scrollIntoViewIfNeeded();
    await leavesAndReturns();
    await newsOf('2026-05-26').waitFor({ state: 'detached' });

    await choosesMeals(2);
    await choosesDay(page, 'Thursday');
    await press('Save');
    // With Thursday as the day, the box of Tuesday, May 12 stands in the row of May 14, and its
    // news is new again.
    await newsOf('2026-05-14').waitFor();
  },
);

journey(
  'after a change of plan Home opens at its top, and its news is not read beneath the question for stars',
  { scenario: 'delivery to rate', clock: '2026-05-04T12:00-04:00' },
  async ({ page, logsIn, press, sees, missesSight }) => {
    const QUESTION = 'How did you like these products?';
    const news = rowOf(page, '2026-05-12').getByText(/^This box starts over/);
    const leavesAndReturns = async () => {
      await press('Account');
      await press('Home');
    };
    await logsIn();
    await sees(QUESTION);
    await opensInAccount(page, 'EditFlexSubscription');
    await press(page.getByTestId('plan-recipe-card-4'));
    await press('Save');
    await page.getByTestId('edit-flex-subscription-screen').waitFor({ state: 'detached' });
    await press('Home');
    await news.waitFor();
    // Timers due within this second fire before the greeting is measured, so a late scroll would
    // be noticed.
    await page.clock.runFor(1_000);
    const greeting = await page.getByRole('heading', { name: /^Hi Camille/ }).boundingBox();
    // A negative y means that the page is scrolled past its top. A greeting without a box fails
    // too.
    assert.ok(greeting && greeting.y >= 0, `The greeting stands at ${greeting?.y}.`);

    // The question is still open on this first return, so the news must stay. It counts as read
    // only on the return after "Skip".
    await leavesAndReturns();
    await news.waitFor();
    await press('Skip');
    await missesSight(QUESTION);
    await leavesAndReturns();
    await news.waitFor({ state: 'detached' });
  },
);

journey(
  'a number of ready meals may be typed slowly, and counts also when Save follows at once',
  { scenario: 'ready-to-eat plan', clock },
  async ({ page, service, logsIn, press, sees }) => {
    const OUT_OF_BOUNDS = 'Please select between 6 and 36 recipes';
    const count = page.getByTestId('heatneat-counter-input');
    await logsIn();
    await opensInAccount(page, 'UserSubscriptions');
    await press('Edit');
    await sees('$103.92 ($12.99/serving)');
    await count.fill('1');
    await sees(OUT_OF_BOUNDS);
    // The lone "1" is out of bounds but must survive the pause. The "2" typed after it then makes
    // 12, and 12 servings at $12.99 are $155.88.
    await page.clock.runFor(5_000);
    await count.press('End');
    await count.press('2');
    await sees('$155.88 ($12.99/serving)');

    // The number that takes its place is seen before it can be saved.
    await count.fill('99');
    await press(page.getByTestId('edit-subscription__confirm'));
    await sees('$467.64 ($12.99/serving)');
    // The press turned 99 into the upper bound, 36 (36 × $12.99 = $467.64), and sent nothing. The
    // 10 below is within bounds, so one press saves it.
    assert.deepEqual(await changesAsked(service), []);
    await count.fill('10');
    await press(page.getByTestId('edit-subscription__confirm'));
    await sees('10 recipes');
  },
);

journey(
  'an editor that was left by the tab bar starts again from the subscription',
  { scenario: 'subscriber with three weeks', clock },
  async ({ page, service, logsIn, press, sees }) => {
    const save = page.getByTestId('edit-subscription__confirm');
    const leavesAndReturns = async () => {
      await press('Home');
      // Home must be the selected tab before "Account" is pressed, or the editor might not have
      // been left at all.
      await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
      await press('Account');
    };
    const choosesThursday = async () => {
      await choosesDay(page, 'Thursday');
      assert.ok(await save.isEnabled());
    };
    await logsIn();
    await opensInAccount(page, 'UserSubscriptions');
    await press('Edit');
    await press(page.getByTestId('meal-plan-classic'));
    await leavesAndReturns();
    await page.getByRole('radio', { name: /^Family/, checked: true }).waitFor();

    // What isn't saved yet doesn't look so: the button is there without a search.
    await choosesThursday();
    const { y, height } = (await save.boundingBox()) ?? assert.fail();
    // The lower edge has to lie within the window. An unknown window size counts as 0 and fails.
    assert.ok(y + height < (page.viewportSize()?.height ?? 0), `"Save" stands at ${y}.`);
    await leavesAndReturns();
    await dayField(page).getByText('Tuesday').waitFor();
    assert.ok(await save.isDisabled());

    // A save that fails after she has left is told where she is, and not again beside her old day.
    await choosesThursday();
    await service.fail({ path: '/api/subscription/*/delivery-day/*', status: 400, times: 1 });
    // Must be in place before "Save" is pressed, so that the refusal arrives only when she is on
    // Home.
    const letAnswerCome = await holdBack(page, /\/delivery-day\//);
    await press(save);
    await leavesAndReturns();
    await press('Home');
    letAnswerCome();
    await sees('We couldn’t save your changes. Please try again.');
    await press('Account');
    await dayField(page).getByText('Tuesday').waitFor();
    // Counted after "Tuesday" is back, since a count doesn't wait and would pass on an editor that
    // is still loading.
    assert.equal(await page.getByText(PROBLEM).count(), 0);

    await choosesThursday();
    await press(save);
    await page.getByTestId('edit-flex-subscription-screen').waitFor({ state: 'detached' });
    // No plan request is among them: the classic plan pressed at the start was dropped when she
    // left.
    assert.deepEqual(await changesAsked(service), [
      '400 delivery-day/THURSDAY',
      '200 delivery-day/THURSDAY',
    ]);
  },
);
