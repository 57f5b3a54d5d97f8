/*
 * Builds the GraphQL schema against which the authors' entries are asked for. It is put together
 * from text when the module loads, so a syntax mistake or a field of an undeclared type throws at
 * once and not at the first query. The schema holds shapes alone; the values come from readField
 * and readType in readEntry.ts. These go by names: a field here is looked up in the entry under
 * exactly the same name, and one that the entry lacks is answered with null. Renaming a field
 * therefore means renaming it in the contents too.
 */
import { buildSchema } from 'graphql';

/** Types that come in lists: each gets its collection, as the content service names it. */
const listed = [
  'Category',
  'CommonQuestions',
  'ContentFragment',
  'DynamicPage',
  'FiltersAndCategoriesList',
  'Footer',
  'Link',
  'LinkGroup',
  'MarketingSlider',
  'NotificationMessagingSystem',
  'PageSectionContent',
  'PageSections',
  'PlanBenefit',
  'PlanCard',
  'PlanL1Category',
  'PlanPage',
  'PlanSize',
  'ProductTag',
  'ProductTagList',
  'Protein',
  'ResponsiveGridContent',
  'SelectorOption',
  'Subcategory',
];

/**
 * For "Link" this writes `type LinkCollection { total: Int! skip: Int! limit: Int! items: [Link]!
 * }`. The four fields are those of the object that readField makes for a type whose name ends in
 * "Collection", so both must change together. A field that returns a new collection needs its type
 * in the list above, or buildSchema fails on the unknown name. Unions such as PageSections may
 * stand there as well as object types. The total counts what passed the filter before the cut: of
 * 12 entries, skip 10 and limit 5 give 2 items and a total of 12.
 */
const collections = listed
  .map((type) => `type ${type}Collection { total: Int! skip: Int! limit: Int! items: [${type}]! }`)
  .join('\n');

/**
 * Spliced into the brackets of each collection field, so that lists at every depth are cut in the
 * same way; `where` follows it at the top level alone. The defaults 0 and 100 equal those in
 * readField. The locale has no default on purpose of inheritance: left out, it reaches localeOf as
 * undefined, and the list keeps the language of the entry that holds it. With a default here, a
 * nested list would fall back to that language even when its page was asked for in the other one.
 * A locale outside LOCALES is answered with an error.
 */
const page = 'skip: Int = 0, limit: Int = 100, locale: String, preview: Boolean';

/**
 * The keys of a filter are names of entry fields, with "_in" behind them for a list: `code_in:
 * ["a", "b"]` keeps entries whose `code` is "a" or "b". The comparison is strict and made before a
 * language is chosen, so a filtered field must hold a plain value, not a localised one. Entries
 * behind a union or the Entry interface need a `__typename`, which readType hands to GraphQL. A
 * `locale` on a field also holds for what lies below it, which is how the JSON of a rich text gets
 * its language from `content(locale: ...)`.
 */
