type Page = Window & typeof globalThis;

/** The page in the frame, or undefined when it comes from elsewhere and can't be looked into. */
function pageOf(frame: HTMLIFrameElement): Page | undefined {
  try {
    const page = frame.contentDocument?.defaultView;
    return page ?? undefined;
  } catch {
    return undefined;
  }
}

/** What the frame shows after a load. The browser's own error page can't be looked into either. */
export function readFrame(frame: HTMLIFrameElement): 'blank' | 'loaded' | 'refused' | 'unknown' {
  const page = pageOf(frame);
  if (!page) return 'unknown';
  if (page.location.href === 'about:blank') return 'blank';
  const [navigation] = page.performance.getEntriesByType('navigation');
  const status =
    navigation instanceof page.PerformanceNavigationTiming && navigation.responseStatus;
  return status && status >= 400 ? 'refused' : 'loaded';
}

/** Has the page ask before it moves, and open in its place what it wants in a new window. */
export function guardFrame(frame: HTMLIFrameElement, mayLoad: (url: string) => boolean) {
  const page = pageOf(frame);
  if (!page) return;
  const moveTo = (address: string) => {
    const url = new URL(address, page.location.href).href;
    if (mayLoad(url)) page.location.assign(url);
  };
  page.open = (address) => {
    if (address) moveTo(String(address));
    return null;
  };
  page.document.addEventListener('click', (event) => {
    const link = event.target instanceof page.Element && event.target.closest('a');
    if (!link || !link.href || event.defaultPrevented) return;
    event.preventDefault();
    moveTo(link.href);
  });
}
