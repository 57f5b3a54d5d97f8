/*
 * Runs real screens of the app against a local service, on a clock that the test holds.
 * `answerRequests` must come first: it starts the service that `signIn` posts to and replaces
 * `global.fetch` with a version that counts the requests under way. `pass` watches that count to
 * tell when the app has gone quiet, and `open` uses it to settle the store before and after it
 * renders. `tabsAround` builds a page for `open` that holds the account screens within tabs.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';

import { requestContents } from '@/app/startUp/contents';
import { useAccountNavigation } from '@/hooks/navigation';
import type { AccountStackParams } from '@/navigation/routes';
import { EditFlexSubscriptionScreen } from '@/screens/account/editor/EditFlexSubscriptionScreen';
import { RescheduleOverlay } from '@/screens/account/editor/RescheduleOverlay';
import { ReactivationScreen } from '@/screens/account/reactivation/ReactivationScreen';
import { ReactivationPlanSelectionScreen } from '@/screens/account/reactivation/steps/ReactivationPlanSelectionScreen';
import { ReactivationUpdateAddress } from '@/screens/account/reactivation/steps/ReactivationUpdateAddress';
import { CalendarOverlayModal } from '@/screens/checkout/calendar/CalendarOverlayModal';
import { DeliveryConfirmationOverlay } from '@/screens/upsell/availability/DeliveryConfirmationOverlay';
import { fetchUser, setUserAnonymous } from '@/state/user/actions';
import { middlewares } from '@/store/middlewares';
import { AppAround, Screen } from '@/testing/AppAround';
import { aStore } from '@/testing/aStore';
import { startLocalService } from '@/testing/localService';

/** A Monday, for the app and the service alike. */
const NOW = '2026-05-04T09:00-04:00';

/**
 * Taken while the module loads, before either is replaced. `pass` needs a timer that runs in real
 * time, and the new `fetch` would call itself without the old one.
 */
const { setTimeout: wait, fetch: send } = global;

let service: Awaited<ReturnType<typeof startLocalService>>;
let requestsUnderWay = 0;

/** From now on the app's requests go to a local service. Gives the way to end it. */
export async function answerRequests() {
  service = await startLocalService('guest', '--clock', NOW);
  // Answers by path and query. Only a request that names GET is kept; one that leaves the method
  // out clears them like a change.
  const kept = new Map<string, [status: number, text: string]>();
  global.fetch = async (url, init) => {
    // Drops the scheme and host, so that requests meant for different hosts all reach the one
    // local service.
    const path = String(url).replace(/^\w+:\/\/[^/]+/, '');
    requestsUnderWay += 1;
    try {
      // What was read stays the same until something is changed.
      if (init?.method !== 'GET') kept.clear();
      let answer = kept.get(path);
      if (!answer) {
        const reply = await send(service.address + path, init);
        // Status and text are kept instead of the response, whose body can be read only once. Each
        // caller gets a new one made from them.
        answer = [reply.status, await reply.text()];
        if (init?.method === 'GET') kept.set(path, answer);
      }
      const [status, text] = answer;
      // An empty text becomes null, because a status such as 204 allows no body, not even an empty
      // one.
      return new Response(text || null, { status });
    } finally {
      // Also counted down when a request fails, or `pass` would wait forever.
      requestsUnderWay -= 1;
    }
  };
  return service.stop;
}

const post = async (path: string, body: object) => {
  // This is the replaced `fetch`, so beginning a scenario also forgets the answers kept from the
  // one before.
  const answer = await fetch(`${service.address}${path}`, {
    method: 'POST',
    body: JSON.stringify(body),
  });
  return answer.json();
};

/** Begins the scenario anew. Gives the token of its customer. */
export async function signIn(scenario: string, email: string): Promise<string> {
  await post('/control/scenario', { name: scenario });
  const address = '/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword';
  const { idToken } = await post(address, { email, password: 'dinner-at-six' });
  return idToken;
}

/** Until all answers have arrived, and then so many milliseconds more. The test holds the clock. */
export const pass = (milliseconds: number) =>
  act(async () => {
    // Three turns in a row must find no request under way, because an answer or a timer can set
    // off the next request. Each turn moves the held clock by 20 ms, so even `pass(0)` takes it at
    // least 60 ms further.
    for (let quietTurns = 0; quietTurns < 3;) {
      // A real turn, in which answers from the network can come in while the app's own clock
      // stands still.
      await new Promise((resolve) => wait(resolve));
      await jest.advanceTimersByTimeAsync(20);
      quietTurns = requestsUnderWay > 0 ? 0 : quietTurns + 1;
    }
    await jest.advanceTimersByTimeAsync(milliseconds);
  });

/** Opens a page to the customer who has signed in, with the app's own store. */
export async function open(route: 'Upsell' | 'MainTabs', page: ComponentType) {
  // Comes before the store, so that whatever reads the time or sets a timer from here on uses the
  // held clock. `pass` can't move the clock without it.
  jest.useFakeTimers({ now: new Date(NOW) });
  const store = aStore(...middlewares);
  store.dispatch(setUserAnonymous(false));
  requestContents(store);
  store.dispatch(fetchUser({ params: { postal_code: 'H2J2K8' } }));
  // Lets the customer and the contents arrive before the first render.
  await pass(0);
  const over = { presentation: 'transparentModal' } as const;
  await render(
    <AppAround store={store}>
      <Screen name={route} component={page} />
      <Screen name="DeliveryConfirmation" component={DeliveryConfirmationOverlay} options={over} />
      <Screen name="CalendarOverlayModal" component={CalendarOverlayModal} options={over} />
    </AppAround>,
  );
  await pass(0);
}

const Tabs = createBottomTabNavigator();
const Account = createNativeStackNavigator<AccountStackParams>();

/** The tabs Home and Account. Their first pages hold nothing but a link to this one. */
export function tabsAround(route: 'Reactivation' | 'EditFlexSubscription'): ComponentType {
  function Link() {
    const openInAccount = useAccountNavigation();
    return (
      <Text role="button" onPress={() => openInAccount(route)}>
        Open
      </Text>
    );
  }
  // Made once for each call of `tabsAround`. Inside the component returned below it would be a new
  // type at each render, and React would mount the tab afresh and lose its place.
  const AccountTab = () => (
    <Account.Navigator screenOptions={{ headerShown: false }}>
      <Account.Screen name="UserAccount" component={Link} />
      <Account.Screen name="Reactivation" component={ReactivationScreen} />
      <Account.Screen
        name="ReactivationPlanSelection"
        component={ReactivationPlanSelectionScreen}
      />
      <Account.Screen name="ReactivationUpdateAddress" component={ReactivationUpdateAddress} />
      <Account.Screen name="EditFlexSubscription" component={EditFlexSubscriptionScreen} />
      <Account.Screen name="RescheduleModal" component={RescheduleOverlay} />
    </Account.Navigator>
  );
  return () => (
    <Tabs.Navigator screenOptions={{ headerShown: false }}>
      <Tabs.Screen name="HomeTab" component={Link} />
      <Tabs.Screen name="AccountTab" component={AccountTab} />
    </Tabs.Navigator>
  );
}
