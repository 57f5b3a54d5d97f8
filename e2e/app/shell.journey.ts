/*
 * Checks what holds the app together: its start, the tabs and the way back through them, pages of
 * the service within the app, notifications, and the end of a session. The journeys act through
 * visible words, routes and the phone's own button, and compare what is shown with the requests
 * that the service recorded. `service.fail` sets up a fault. `service.answered` waits for a
 * request to be done, which several journeys need before their next step, because the app first
 * has to know who is signed in.
 */
import assert from 'node:assert/strict';

import { cardOf } from '../cart/box.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { menuOf } from '../menu/menu.ts';
import { dayField, opensInAccount } from '../subscription/account.ts';

journey('a first start asks for everything once, and in its order', {}, async (tools) => {
  const { page, service, sees } = tools;
  await sees('My Menu');
  // Serves as the mark that the start is over; counting before it could miss requests.
  await service.answered('/api/subscription/frequency');

  // As the app sent them: on their way they may overtake each other.
  const sent = await page.evaluate(() =>
    performance.getEntriesByType('resource').map(({ name }) => new URL(name).pathname),
  );
  // Keeps what was sent before the first request for the version: of a, b, version and c, that is
  // a and b.
  const beforeVersion = sent.slice(0, sent.indexOf('/api/version'));
  // A content request that is added, dropped or moved behind the version changes this count.
  assert.equal(beforeVersion.filter((path) => path === '/content/graphql').length, 9);

  const requests = await service.requests();
  // Compares the end of the path, so `/api/user` does not count `/api/user/12/credit` as well.
  const times = (end: string) => requests.filter(({ path }) => path.endsWith(end)).length;
  assert.deepEqual([times('accounts:signUp'), times('/api/user')], [1, 1]);
  // A request that has no status counts as 0 and so not as failed. Comparing paths instead of a
  // number lets a failure name them.
  assert.deepEqual(
    requests.filter(({ status = 0 }) => status >= 400).map(({ path }) => path),
    [],
  );
});

journey('the tabs speak French', { language: 'fr' }, async ({ page, press, sees }) => {
  // The menu comes last, because the title checked below is that of the tab in front.
  for (const tab of ['Kindrelle', 'Compte', 'Accueil', 'Mon Menu']) await press(tab);
  await sees('Accueil');
  await page.waitForFunction(() => document.title === 'Mon Menu · Vessimo');
  assert.equal(await page.locator('html').getAttribute('lang'), 'fr');
});

journey(
  'too old a version can only be updated',
  { phone: { appVersion: '0.1' } },
  async ({ page, press, sees }) => {
    const phone = phoneOf(page);
    await sees('Time To Update!');
    assert.equal(await phone.pressBack(), true);
    await press('Update app');
    // Neither the phone's button nor the way to the store may lead past this page.
    await sees('Time To Update!');
    assert.match((await phone.openedUrls())[0] ?? '', /play-store/);
  },
);

journey('a dead version service keeps nobody out', {}, async ({ page, service, sees }) => {
  // The version is asked for at the start, so the fault needs the reload to take effect. As no
  // answer ever comes, the menu cannot depend on one.
  await service.fail({ path: '/api/version', answer: 'none' });
  await page.reload();
  await sees('My Menu');
});

journey(
  'somebody who first opens the app off line gets there at another try, and misses nothing',
  { scenario: 'subscriber with three weeks' },
  async ({ page, service, press, sees, insists, logsIn }) => {
    await sees('My Menu');
    // Cuts off the data alone. The app's scripts still load, so it can draw its tabs and say what
    // is wrong.
    for (const path of ['/api/*', '/content/*', '*accounts*']) {
      await service.fail({ path, answer: 'closed' });
    }
    // Without what was stored by the first start, the app has nothing to fall back on after the
    // reload, as if it had never been opened.
    await page.evaluate(() => localStorage.clear());
    await page.reload();
    await press('Kindrell');
    await sees('We couldn’t load this page');
    await press('My Menu');
    await sees('We couldn’t load this page');
    // From here on the service answers again, and the rest has to work without another reload.
    await service.control('DELETE', 'faults');
    await insists('Skip for now');
    await press('Skip for now');
    await menuOf(page).cards.first().waitFor();

    await press('Home');
    await logsIn();
    // These words are asked for at the start alone.
    await sees('Who would you cook for?');
  },
);

