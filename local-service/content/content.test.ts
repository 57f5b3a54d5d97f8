/*
 * Checks the content service at three depths. The first two tests send HTTP requests to a running
 * service, to see the token and the status codes. Those in the middle pass their queries straight
 * to answerQuery through ask, with a date of their choosing. The last asks no query: it walks the
 * written contents side by side with the schema and collects the path of whatever doesn't fit.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import {
  getNamedType,
  isLeafType,
  isObjectType,
  isUnionType,
  type GraphQLObjectType,
  type GraphQLOutputType,
} from 'graphql';

import { aService } from '../testing.ts';
import { answerQuery } from './answerQuery.ts';
import { contentAt } from './contents/index.ts';
import { isEntry, isLocalised, type Value } from './entry.ts';
import { contentSchema } from './schema.ts';

/**
 * A fixed moment, so that fragments and notices, which depend on the date, don't change with the
 * day on which the tests run.
 */
const summer = new Date('2026-07-06T16:00:00Z');

test('Only the delivery token opens the content', async (t) => {
  const { send } = await aService(t);
  const path = `/content/graphql?query=${encodeURIComponent('{ proteinCollection { total } }')}`;
  assert.equal((await send('GET', path)).status, 401);
  assert.equal((await send('GET', path, undefined, 'somebody-else')).status, 401);
  const { status, body } = await send('GET', path, undefined, 'local-content');
  assert.equal(status, 200);
  assert.ok(body.data.proteinCollection.total > 0);
});

test('A query that does not fit the content model gets its mistakes and no data', async (t) => {
  const { send } = await aService(t);
  // The first query parses but names an unknown field, so validate refuses it. The second lacks
  // closing braces and already makes parse throw, which answerQuery turns into the same shape of
  // answer.
  for (const query of [
    '{ proteinCollection { items { colour } } }',
    '{ proteinCollection { items { sku }',
    '',
  ]) {
    const path = `/content/graphql?query=${encodeURIComponent(query)}`;
    const { status, body } = await send('GET', path, undefined, 'local-content');
    // The query serves as the message, so a failure tells which round of the loop it was.
    assert.equal(status, 400, query);
    assert.ok(body.errors[0].message);
    assert.equal(body.data, undefined);
  }
});

const ask = async (query: string, now = summer) => {
  // The trip through JSON turns the result into plain objects, as a client would get them. graphql
  // builds its data without a prototype, which a strict deepEqual would not accept as equal to the
  // literals below.
  const answer = await answerQuery(query, now, { origin: 'http://10.0.2.2:4000' });
  return JSON.parse(JSON.stringify(answer));
};

test('A language holds for everything below it, until a field asks for another', async () => {
  const { data } = await ask(`{
    contentFragmentCollection(locale: "fr-CA", where: { code: "upsell" }) {
      items { primaryLink { text english: text(locale: "en-CA") } }
    }
    footerCollection { items { contactLinks { title } } }
  }`);
  // The link inherits French from its collection and only the alias goes back to English. The
  // footer beside it names no locale, so it keeps the en-CA that answerQuery starts from.
  assert.deepEqual(data, {
    contentFragmentCollection: {
      items: [{ primaryLink: { text: 'Voir les plans', english: 'See the plans' } }],
    },
    footerCollection: { items: [{ contactLinks: { title: 'Contact us' } }] },
  });

  const french = await ask(`{
    contentFragmentCollection(locale: "fr-CA", where: { code: "reactivation" }) { items { content { json } } }
  }`);
  // The escape makes the no-break space before the French colon visible here; an ordinary space
  // would not match.
  assert.match(JSON.stringify(french), /Reprenez où vous étiez\u00a0: votre plan/);

  // A locale that isn't known is an error and doesn't fall back to English.
  const unknown = await ask('{ proteinCollection(locale: "de-DE") { total } }');
  assert.match(unknown.errors[0].message, /Unknown locale/);
});

test('Collections are filtered, then cut', async () => {
  const { data } = await ask(`{
    planCardCollection(limit: 2, skip: 1, where: { planId_in: ["lumora", "classic", "family"] }) {
      total skip limit items { planId }
    }
  }`);
  // The total counts the three matches before skip and limit apply. With one skipped, family and
  // lumora remain, which shows that the order in planId_in, where lumora comes first, doesn't
  // decide the order of the items.
  assert.deepEqual(data.planCardCollection, {
    total: 3,
    skip: 1,
    limit: 2,
    items: [{ planId: 'family' }, { planId: 'lumora' }],
  });
});

