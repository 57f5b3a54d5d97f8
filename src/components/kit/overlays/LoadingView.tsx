import { ActivityIndicator, StyleSheet, View } from 'react-native';

/** Fills the screen while there is nothing else to show. */
export function LoadingView() {
  return (
    <View style={styles.page}>
      <ActivityIndicator />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
