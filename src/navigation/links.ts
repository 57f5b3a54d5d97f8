import { config } from '@/services/config';

/** The service's own web domains, with and without their ending. */
export const ASSOCIATED_DOMAINS: readonly string[] = config.associatedDomains;

/** The path inside the app that a link names; empty for a link that leads out of it. */
export function getParamsFromLinkingURL(link = ''): string[] {
  const segments = link.split(/[:/]/);
  const domain = segments.findIndex((segment) =>
    ASSOCIATED_DOMAINS.some((own) => segment.includes(own)),
  );
  const isWebLink = link.includes('https');
  if (!isWebLink) return segments.slice(1);
  return domain < 0 ? [] : segments.slice(domain + 1).filter(Boolean);
}
