import { closing } from './closing';
import { navigationRef } from './navigationRef';

/** Of the My Menu tab. What lies over the tabs may be for a week too: a dish, the cart, the checkout. */
const WEEK_PAGES: readonly string[] = [
  'MyMenuProductSelection',
  'Filters',
  'L2Category',
  'L2Selection',
];

/** Somebody is on a page that was opened for a week, or may be once they close what lies over it. */
export function isWeekPageOpen(): boolean {
  if (!navigationRef.isReady()) return false;
  const isTabInFront = navigationRef.getRootState()?.routes.length === 1;
  return !isTabInFront || WEEK_PAGES.includes(navigationRef.getCurrentRoute()?.name ?? '');
}

/** Also behind another tab, where they would come to show another week than when they were left. */
export function closeWeekPages(): void {
  if (!navigationRef.isReady()) return;
  const tabs = navigationRef.getRootState()?.routes.find(({ name }) => name === 'MainTabs');
  const menu = tabs?.state?.routes.find(({ name }) => name === 'MyMenuTab')?.state;
  if (menu?.stale !== false || !menu.routes.some(({ name }) => WEEK_PAGES.includes(name))) return;
  navigationRef.dispatch({ ...closing(...WEEK_PAGES)(menu), target: menu.key });
}
