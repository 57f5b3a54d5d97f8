import { isOnOwnSite } from '@/navigation/links';
import { config } from '@/services/config';
import { parseUrl } from '@/utilities/parseUrl';

/** The first path segments of pages that exist in the app. */
export const URL_SCHEMES = {
  HOME: 'home',
  SEARCH: 'search',
  DELIVERY: 'delivery',
  MYMENU: 'mymenu',
  PROFILE: 'profile',
  REWARDS: 'rewards',
  PRODUCT: 'product',
  CATEGORIES: 'categories',
  MEALKIT: 'mealkit',
  SUBSCRIPTIONS: 'subscriptions',
  REACTIVATION: 'reactivation',
  GIFTCARD: 'giftcard',
  GIVEGET: 'giveget',
  FREEBOX: 'freebox',
  SUPPORT: 'support',
  ADA: 'ada',
  CANCEL: 'cancel',
  RECIPES: 'recipes',
} as const;

const isAppWord = (word = ''): boolean => Object.values<string>(URL_SCHEMES).includes(word);

/** Completes a link and removes its last "/". Links into the app and e-mail addresses stay as they are. */
export function convertFooterLink(link: string, base: string): string {
  if (isAppWord(link.slice(1)) || link.includes('mailto:')) return link;
  return parseUrl(link, base)?.href.replace(/\/$/, '') ?? link;
}

export type FooterTarget =
  { opens: 'nowhere' } | { opens: 'in the app' | 'outside'; address: string };

/** Pages of our own site open inside the app, unless the app has a screen for them. */
export function targetOf(written: string, site = config.webSiteUrl): FooterTarget {
  const link = convertFooterLink(written, site);
  const url = written ? parseUrl(link, site) : undefined;
  if (!url) return { opens: 'nowhere' };
  if (!isOnOwnSite(url)) return { opens: 'outside', address: link };
  if (isAppWord(url.pathname.split('/')[1])) return { opens: 'nowhere' };
  url.searchParams.set('isMobileApp', 'true');
  return { opens: 'in the app', address: url.href };
}