test('Pictures and pages have the address under which the service was asked', async () => {
  const { data } = await ask(`{
    footerCollection(locale: "fr-CA") { items { contactLinks { linksCollection { items { url icon { url } } } } } }
  }`);
  // Taken by position: the footer has to list the mail link before the contact page.
  const [mail, page] = data.footerCollection.items[0].contactLinks.linksCollection.items;
  assert.match(mail.url, /^mailto:/);
  assert.equal(page.url, 'http://10.0.2.2:4000/web/fr-CA/nous-joindre');
  assert.match(page.icon.url, /^http:\/\/10\.0\.2\.2:4000\/images\/icons\//);
});

test('Notices follow the calendar', async () => {
  const notices = async (now: string) => {
    const query = `{ notificationMessagingSystemCollection(limit: 10) {
      items { messageType startDate endDate provinces disableUnskip }
    } }`;
    return (await ask(query, new Date(now))).data.notificationMessagingSystemCollection.items;
  };
  // Canada Day of 2026 is a Wednesday, so its week runs from Sunday the 28th to Saturday the 4th.
  // The week of the 24th of June ended on the 27th and is no longer listed.
  const [canadaDay] = await notices('2026-06-30T16:00:00Z');
  assert.equal(canadaDay.startDate.slice(0, 10), '2026-06-28');
  assert.equal(canadaDay.endDate.slice(0, 10), '2026-07-04');
  assert.equal(canadaDay.messageType, 'Holiday');

  // Christmas of 2028 is a Monday: its week ends on the 30th, and the next notice is next year's.
  const [christmas] = await notices('2028-12-30T16:00:00Z');
  assert.equal(christmas.startDate.slice(0, 10), '2028-12-24');
  // The 18th of May 2029 is a Friday, so the holiday falls on Monday the 21st and its week starts
  // on the 20th. It can be found in December because noticesAt also lists the holidays of the
  // following year.
  const [victoriaDay] = await notices('2028-12-31T16:00:00Z');
  assert.equal(victoriaDay.startDate.slice(0, 10), '2029-05-20');
});

/** Everything in the contents that the content model doesn't know, as paths. */
function strangers(value: Value, type: GraphQLOutputType, path: string): string[] {
  const named = getNamedType(type);
  // Each language is checked against the same type. One that is null or undefined adds the path
  // itself, so a forgotten translation shows up too.
  if (isLocalised(value)) {
    const texts = Object.values(value);
    const missing = texts.some((each) => each === undefined || each === null) ? [path] : [];
    return [...missing, ...texts.flatMap((each) => strangers(each, type, path))];
  }
  if (Array.isArray(value)) {
    // The contents hold a collection as a bare array, whereas the schema has an object type with
    // the array under items. The elements are therefore compared with the type of items; for an
    // ordinary list, getNamedType has already removed the list around it.
    const isCollection = named.name.endsWith('Collection') && isObjectType(named);
    const item = isCollection ? named.getFields().items?.type : named;
    return value.flatMap((each, index) => strangers(each, item ?? named, `${path}[${index}]`));
  }
  // The value of a scalar or enum isn't compared, only the name of its field. Null passes as well,
  // even where the schema demands a value.
  if (value === null || value === undefined || isLeafType(named)) return [];
  if (!isEntry(value)) return [path];
  const byName = contentSchema.getType(String(value.__typename));
  // Where the schema names a union or an interface, the entry has to say by __typename which
  // object type it is. An unknown name is reported, and so is a known type that the union doesn't
  // contain.
  const known = isObjectType(named) ? named : byName;
  if (!isObjectType(known)) return [`${path} of type ${String(value.__typename)}`];
  if (isUnionType(named) && !named.getTypes().includes(known)) return [`${path} in ${named.name}`];
  return fieldsOf(value, known, path);
}

/**
 * The other half of the recursion: strangers looks at one value, this at the fields of an entry.
 * An unknown field is reported without going into it, for example as
 * content.footerCollection[0].colour.
 */
const fieldsOf = (
  entry: { readonly [field: string]: Value },
  type: GraphQLObjectType,
  path: string,
) =>
  Object.entries(entry).flatMap(([name, value]) => {
    // GraphQL answers this field by itself and getFields doesn't list it, so it would otherwise
    // count as unknown.
    if (name === '__typename') return [];
    const field = type.getFields()[name];
    return field ? strangers(value, field.type, `${path}.${name}`) : [`${path}.${name}`];
  });

test('All that is written fits the content model', () => {
  const root = contentSchema.getQueryType();
  assert.ok(root);
  // Object.entries also runs the getters of contentAt, so the fragments and notices of the summer
  // date are checked too. Comparing with an empty list makes a failure print the offending paths.
  assert.deepEqual(fieldsOf(contentAt(summer), root, 'content'), []);
});
