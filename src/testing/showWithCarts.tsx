/*
 * Renders a node over the store that `mockCarts` sets up, beside three plain pages that print
 * their name and params. The test gets back the service and the toasts, with dispatching and
 * answering wrapped in `act`.
 */
import { act, render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import type { AppAction } from '@/state/contract';
import { AppAround, Screen } from './AppAround';
import { mockCarts, type Fate } from './mockCarts';

const PAGES = ['UpsellModal', 'UnskipModal', 'MainTabs'];

const Page = ({ route }: { route: { name: string; params?: object } }) => (
  <Text>{`Page ${route.name} ${JSON.stringify(route.params) ?? ''}`}</Text>
);

/** Shows something to the subscriber of `mockCarts`. Where it leads reads "Page UpsellModal". */
export async function showWithCarts(shown: ReactNode, ...setting: Parameters<typeof mockCarts>) {
  const { store, service, told } = await mockCarts(...setting);
  await render(
    <AppAround store={store}>
      <Screen name="Here">{() => shown}</Screen>
      {PAGES.map((name) => (
        <Screen key={name} name={name} component={Page} />
      ))}
    </AppAround>,
  );
  return {
    service,
    told,
    // `act` lets React finish the updates that follow before the test looks at the screen. Calls
    // made directly on `service` go without it.
    dispatch: (action: AppAction) => act(async () => store.dispatch(action)),
    answer: (name: string, fate?: Fate) => act(() => service.answer(name, fate)),
    answerAll: () => act(() => service.answerAll()),
  };
}
