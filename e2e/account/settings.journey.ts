/*
 * Walks through the deletion of an account: a refusal and a second try, the warning about a
 * running plan, and a session that ends halfway. The journeys reach the privacy page through the
 * settings and wait for the notice that the request was received. `DELETION` is spread into the
 * failures so that they are aimed at the DELETE call alone. The warning is tried once for each
 * entry of `CANCELLING`, whose key also decides a switch in the remote config.
 */
import assert from 'node:assert/strict';

import { journey, type Tools } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { asCustomer } from '../plans/amounts.ts';
import { opensCard, SUBSCRIBER } from './accountTab.ts';

const DELETION = { path: '/api/user/*', method: 'DELETE' };

journey(
  'a deletion is requested at the second try, and its notice comes until it is read',
  SUBSCRIBER,
  async (tools) => {
    const { page, service, press, pressTwice, sees, missesSight } = tools;
    const NOTICE = /^We have received your request to delete your account/;
    await opensCard(tools, /^Settings/);
    await press(/^Privacy/);
    await press('Delete account');
    await sees('camille@example.com');
    await service.fail({ ...DELETION, status: 400, delay: 500, times: 1 });
    // The delay keeps the first request open during the second press, which must not send one of
    // its own: the statuses below are 400 and 200, with no third.
    await pressTwice('Confirm');
    await sees('We couldn’t send your request to delete your account. Please try again.');
    await press('Confirm');
    await sees(NOTICE);
    const deletions = (await service.requests()).filter(({ method }) => method === 'DELETE');
    assert.deepEqual(
      deletions.map(({ status }) => status),
      [400, 200],
    );

    // The notice outlasts a reload through local storage, so the reload must wait until the state
    // is written. The quotes are escaped because it is JSON text held inside JSON.
    await page.waitForFunction(() => localStorage.REDUX_STORE.includes('\\"status\\":true'));
    await page.reload();
    await press('Account');
    await press(/^Settings/);
    await press(/^Privacy Delete/);
    await sees(NOTICE);
    // Going back counts as reading: the notice does not return, and a plain line has taken the
    // place of the button.
    await phoneOf(page).pressBack();
    await missesSight(NOTICE);
    await sees('Request to delete account received');
    await missesSight('Delete account');
    await phoneOf(page).pressBack();
    await sees('Push Notifications');
  },
);

/**
 * Each way must end where 'Supprimer le compte' can be pressed again. The loop compares the keys
 * with 'in the app', so a renamed key would flip the switch.
 */
const CANCELLING = {
  'in the app': async ({ press, sees }: Tools) => {
    await press('Non merci, je préfère annuler');
    await press('Autre');
    await press('Continuer');
    await sees('Votre abonnement a été annulé');
    await press('Fermer');
  },
  // Where the app has no cancellation of its own.
  'in the chat': async ({ page, service, press, sees }: Tools) => {
    await sees('Voulez-vous vraiment vous désabonner?');
    await press('Annuler mon abonnement');
    // The chat is only opened and closed, while the plan is ended at the service itself.
    await (await asCustomer(service, 'camille@example.com')).cancels();
    await press(page.getByTestId('modal__close-button'));
  },
};

for (const [place, cancels] of Object.entries(CANCELLING)) {
  journey(
    `a customer who deletes her account reads that boxes go on, until she has cancelled ${place}`,
    { ...SUBSCRIBER, language: 'fr', fontScale: 2, window: { width: 320, height: 568 } },
    async (tools) => {
      const { page, service, press, pressTwice, sees } = tools;
      const warning = page.getByText(/des boîtes peuvent encore vous être livrées et facturées/);
      const isOn = place === 'in the app' ? '1' : '0';
      await service.control('PATCH', 'remote-config', { mobile_cancellation_enabled: isOn });
      // The switch was set after the app had started, so the app has to load anew.
      await page.reload();
      await opensCard(tools, /^Paramètres/);
      await press(/^Confidentialité/);
      await press('Supprimer le compte');
      await warning.waitFor();
      // The rest of a double press must not change her mind.
      await pressTwice(page.getByText('Annuler mon abonnement'));
      await cancels(tools);

      await press('Supprimer le compte');
      await sees('camille@example.com');
      // `count` does not wait, so it comes after the address is seen. Any earlier, it could be 0
      // because the page was not drawn yet.
      assert.equal(await warning.count(), 0);
      await press('Confirmer');
      await sees(/^Nous avons reçu votre demande/);
    },
  );
}

journey(
  'a session that ends at the deletion leaves no question open for the next customer',
  { scenario: 'newcomer and subscriber', language: 'fr' },
  async (tools) => {
    const { service, press, sees } = tools;
    await opensCard(tools, /^Paramètres/);
    await press(/^Confidentialité/);
    await press('Supprimer le compte');
    // After a single 401 the app would renew its token and try again, so it takes a second one to
    // end the session.
    await service.fail({ ...DELETION, status: 401, times: 2 });
    await press('Confirmer');
    await sees('Oups, une erreur s’est produite.');

    await opensCard(tools, /^Paramètres/, 'alex@example.com');
    await press(/^Confidentialité/);
    await press('Supprimer le compte');
    // The question must name the customer who is signed in now, not the one whose session ended.
    await sees('alex@example.com');
    await press('Confirmer');
    await sees(/^Nous avons reçu votre demande/);
  },
);
