/** The app itself has no cookies: whatever there is came with a web page. */
export function forgetCookies(): void {
  // Tests have no document.
  if (typeof document === 'undefined') return;
  for (const cookie of document.cookie.split(';')) {
    document.cookie = `${cookie.split('=')[0]?.trim()}=; path=/; max-age=0`;
  }
}
