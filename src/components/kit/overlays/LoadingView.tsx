import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { getColor } from '../style';

/** Fills the screen while there is nothing else to show. */
export function LoadingView() {
  return (
    <View style={styles.page}>
      <ActivityIndicator color={getColor('teal')} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
