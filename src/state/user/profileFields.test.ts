/*
 * Holds the field lists of the profile against a customer record built by the local service, so
 * that a name added to a list but not to that record fails here.
 */
import { customerRecord } from '../../../local-service/api/account/userRecord.ts';
import { scenarios } from '../../../local-service/scenarios/index.ts';
import { createWorld } from '../../../local-service/world.ts';
import { ADDRESS_FIELDS, CONTACT_FIELDS } from './profileFields';

test('the local service keeps every field of the profile', () => {
  const [world] = scenarios.slice(0, 1).map((scenario) => createWorld(scenario));
  const [record] = world?.customers.map((camille) => customerRecord(world, camille, '')) ?? [];
  // Without a customer the record is undefined, and this fails too.
  for (const [, name] of CONTACT_FIELDS) expect(record).toHaveProperty(name);
  for (const [, name] of ADDRESS_FIELDS) expect(record?.addresses[0]).toHaveProperty(name);
});
