import { StackActions, TabActions } from '@react-navigation/native';
import { isAccountDialog } from './accountDialogs';
import { drawnTree, navigationRef, tabsIn, type Tree } from './navigationRef';
import { forgetOpeners } from './openers';
import type { HomeScreenProps } from './routes';

type HomeParams = { homeScreenProps?: HomeScreenProps };

/** Goes back to the Home tab. Does nothing while there is no navigation tree, as at a start. */
export const goToMain = (params: HomeParams = {}): void => {
  if (!navigationRef.isReady()) return;
  forgetOpeners();
  if (awaited || hasAccountDialog(drawnTree())) {
    goToMainAfterDialogs(params);
    return;
  }
  navigationRef.navigate(
    'MainTabs',
    { screen: 'HomeTab', params: { screen: 'Home', params } },
    // The tabs are always open: without this a second set would be laid over them.
    { pop: true },
  );
};

const accountIn = (tree?: Tree) =>
  tabsIn(tree)?.routes.find(({ name }) => name === 'AccountTab')?.state;

const hasAccountDialog = (tree?: Tree): boolean =>
  !!accountIn(tree)?.routes.some(({ name }) => isAccountDialog(name));

/** In milliseconds. By then an iPhone has closed a dialog. */
const CLOSING_TIME = 500;

/** What Home will be opened with once the dialogs are closed. */
let awaited: HomeParams | undefined;

/** An iPhone can't close a dialog of a tab that has been left: it would lie over Home until the app ends. */
function goToMainAfterDialogs(params: HomeParams): void {
  const tree = navigationRef.getRootState();
  if (hasAccountDialog(tree)) {
    // To the first page: the one beneath may open its dialog again.
    navigationRef.dispatch({ ...StackActions.popToTop(), target: accountIn(tree)?.key });
  }
  if (!awaited) {
    setTimeout(() => {
      const latest = awaited;
      awaited = undefined;
      if (!navigationRef.isReady()) return;
      const tabs = tabsIn(navigationRef.getRootState());
      // Beneath a page that has been opened meanwhile, such as the log-in after a refused session.
      const home = TabActions.jumpTo('HomeTab', { screen: 'Home', params: latest });
      navigationRef.dispatch({ ...home, target: tabs?.key });
    }, CLOSING_TIME);
  }
  awaited = { ...awaited, ...params };
}