journey(
  'tabs stay as they were left, and back goes where one came from',
  { scenario: 'card expired' },
  async ({ page, logsIn, press, sees }) => {
    // `exact` keeps a longer name that merely contains the word from being taken for the button.
    const button = (name: string) => page.getByRole('button', { name, exact: true });
    const historyLength = () => page.evaluate(() => history.length);
    await sees('My Menu');
    const before = await historyLength();
    await logsIn();
    // Browsers' back buttons pass over what a page added before the first press.
    assert.equal(await historyLength(), before + 1);
    await press('My Menu');
    await press('Change meals');
    await button('Done').waitFor();
    // Neither the open tab nor a look into another one throws the stack away.
    await press('My Menu');
    await press('Account');
    // Only asks that the page is out of sight. That it is still open in its tab shows when going
    // back brings it up again.
    await button('Done').waitFor({ state: 'hidden' });
    // Through the browser's own button, which is the phone's here.
    await page.goBack();
    await button('Done').waitFor();
    // Takes away the page with Done, and the first page of the menu has to be there beneath it.
    await phoneOf(page).pressBack();
    await button('Change meals').waitFor();
  },
);

journey(
  'a page inside a tab that was never open has the first page of that tab beneath it',
  { scenario: 'card expired' },
  async ({ page, logsIn, press, sees }) => {
    await logsIn();
    await press('My Menu');
    await press('Update now.');
    await page.getByRole('tab', { name: 'Account', selected: true }).waitFor();
    // Opened a second time, the page is not pushed on top of itself.
    await press('My Menu');
    await press('Update now.');
    await page.getByRole('tab', { name: 'Account', selected: true }).waitFor();
    // One step has to be enough after two openings; a second copy of the page would have used up
    // this press.
    await phoneOf(page).pressBack();
    await page.getByRole('tab', { name: 'My Menu', selected: true }).waitFor();
    await press('Account');
    // The first page of Account shows, though the tab was entered only through a page further
    // inside.
    await sees('Logout');
  },
);

journey(
  'a page of the service opens for whoever is signed in, and only there',
  {},
  async (tools) => {
    const { page, service, sees, press } = tools;
    const phone = phoneOf(page);
    await sees('My Menu');
    // The start has to have read the user before the reads are counted below.
    await service.answered('/api/user');
    const frame = page.frameLocator('iframe');
    const web = `${service.address}/web`;

    await phone.opens('WebView', {
      title: 'Support',
      uri: `${web}/webview/app`,
      requestType: 'POST',
      body: 'redirect_uri=/en/webchat',
    });
    await frame.getByText('Chat with us').first().waitFor();

    const reads = (await service.requests('/api/user')).length;
    await phone.pressBack();
    // Leaving the page has to make the app read the user again: after one read so far, this waits
    // for the second.
    await service.answered('/api/user', reads + 1);

    // A page that fails says so, and is there at the next try.
    await service.fail({ path: '/web/conditions-of-use', status: 500, times: 1 });
    await phone.opens('WebView', { title: 'Terms', uri: `${web}/conditions-of-use` });
    await sees('We couldn’t load this page');
    await press('Try again');
    await frame.getByText('Terms').first().waitFor();
    const [terms] = await service.requests('/web/conditions-of-use');
    assert.doesNotMatch(terms?.headers.cookie ?? '', /fbtoken/);
  },
);

journey('a screen that breaks can be left behind', {}, async ({ page, service, press, sees }) => {
  const phone = phoneOf(page);
  await sees('My Menu');
  // A record where a text belongs.
  await phone.opens('WebView', { title: { no: 'text' } });
  // React throws when it is given a plain object to draw as text, and the app has to catch that
  // and show this page.
  await sees('Sorry something went wrong...');
  await press('Reload');
  await sees('My Menu');
  // The report travels on its own while the app recovers, so the list is read only after it has
  // arrived.
  await service.answered('/reports/crashes');
  const reports = await (await fetch(`${service.address}/reports/crashes`)).json();
  assert.match(JSON.stringify(reports), /ErrorBoundary/);
});

