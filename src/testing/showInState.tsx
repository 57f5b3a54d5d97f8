import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { legacy_createStore as createStore } from 'redux';
import type { RootState } from '@/state/contract';
import { AppAround, Screen } from './AppAround';
import { aStore } from './aStore';

const Tabs = ({ route }: { route: { params?: object } }) => (
  <Text testID="tabs">{JSON.stringify(route.params)}</Text>
);

/**
 * Shows a component while the slices hold what the test says. When it opens something inside a
 * tab, "tabs" shows with what.
 */
export async function showInState(component: ComponentType, slices: Partial<RootState> = {}) {
  const state: RootState = { ...aStore().getState(), ...slices };
  await render(
    <AppAround store={createStore(() => state)}>
      <Screen name="Here" component={component} />
      <Screen name="MainTabs" component={Tabs} />
    </AppAround>,
  );
}
