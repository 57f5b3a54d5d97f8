import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { Platform } from 'react-native';
import type { ProductDetailParams, RootParams } from './routes';

/** The way to navigate from outside a screen. It is ready once the navigation tree shows. */
export const navigationRef = createNavigationContainerRef<RootParams>();

export type Tree = NavigationState | PartialState<NavigationState>;

/** What an iPhone shows. A dialog that has just been closed is no longer in the state, but still there. */
let drawn: Tree | undefined;
if (Platform.OS === 'ios') {
  // Not in `goToMain.ts`: a module runs when it is first used, and that one would begin to listen too late.
  navigationRef.addListener('state', ({ data }) => {
    drawn = data.state;
  });
}

export const drawnTree = () => drawn;

export const tabsIn = (tree?: Tree) => tree?.routes.find(({ name }) => name === 'MainTabs')?.state;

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
