import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { ReduxProvider } from './ReduxProvider';
import { Starter } from './Starter';

export function App() {
  return (
    <GestureHandlerRootView style={styles.root}>
      <ReduxProvider>
        <Starter />
      </ReduxProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
