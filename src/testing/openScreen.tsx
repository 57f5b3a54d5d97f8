import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import type { RootParams } from '@/navigation/routes';
import type { AppAction, AppMiddleware } from '@/state/contract';
import { AppAround, Screen } from './AppAround';
import { aStore } from './aStore';

const pageCalled = (name: string) => () => <Text>{`Page ${name}`}</Text>;

interface Options {
  /** What happened before, as the slices heard of it. */
  after?: readonly AppAction[];
  /** Of its route. */
  params?: object;
  /** Where the screen can lead. These pages show their name alone: "Page Upsell". */
  leadsTo?: readonly (keyof RootParams)[];
  /** None unless given. With `fetchMiddleware` its requests go to `global.fetch`. */
  middlewares?: readonly AppMiddleware[];
}

/** Opens a screen over "Page MainTabs", with the real slices. Gives the store. */
export async function openScreen(
  name: keyof RootParams,
  screen: ComponentType,
  { after = [], params, leadsTo = [], middlewares = [] }: Options = {},
) {
  const store = aStore(...middlewares);
  for (const action of after) store.dispatch(action);
  await render(
    <AppAround store={store} initialState={{ routes: [{ name: 'MainTabs' }, { name, params }] }}>
      <Screen name="MainTabs" component={pageCalled('MainTabs')} />
      <Screen name={name} component={screen} />
      {leadsTo.map((route) => (
        <Screen key={route} name={route} component={pageCalled(route)} />
      ))}
    </AppAround>,
  );
  return store;
}
