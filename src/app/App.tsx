import { StatusBar, StyleSheet } from 'react-native';
import { GestureRoot } from '@/components/kit/lists/scrolling';
import { getColor, UnevenGrowthContext, useHasUnevenGrowth } from '@/components/kit/style';
import { ReduxProvider } from './ReduxProvider';
import { Starter } from './Starter';

export function App() {
  return (
    <GestureRoot style={styles.root}>
      <StatusBar barStyle="dark-content" />
      <UnevenGrowthContext value={useHasUnevenGrowth()}>
        <ReduxProvider>
          <Starter />
        </ReduxProvider>
      </UnevenGrowthContext>
    </GestureRoot>
  );
}

// Behind the app, Android's window is black on a phone that is set to dark colours.
const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: getColor('white') } });
