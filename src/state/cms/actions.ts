/*
 * Builds the actions for content kept by type and source, and for the home page data. Both kinds
 * end in a SET action of their own or in the shared error action. Only the content queries go
 * through the expiry check; the home page is requested each time its action is dispatched.
 */
import { getLanguageCode } from '@/i18n/language';
import { config } from '@/services/config';
import { contentRequest, requireContent, type ContentReply } from '@/services/content';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure, FetchParams } from '../contract';
import { EXPIRY_TIMES, withExpiry } from '../expiry/actions';
import { CMS_CONTENT_SOURCES, type ContentType } from './contentTypes';

/** The place of a piece of content in the slice. */
interface ContentKey {
  contentType: ContentType;
  /**
   * Type and source alone name the expiry entry, as in "type-source"; the query is no part of it.
   * Two different queries under the same pair therefore share one hour, so each query needs a pair
   * of its own.
   */
  source: string;
}

declare module '../contract' {
  interface Actions {
    'cms/contentful_content/FETCHING': Fetching;
    'cms/contentful_content/SET': ContentKey & { contentfulContent: ContentReply };
    'cms/homepage/FETCHING': Fetching;
    'cms/homepage/SET': { homepage: unknown };
    'cms/ERROR': { error: Failure };
  }
}

/** Asks for content, at most once an hour for each content type and source. */
export const fetchContentfulContent = (
  query: string,
  contentType: ContentType,
  source: string = CMS_CONTENT_SOURCES.INDEX,
) =>
  withExpiry<ActionOf<'cms/contentful_content/FETCHING'>>(
    {
      type: 'cms/contentful_content/FETCHING',
      fetch: {
        ...contentRequest(query),
        nextAction: setContentfulContent,
        nextActionParams: { contentType, source } satisfies ContentKey,
        errorAction: cmsError,
      },
    },
    {
      entityName: `${contentType}-${source}`,
      expiryInMs: EXPIRY_TIMES.CONTENTFUL_DYNAMIC_CONTENT,
    },
  );

/** Throws for a reply without content, which ends the request in its error action. */
export const setContentfulContent = (
  reply: ContentReply,
  { contentType, source }: ContentKey,
): ActionOf<'cms/contentful_content/SET'> => ({
  type: 'cms/contentful_content/SET',
  contentType,
  source,
  contentfulContent: requireContent(reply),
});

/**
 * Carries no content key, so the state can't tell from it which request failed.
 */
export const cmsError = (error: Failure): ActionOf<'cms/ERROR'> => ({
  type: 'cms/ERROR',
  error,
});

/**
 * The given parameters are spread last and so win over the defaults: { locale: 'fr' } replaces the
 * app's language. Any form of reply is accepted.
 */
export const fetchHomePageData = (params: FetchParams = {}): ActionOf<'cms/homepage/FETCHING'> => ({
  type: 'cms/homepage/FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/homepage`,
    params: { locale: getLanguageCode(), platform: 'App', ...params },
    expects: shape.anything,
    nextAction: setHomePageData,
    errorAction: cmsError,
  },
});

/**
 * Typed as unknown because the reply was not checked, so whoever reads it has to test its form
 * first.
 */
export const setHomePageData = (homepage: unknown): ActionOf<'cms/homepage/SET'> => ({
  type: 'cms/homepage/SET',
  homepage,
});
