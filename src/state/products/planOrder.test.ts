/*
 * Holds the app's category and slug for each plan code against the shelves of the local service,
 * leaving out plan families that have no shelf.
 */
import { families } from '../../../local-service/api/plans/sizes.ts';
import { RECIPE_SHELVES } from '../../../local-service/catalogue/shelves.ts';
import { leadSlugOf, planCategoryOf } from './planOrder';

const SHELVES: Readonly<Record<string, unknown>> = RECIPE_SHELVES;

test.each(families.filter(({ code }) => SHELVES[code]))(
  'the app looks for the meals of the $code plan on the shelf that holds them',
  ({ code }) => {
    expect(SHELVES[code]).toMatchObject({ code: planCategoryOf(code), slug: leadSlugOf(code) });
  },
);
