const SCHEMES = ['https:', 'http:', 'mailto:', 'tel:', 'sms:', 'market:', 'itms-apps:'];

/** Whether an address is of a kind that leads out of the app and can do nothing inside it. */
export function canOpen(url: string): boolean {
  const scheme = /^\s*([a-z][a-z0-9+.-]*:)/i.exec(url)?.[1]?.toLowerCase();
  return scheme !== undefined && SCHEMES.includes(scheme);
}
