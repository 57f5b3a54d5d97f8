/*
 * Keeps fetched content in one slice, where an answer replaces its own entry and leaves the
 * others. All requests share a single `state`, so whether some content is there must be read from
 * its entry.
 */
import type { CmsContentModel } from '@/services/content';
import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import type { ContentType, SourcedContentType, UpsellFragmentCode } from './contentTypes';

declare module '../contract' {
  interface RootState {
    cmsReducer: CmsState;
  }
}

type ContentBySource = Readonly<Partial<Record<string, CmsContentModel>>>;

/** The content of the run: one entry a content type, three of them with an entry a source. */
export type CmsState = {
  /** Of the latest request, whatever it asked for. */
  readonly state: RequestState;
  /**
   * Outlives a later success, so it tells something only while `state` is ERROR.
   */
  readonly error?: Failure;
  readonly homepage?: unknown;
  /**
   * Unset until an invitation is chosen, and again after `login/CLEAR`, which leaves the texts
   * themselves in place.
   */
  readonly upsellFragmentCode?: UpsellFragmentCode;
} & {
  readonly [Type in Exclude<ContentType, SourcedContentType>]?: CmsContentModel;
} & {
  readonly [Type in SourcedContentType]?: ContentBySource;
};

/**
 * The compiler does not compare this list with `SourcedContentType`. A type added only there would
 * be stored flat, and each source would overwrite the last.
 */
const hasSources = (contentType: ContentType): contentType is SourcedContentType =>
  contentType === 'signupPage' || contentType === 'getting-to-know-you' || contentType === 'upsell';

const fetching = (state: CmsState): CmsState => ({ ...state, state: STATES.FETCHING });

/**
 * For a type with sources the held entries are spread first: `{ shop: A }` and an answer B for
 * `rewards` give `{ shop: A, rewards: B }`.
 */
export const cmsReducer = createReducer<CmsState>(
  { state: STATES.DEFAULT },
  {
    'cms/contentful_content/FETCHING': fetching,
    'cms/homepage/FETCHING': fetching,
    'cms/contentful_content/SET': (state, { contentType, source, contentfulContent }) => ({
      ...state,
      state: STATES.SUCCESS,
      [contentType]: hasSources(contentType)
        ? { ...state[contentType], [source]: contentfulContent.data }
        : contentfulContent.data,
    }),
    'cms/homepage/SET': (state, { homepage }) => ({ ...state, state: STATES.SUCCESS, homepage }),
    'cms/CHOOSE_UPSELL_FRAGMENT': (state, { code }) => ({ ...state, upsellFragmentCode: code }),
    'login/CLEAR': (state) => ({ ...state, upsellFragmentCode: undefined }),
    'cms/ERROR': (state, { error }) => ({ ...state, state: STATES.ERROR, error }),
  },
);
