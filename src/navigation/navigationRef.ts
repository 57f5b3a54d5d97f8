import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
  TabActions,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { Platform } from 'react-native';
import type { HomeScreenProps, ProductDetailParams, RootParams } from './routes';

/** The way to navigate from outside a screen. It is ready once the navigation tree shows. */
export const navigationRef = createNavigationContainerRef<RootParams>();

type HomeParams = { homeScreenProps?: HomeScreenProps };

/** Goes back to the Home tab. Does nothing while there is no navigation tree, as at a start. */
export const goToMain = (params: HomeParams = {}): void => {
  if (!navigationRef.isReady()) return;
  if (awaited || hasAccountDialog(drawn)) {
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

type Tree = NavigationState | PartialState<NavigationState>;

/** What an iPhone shows. A dialog that has just been closed is no longer in the state, but still there. */
let drawn: Tree | undefined;
if (Platform.OS === 'ios') {
  navigationRef.addListener('state', ({ data }) => {
    drawn = data.state;
  });
}

/** Those of `AccountStack`, which the state can't import. */
const ACCOUNT_DIALOGS: readonly string[] = [
  'DeleteAccountConfirmationModal',
  'CancellationConfirmationModal',
  'DeleteAccountModal',
  'RescheduleModal',
];

const tabsIn = (tree?: Tree) => tree?.routes.find(({ name }) => name === 'MainTabs')?.state;

const accountIn = (tree?: Tree) =>
  tabsIn(tree)?.routes.find(({ name }) => name === 'AccountTab')?.state;

const hasAccountDialog = (tree?: Tree): boolean =>
  !!accountIn(tree)?.routes.some(({ name }) => ACCOUNT_DIALOGS.includes(name));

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

/** Closes what was opened over the sign-up funnel. */
export function returnToFunnel(): void {
  if (navigationRef.isReady()) navigationRef.navigate('Upsell', undefined, { pop: true });
}

/** The tab in front, or beneath what lies over the tabs. */
export function tabInFront(): string | undefined {
  if (!navigationRef.isReady()) return undefined;
  const tabs = tabsIn(navigationRef.getRootState());
  return tabs?.routes[tabs.index ?? 0]?.name;
}

/** Behind their first screens these tabs hold what belongs to a customer. */
const CUSTOMER_TABS: readonly string[] = ['MyMenuTab', 'RewardsTab', 'AccountTab'];

/**
 * Takes those tabs back to their first screens, whichever tab is in front. These begin anew too: the
 * menu would open at the week to which a link had led the last customer.
 */
export function closeCustomerScreens(): void {
  if (!navigationRef.isReady()) return;
  const tabs = navigationRef.getRootState()?.routes.find(({ name }) => name === 'MainTabs');
  for (const { name, state } of tabs?.state?.routes ?? []) {
    const [first, ...others] = state?.routes ?? [];
    if (!CUSTOMER_TABS.includes(name) || !first || (others.length === 0 && !first.params)) continue;
    const anew = CommonActions.reset({ index: 0, routes: [{ name: first.name }] });
    navigationRef.dispatch({ ...anew, target: state?.key });
  }
}

type Prompt = 'DeliveryDateModal' | 'EnablePermissions';

const waitingPrompts = new Set<Prompt>();

/** Opens a screen that the customer has to see. At a start it waits for the navigation tree. */
export function openPrompt(prompt: Prompt): void {
  if (navigationRef.isReady()) navigationRef.navigate(prompt);
  else waitingPrompts.add(prompt);
}

/** For the moment at which the navigation tree is there. */
export function openWaitingPrompts(): void {
  for (const prompt of waitingPrompts) navigationRef.navigate(prompt);
  forgetWaitingPrompts();
}

export const forgetWaitingPrompts = (): void => waitingPrompts.clear();

export const goToProductDetailScreen = (params: ProductDetailParams): void => {
  if (navigationRef.isReady()) navigationRef.navigate('ProductDetail', params);
};
