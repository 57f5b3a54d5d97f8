/*
 * Builds the plain entry objects that the page files nest: a page holds sections, and a section
 * holds tiles, questions or grids of cards. Each function only arranges its arguments into a new
 * object, without looking anything up.
 */
import { text, type Entry, type Value } from '../../entry.ts';

/**
 * The code gives both the id and the slug: 'thankyou-page' yields 'page-thankyou-page' and
 * '/thankyou-page', so no two pages may share one.
 */
export const page = (code: string, title: Value, sections: Entry[]): Entry => ({
  __typename: 'DynamicPage',
  sys: { id: `page-${code}`, publishedAt: '2026-01-05T14:00:00.000Z' },
  code,
  pageTitle: title,
  metaDescription: null,
  pageSlug: `/${code}`,
  pageSectionsCollection: sections,
});

/**
 * The fields are spread last, so a key given there replaces the defaults, contentCollection
 * included.
 */
export const section = (fields: Entry, contents: Entry[]): Entry => ({
  __typename: 'PageSection',
  contentCollection: contents,
  ...fields,
});

export const questions = (
  code: string,
  all: { question: [string, string]; answer: [string, string] }[],
): Entry => ({
  __typename: 'CommonQuestionGrid',
  code,
  contentCollection: all.map(({ question, answer }) => ({
    __typename: 'CommonQuestions',
    question: text(...question),
    answer: text(...answer),
  })),
});

export const infoCard = (code: string, title: Value, description: Value, image: Entry): Entry => ({
  __typename: 'InfoCard',
  code,
  title,
  description,
  image,
  // The other type, "Tile", comes with a button.
  type: 'Info Card',
  primaryLink: null,
});

export const grid = (contents: Entry[]): Entry => ({
  __typename: 'ResponsiveGrid',
  title: null,
  contentCollection: contents,
});

/**
 * The id follows from the code, so each tile needs a code of its own. Defaults stand before the
 * spread, which lets a tile set its own channel or dates.
 */
export const tile = (fields: Entry): Entry => ({
  __typename: 'UpsellTile',
  sys: { id: `tile-${String(fields.code)}`, publishedAt: '2026-01-05T14:00:00.000Z' },
  userType: 'all',
  channel: 'app',
  startDate: null,
  endDate: null,
  testGroup: null,
  ...fields,
});