export const contentSchema = buildSchema(`
  scalar DateTime
  scalar JSON

  type Query {
    categoryCollection(${page}, where: CodeFilter): CategoryCollection
    contentFragmentCollection(${page}, where: CodeFilter): ContentFragmentCollection
    dynamicPageCollection(${page}, where: CodeFilter): DynamicPageCollection
    filtersAndCategoriesListCollection(${page}, where: CodeFilter): FiltersAndCategoriesListCollection
    footerCollection(${page}, where: CodeFilter): FooterCollection
    notificationMessagingSystemCollection(${page}): NotificationMessagingSystemCollection
    planCardCollection(${page}, where: PlanCardFilter): PlanCardCollection
    planL1CategoryCollection(${page}, where: CodeFilter): PlanL1CategoryCollection
    planPageCollection(${page}, where: PlanPageFilter): PlanPageCollection
    productTagListCollection(${page}, where: ProductTagListFilter): ProductTagListCollection
    proteinCollection(${page}): ProteinCollection
  }

  input CodeFilter { code: String, code_in: [String] }
  input PlanCardFilter { planId: String, planId_in: [String] }
  input PlanPageFilter { pageSlug: String }
  input ProductTagListFilter { pageCode: String }

  ${collections}

  type Sys { id: String! publishedAt: DateTime }
  interface Entry { sys: Sys! }

  type Asset {
    sys: Sys!
    title(locale: String): String
    description(locale: String): String
    fileName: String
    url: String
  }

  type Link implements Entry {
    sys: Sys!
    text(locale: String): String
    url(locale: String): String
    icon: Asset
    openInNewWindow: Boolean
  }

  type Image implements Entry { sys: Sys! ctaLink: String media: Asset }

  type RichText { json: JSON! links: RichTextLinks! }
  type RichTextLinks { entries: RichTextEntries! assets: RichTextAssets! }
  type RichTextEntries { inline: [Entry]! block: [Entry]! hyperlink: [Entry]! }
  type RichTextAssets { block: [Asset]! hyperlink: [Asset]! }

  type ContentFragment {
    sys: Sys!
    code: String
    alignment: String
    backgroundColour: String
    content(locale: String): RichText
    primaryLink: Link
  }

  type Footer {
    code: String
    generalLinkSectionsCollection(${page}): LinkGroupCollection
    contactLinks: LinkGroup
    socialLinks: LinkGroup
  }
  type LinkGroup {
    title: String
    """Groups for "Web" are not for the app."""
    platform: String
    linksCollection(${page}): LinkCollection
  }

  type NotificationMessagingSystem {
    sys: Sys!
    title(locale: String): String
    """"Holiday" or "Generic", an interruption of the service."""
    messageType: String
    startDate: DateTime
    """The last day concerned; null for the start day alone."""
    endDate: DateTime
    message(locale: String): String
    """For a week whose delivery was moved. Holds "{deliveryDate}"."""
    changeMessage(locale: String): String
    messageIcon: Asset
    provinces: [String!]
    dateIcon: Asset
    dateTitle(locale: String): String
    disableUnskip: Boolean
  }

  type Protein {
    sys: Sys!
    title: String
    type: String
    sku: String
    proteinType: String
    proteinTypeTitle: String
    image: Asset
  }

  type ProductTagList { pageCode: String listCollection(${page}): ProductTagCollection }
  """Where a product wears the tag depends on its type: "Super", "Highlighted" or "Regular"."""
  type ProductTag {
    productTagName: String
    title: String
    type: String
    description: String
    theme: ProductTagTheme
  }
  type ProductTagTheme { name: String backgroundColor: String textColor: String }

  type FiltersAndCategoriesList { code: String categoriesCollection(${page}): CategoryCollection }
  type Category {
    code: String
    title: String
    icon: Asset
    subcategoriesCollection(${page}): SubcategoryCollection
  }
  type Subcategory {
    code: String
    title: String
    description: String
    displayCardSize: String
    slug: String
    type: String
    level: String
    priority: Int
    isComplete: Boolean
    isVisible: Boolean
  }

  type PlanPage {
    pageSlug: String
    pageTitle: String
    pageSubtitle: String
    promoTitle: String
    promoSubtitle: String
    plansContainerCollection(${page}): PlanCardCollection
    plansContainerBCollection(${page}): PlanCardCollection
    parentPlanCategoryCollection(${page}): PlanL1CategoryCollection
    abTestConfiguration: AbTestConfiguration
    firstOrderTotalLabel: String
    firstOrderTotalLabelB: String
    firstOrderTooltipText: String
    firstOrderTooltipTextB: String
    backgroundImage: Asset
  }
  """A kind of plans, such as "Ready-to-eat"."""
  type PlanL1Category {
    code: String
    title: String
    description: String
    image: Asset
    """The codes of those where it is offered."""
    provinces: [String!]
  }
  type PlanCard {
    """A plan type code, as is the plan type: "classic"."""
    planId: String
    planType: String
    planTitle: String
    description: String
    secondaryDescription: String
    ctaText: String
    image: Asset
    secondaryImage: Asset
    benefits: PlanBenefits
    planSizeCollection(${page}): PlanSizeCollection
    defaultPlanSize: PlanSize
    favoritePlanSize: PlanSize
    """The card that the person may switch this one to."""
    planToggle: PlanCard
  }
  type PlanBenefits { name: String type: String optionsCollection(${page}): PlanBenefitCollection }
  type PlanBenefit { code: String title: String }
  type PlanSize {
    """A plan tag: "classic_2_4"."""
    code: String
    title: String
    planConfig: PlanConfig
  }
  type PlanConfig {
    showInProfile: Boolean
    showInSubscriptionApp: Boolean
    isEnabled: Boolean
    abTestConfiguration: AbTestConfiguration
  }
  type AbTestConfiguration {
    code: String
    vwoCampaignId: String
    vwoCampaignValue: String
    firebaseId: String
  }

  type DynamicPage {
    sys: Sys!
    code: String
    pageTitle: String
    metaDescription: String
    pageSlug: String
    pageSectionsCollection(${page}): PageSectionsCollection
  }
  union PageSections = HeroSlider | MarketingSlider | PageSection

  type HeroSlider { code: String contentCollection(${page}): MarketingSliderCollection }
  type MarketingSlider {
    title: String
    description: String
    finePrint: String
    image: Asset
    theme: String
  }

  type PageSection {
    code: String
    title: String
    subtitle: String
    description: String
    anchorLink: String
    horizontalAlignment: String
    theme: String
    direction: String
    contentCollection(${page}): PageSectionContentCollection
  }
  union PageSectionContent =
    | CommonQuestionGrid
    | ContentFragment
    | RecipesDisplay
    | ResponsiveGrid
    | SelectorsContainer
    | UpsellTile

  type RecipesDisplay { code: String title: String features: [String!] }
  type CommonQuestionGrid { code: String contentCollection(${page}): CommonQuestionsCollection }
  type CommonQuestions { question: String answer: String }

  """Answers to choose from: "checkbox" for several, "radio" for one."""
  type SelectorsContainer {
    type: String
    numberOfColumns: Int
    optionsCollection(${page}): SelectorOptionCollection
  }
  type SelectorOption {
    code: String
    title: String
    icon: Asset
    reinforcementMessage: String
    isDefault: Boolean
  }

  type UpsellTile {
    sys: Sys!
    code: String
    """May hold placeholders such as "{{giveAmount}}", as may the description."""
    title: String
    description: String
    ctaText: String
    ctaUrl: String
    image: Asset
    backgroundColor: String
    startDate: DateTime
    endDate: DateTime
    userType: String
    channel: String
    testGroup: TestGroup
  }
  type TestGroup { code: String value: String }

  type ResponsiveGrid { title: String contentCollection(${page}): ResponsiveGridContentCollection }
  union ResponsiveGridContent = ContentFragment | HelpCard | InfoCard | UpsellTile
  type InfoCard {
    code: String
    title: String
    description: String
    image: Asset
    primaryLink: Link
    type: String
  }
  type HelpCard {
    code: String
    content(locale: String): RichText
    image: Asset
    primaryLink: Link
    type: String
  }
`);
