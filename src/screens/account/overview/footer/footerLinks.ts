import { isOnOwnSite } from '@/navigation/links';
import { config } from '@/services/config';
import { parseUrl } from '@/utilities/parseUrl';

/** The first path words of the places that exist in the app itself. */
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

/** A link as a whole address without a closing "/". Places of the app and e-mails stay as they are. */
export function convertFooterLink(link: string, base: string): string {
  if (isAppWord(link.slice(1)) || link.includes('mailto:')) return link;
  return parseUrl(link, base)?.href.replace(/\/$/, '') ?? link;
}

export type FooterTarget =
  { opens: 'nowhere' } | { opens: 'in the app' | 'outside'; address: string };

/** Pages of our own site open inside the app, but for those that the app has screens for. */
export function targetOf(written: string, site = config.webSiteUrl): FooterTarget {
  const link = convertFooterLink(written, site);
  const url = written ? parseUrl(link, site) : undefined;
  if (!url) return { opens: 'nowhere' };
  if (!isOnOwnSite(url)) return { opens: 'outside', address: link };
  if (isAppWord(url.pathname.split('/')[1])) return { opens: 'nowhere' };
  url.searchParams.set('isMobileApp', 'true');
  return { opens: 'in the app', address: url.href };
}
