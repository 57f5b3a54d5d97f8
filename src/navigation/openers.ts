import type { EventArg, NavigationAction, NavigationProp } from '@react-navigation/native';
import { navigationRef, tabInFront, tabsIn } from './navigationRef';
import type { RootParams } from './routes';

/** For a page that was opened in another tab: that tab. */
const openers = new Map<string, string>();

const isOpen = (page: string, tab: string): boolean =>
  !!tabsIn(navigationRef.getRootState())
    ?.routes.find(({ name }) => name === tab)
    ?.state?.routes.some(({ name }) => name === page);

/** Call it before `page` of `tab` opens. */
export function rememberOpener(page: string, tab: string): void {
  const opener = tabInFront();
  if (!opener) return;
  if (opener !== tab) openers.set(page, opener);
  // A second press, or a link in the cart, can lead to where the person is already.
  else if (!isOpen(page, tab)) openers.delete(page);
}

/** After a press on a tab, or the way Home, no page leads back to where it was opened. */
export const forgetOpeners = (): void => openers.clear();

const CLOSING: readonly string[] = ['GO_BACK', 'POP'];

interface Page {
  route: { name: string };
  navigation: Pick<NavigationProp<RootParams>, 'getParent'>;
}

/**
 * Listens to the pages inside a tab. However one is closed, by its header, a gesture or the phone's
 * button: it leads back to the tab in which it was opened.
 */
export const returnToOpener = ({ route, navigation }: Page) => ({
  beforeRemove({ data }: EventArg<'beforeRemove', true, { action: NavigationAction }>) {
    const opener = openers.get(route.name);
    if (!opener || !CLOSING.includes(data.action.type)) return;
    const tabs = navigation.getParent();
    // First, or the phone's button would lead from there to this tab.
    tabs?.goBack();
    tabs?.navigate(opener);
  },
});
