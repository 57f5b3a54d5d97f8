/*
 * Joins the contents of the neighbouring modules into the root entry from which answerQuery
 * resolves a query. Most collections are fixed lists; fragments and notices depend on the moment
 * and are computed when their field is read.
 */
import type { Entry } from '../entry.ts';
import { categories, filtersAndCategoriesLists } from './categories.ts';
import { footers } from './footer.ts';
import { fragmentsAt } from './fragments.ts';
import { noticesAt, type Announcement } from './notices.ts';
import { questionnairePages } from './pages/questionnaire.ts';
import { sharingPages } from './pages/sharing.ts';
import { subscriptionPages } from './pages/subscription.ts';
import { planCards, planL1Categories, planPages } from './plans.ts';
import { productTagLists } from './productTags.ts';
import { proteins } from './proteins.ts';

/** Everything that is published at a moment, by the root field that lists it. */
export const contentAt = (now: Date, announced: () => Announcement[] = () => []): Entry => ({
  categoryCollection: categories,
  // Made when they are asked for, which most questions don't.
  get contentFragmentCollection() {
    return fragmentsAt(now);
  },
  dynamicPageCollection: [...sharingPages, ...subscriptionPages, ...questionnairePages],
  filtersAndCategoriesListCollection: filtersAndCategoriesLists,
  footerCollection: footers,
  // The announcements, too, are fetched only when this field is read. Copying the object with a
  // spread would run both getters at once and freeze their results.
  get notificationMessagingSystemCollection() {
    return noticesAt(now, announced());
  },
  planCardCollection: planCards,
  planL1CategoryCollection: planL1Categories,
  planPageCollection: planPages,
  productTagListCollection: productTagLists,
  proteinCollection: proteins,
});
