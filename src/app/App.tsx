import { StatusBar, StyleSheet } from 'react-native';
import { GestureRoot } from '@/components/kit/lists/scrolling';
import { ReduxProvider } from './ReduxProvider';
import { Starter } from './Starter';

export function App() {
  return (
    <GestureRoot style={styles.root}>
      <StatusBar barStyle="dark-content" />
      <ReduxProvider>
        <Starter />
      </ReduxProvider>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
