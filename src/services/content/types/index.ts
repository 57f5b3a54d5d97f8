import type { Category, FiltersAndCategoriesList, ProductTag, Protein } from './catalogue';
import type { Collection, Maybe } from './common';
import type { DynamicPage } from './pages';
import type { PlanCard, PlanL1Category, PlanPage } from './plans';
import type { ContentFragment } from './richText';
import type { DeliveryNotice, Footer } from './site';

export type * from './catalogue';
export type * from './common';
export type * from './pages';
export type * from './plans';
export type * from './richText';
export type * from './site';

/** What the content service answers to one query: the root fields that the query asked for. */
export interface CmsContentModel {
  contentFragmentCollection?: Maybe<Collection<ContentFragment>>;
  dynamicPageCollection?: Maybe<Collection<DynamicPage>>;
  filtersAndCategoriesListCollection?: Maybe<Collection<FiltersAndCategoriesList>>;
  footerCollection?: Maybe<Collection<Footer>>;
  notificationMessagingSystemCollection?: Maybe<Collection<DeliveryNotice>>;
  planCardCollection?: Maybe<Collection<PlanCard>>;
  planL1CategoryCollection?: Maybe<Collection<PlanL1Category>>;
  planPageCollection?: Maybe<Collection<PlanPage>>;
  productTagListCollection?: Maybe<Collection<{ listCollection?: Maybe<Collection<ProductTag>> }>>;
  proteinCollection?: Maybe<Collection<Protein>>;
  /** One for each top-level category, in their order. */
  [category: `category${number}`]: Maybe<Collection<Category>>;
}