journey('a push message for a former owner is not shown', {}, async (hands) => {
  const { page, service, sees, press } = hands;
  const phone = phoneOf(page);
  await sees('My Menu');
  // Before this the app does not know its user, and could not compare one with the `user_id` of a
  // message.
  await service.answered('/api/user');
  // Leaves Home, so that its tab can be selected at the end only through the pressed notification.
  await press('My Menu');
  // This message goes first, so when the second one is shown, its absence is not a mere delay. A
  // message without a `user_id` is meant for whoever is there.
  await phone.receivePush({ data: { message: 'For a former owner', user_id: '99' } });
  await phone.receivePush({ data: { message: 'Dinner is on its way' } });
  const shown = await phone.notifications();
  assert.deepEqual(
    shown.map(({ body }) => body),
    ['Dinner is on its way'],
  );
  await press('Dinner is on its way');
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

journey(
  'a pressed notification leads Home, and nothing of the page before lies over it',
  { scenario: 'subscriber with three weeks', clock: '2026-05-04T12:00-04:00' },
  async ({ page, logsIn, press, sees, missesSight }) => {
    const phone = phoneOf(page);
    const pressesNotification = async () => {
      await phone.receivePush({ data: { message: 'Dinner is on its way' } });
      await press('Dinner is on its way');
      await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
    };
    await logsIn();
    await opensInAccount(page, 'EditFlexSubscription');
    await press(dayField(page));
    // The picker has to be open before the message comes, or its absence afterwards would prove
    // nothing.
    await page.getByTestId('picker').waitFor();
    await pressesNotification();
    await page.getByTestId('picker').waitFor({ state: 'detached' });

    await press('My Menu');
    await press('Change meals');
    await press('Classic');
    await cardOf(page, 'RTC-101').add();
    await sees('Customize Your Meal!');
    // A page over the tabs leaves the sheet as it is.
    await phone.opens('WebView', { title: 'Terms' });
    await sees('Terms');
    await phone.pressBack();
    await sees('Customize Your Meal!');
    await phone.opens('WebView', { title: 'Terms' });
    // This time the notification is pressed while a page lies over the sheet, and both have to go.
    await pressesNotification();
    await missesSight('Customize Your Meal!');
    await press('My Menu');
    // The menu keeps the page that was open in it, and loses only the sheet that lay on top.
    await sees('Done');
    await missesSight('Customize Your Meal!');
  },
);

journey(
  'a session that the service refuses ends once, as a guest',
  { scenario: 'subscriber with three weeks' },
  async ({ page, service, press, types, sees, missesSight }) => {
    // Without this wait she would log in before she has become a guest.
    await service.answered('*accounts:signUp');
    await press('Log in');
    await types('Enter your email', 'camille@example.com');
    await types('Enter your password', 'dinner-at-six');
    await press('Log in');
    await missesSight('Enter your password');
    await service.answered('/api/user/*/credit');
    // From here on the app knows her from its start.
    await page.reload();
    // The first answer belonged to the login. The second one shows that the app has started again
    // as her.
    await service.answered('/api/user/*/credit', 2);

    // Leaves a page of hers open in a tab other than Home, for the guest to come upon later if it
    // were kept.
    await phoneOf(page).opens('MainTabs', {
      screen: 'MyMenuTab',
      params: { screen: 'ManageFutureDeliveries', initial: false },
    });
    await sees('Upcoming deliveries');

    // A single refusal has to end the whole session. Coming back to the app is what makes it ask
    // for the ratings again.
    await service.fail({ path: '/api/v2/ratings', status: 401 });
    await phoneOf(page).comeBack();
    await sees('Dinner is sorted');
    // Looks through all keys and values of the storage at once, for her name as well as her
    // street.
    await page.waitForFunction(() => !/camille|Saint-Denis/.test(JSON.stringify(localStorage)));
    await service.answered('*accounts:signUp', 2);
    // The guest doesn't find her page still open in another tab.
    await press('My Menu');
    await page.getByTestId('my-menu-anonymous-screen').waitFor();
    await page.getByRole('dialog').waitFor();
    // One sign-up is for the guest of the start and one for the guest who follows her. Counting at
    // the end gives a repeated one time to show.
    assert.equal((await service.requests('*accounts:signUp')).length, 2);
    // A third request would mean that the ratings were asked for again after the refusal.
    assert.equal((await service.requests('/api/v2/ratings')).length, 2);
  },
);
