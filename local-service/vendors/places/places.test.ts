/*
 * Runs the older completion and detail routes through the service and holds the street list
 * against the served provinces and the homes in the scenarios. A lookup takes two steps:
 * completion gives a place_id, which details then describes. A newly served province or a new home
 * therefore needs a fitting street in the list.
 */
import assert from 'node:assert/strict';
import test from 'node:test';

import { allAreas, isServed } from '../../api/delivery/areas.ts';
import { scenarios } from '../../scenarios/index.ts';
import { aService } from '../../testing.ts';

type Component = { types: string[]; long_name: string };

const at = (operation: string, query: Record<string, string>) =>
  `/maps/api/place/${operation}/json?${new URLSearchParams(query)}`;

test('every province that is served has a street whose postal code leads there', async (t) => {
  const { send, signIn } = await aService(t);
  const { ask } = await signIn();
  const provinces = allAreas.filter(isServed).map(({ provinceCode }) => provinceCode);
  // Without this count an empty filter result would skip the loop and the test would pass
  // unnoticed.
  assert.equal(provinces.length, 10);
  for (const province of provinces) {
    // The 12 is taken as the house number, so only the province code has to fit a word of the
    // address.
    const input = `12 ${province === 'NF' ? 'NL' : province}`;
    const { body: found } = await send('GET', at('autocomplete', { key: 'k', input }));
    const reached = [];
    for (const { place_id } of found.predictions) {
      const { body } = await send('GET', at('details', { key: 'k', place_id }));
      const components: Component[] = body.result.address_components;
      const code = components.find(({ types }) => types.includes('postal_code'))?.long_name;
      const earliest = await ask('GET', `/api/delivery/earliest-date?postal_code=${code}`);
      reached.push(earliest.body.province_code);
    }
    // One suggestion that leads back is enough: those for AB include Range Road, which has no
    // postal code.
    assert.ok(reached.includes(province), province);
  }
});

test('it finds every home that a scenario names', async (t) => {
  const { send } = await aService(t);
  const homes = scenarios.flatMap(({ people }) => people.flatMap(({ story }) => story.home ?? []));
  for (const { street, city, postalCode } of homes) {
    const input = `${street} ${city}`;
    const { body: found } = await send('GET', at('autocomplete', { key: 'k', input }));
    // With an empty id details answers without a result, so a home that is not found fails at the
    // assertion below, which names it.
    const place_id = found.predictions[0]?.place_id ?? '';
    const { body } = await send('GET', at('details', { key: 'k', place_id }));
    const address = body.result?.formatted_address ?? '';
    assert(address.startsWith(`${street}, ${city}, `) && address.includes(postalCode), input);
  }
});

test('it finds a street without its accents, and says why it finds none', async (t) => {
  const { send } = await aService(t);
  const statusOf = async (operation: string, query: Record<string, string>) =>
    (await send('GET', at(operation, query))).body.status;
  // "den" is enough for Denis, as a typed word need only begin a word of the address.
  assert.equal(await statusOf('autocomplete', { key: 'k', input: '7 saint den montreal' }), 'OK');
  assert.equal(await statusOf('autocomplete', { key: 'k', input: '7 Nowhere' }), 'ZERO_RESULTS');
  assert.equal(await statusOf('autocomplete', { input: '7 Bank' }), 'REQUEST_DENIED');
  assert.equal(await statusOf('details', { key: 'k', place_id: 'x' }), 'INVALID_REQUEST');
});
