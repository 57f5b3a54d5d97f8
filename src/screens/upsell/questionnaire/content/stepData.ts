/*
 * Takes the parts that the questions show out of the nested CMS page. Small readers find sections,
 * selectors, options and links, and give an empty or undefined result when something is missing.
 * transformStepData builds on them: it finds the section by its code, reads the item below the
 * answers, and keeps only the fields that the step uses.
 */
import {
  itemsOf,
  type Asset,
  type CmsContentModel,
  type Link,
  type PageSection,
  type SectionContent,
  type SelectorOption,
  type SelectorsContainer,
} from '@/services/content';
import { GTKY_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';

/** What a meal-kit question shows. */
export interface StepData {
  /**
   * An empty object when the section is not found, so readers must expect each field to be
   * missing.
   */
  pageOneData: Partial<PageSection>;
  linkTitle?: string;
  linkIcon?: Asset;
  contentFragmentText?: string;
  mostPopularRecipeQuantity?: number;
}

/** An answer to choose. Options without a code are left out, because they could not be stored. */
export interface AnswerOption extends SelectorOption {
  code: string;
  title: string;
}

const { STEP_1, STEP_3, STEP_4, STEP_5 } = GTKY_PLAN_PAGE_CODE;

/**
 * Looks at the first page of the collection only, and drops entries of other types.
 */
export const sectionsOf = (content?: CmsContentModel): readonly PageSection[] =>
  itemsOf(itemsOf(content?.dynamicPageCollection)[0]?.pageSectionsCollection).filter(
    (section) => section.__typename === 'PageSection',
  );

export const findSectionByCode = (content: CmsContentModel | undefined, sectionCode: string) =>
  sectionsOf(content).find(({ code }) => code === sectionCode);

/** The first selector, or the first of that type: "checkbox" takes several answers, "radio" one. */
export const selectorOf = (
  contents: readonly SectionContent[],
  type?: 'checkbox' | 'radio',
): SelectorsContainer | undefined =>
  contents
    .filter((content) => content.__typename === 'SelectorsContainer')
    .find((selector) => !type || selector.type === type);

/**
 * A missing title becomes an empty text, while an option with a missing or empty code disappears
 * from the list.
 */
export const optionsOf = (selector?: SelectorsContainer): readonly AnswerOption[] =>
  itemsOf(selector?.optionsCollection).flatMap(({ code, title, ...option }) =>
    code ? [{ ...option, code, title: title ?? '' }] : [],
  );

/**
 * Undefined for anything but a ContentFragment, so callers can pass an item of any type.
 */
export const richTextOf = (content?: SectionContent) =>
  content?.__typename === 'ContentFragment' ? content.content : undefined;

export function linkOf(content?: SectionContent): Link | undefined {
  // Only the first inline entry counts; later ones are ignored.
  const first = richTextOf(content)?.links?.entries?.inline?.[0];
  // Inline entries can be of other kinds, and the presence of "text" is what tells a link apart.
  return first && 'text' in first ? first : undefined;
}

export function getStepData(content: CmsContentModel, sectionCode: string) {
  const pageData = findSectionByCode(content, sectionCode);
  if (!pageData) return undefined;
  // Position matters: the first item is skipped as the answers, and the second supplies both text
  // and link. The text is the first text node of the first paragraph, so "Small print" is all that
  // a fragment with a longer second paragraph would give.
  const [, below] = itemsOf(pageData.contentCollection);
  return {
    pageData,
    contentFragmentText: richTextOf(below)?.json?.content?.[0]?.content?.[0]?.value,
    linkData: linkOf(below),
  };
}

/**
 * Passes a page that has not loaded through as undefined, so it ends like a missing section.
 */
export const validateStepData = (content: CmsContentModel | undefined, sectionCode: string) =>
  content && getStepData(content, sectionCode);

export function transformStepData(
  stepCode: string,
  content: CmsContentModel | undefined,
  sectionCode: string,
  mostPopularRecipeQuantity?: number,
): StepData {
  const data = validateStepData(content, sectionCode);
  // The same result covers a page that is still loading and a section code that does not match.
  if (!data) return { pageOneData: {}, linkTitle: '' };
  const { pageData: pageOneData, linkData, contentFragmentText = '' } = data;
  // A link without an icon has null turned into undefined, which is what the optional field
  // allows.
  const link = { linkTitle: linkData?.text ?? '', linkIcon: linkData?.icon ?? undefined };
  switch (stepCode) {
    case STEP_1:
      return { pageOneData, ...link };
    // Step 3 falls through to step 4, as both show the link and the small print.
    case STEP_3:
    case STEP_4:
      return { pageOneData, ...link, contentFragmentText };
    case STEP_5:
      return { pageOneData, ...link, contentFragmentText, mostPopularRecipeQuantity };
    default:
      // Step 2 arrives here, so a link in its content is dropped.
      return { pageOneData };
  }
}
