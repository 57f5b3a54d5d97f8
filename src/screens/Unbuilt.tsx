import { useNavigation, useRoute } from '@react-navigation/native';
import { Pressable, StyleSheet, Text, View } from 'react-native';

/** Stands in for a page that is not built yet: it says which route it is and leads back. */
export function UnbuiltPage() {
  return (
    <View style={[styles.page, styles.opaque]}>
      <RouteName />
    </View>
  );
}

/** The same for a modal, which leaves the page beneath in sight. */
export function UnbuiltModal() {
  return (
    <View style={[styles.page, styles.shade]}>
      <View style={[styles.box, styles.opaque]}>
        <RouteName />
      </View>
    </View>
  );
}

function RouteName() {
  const { name } = useRoute();
  const navigation = useNavigation();
  return (
    <>
      <Text style={styles.name}>{name}</Text>
      {navigation.canGoBack() && (
        <Pressable role="button" aria-label="Back" style={styles.back} onPress={navigation.goBack}>
          <Text>←</Text>
        </Pressable>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  opaque: { backgroundColor: 'white' },
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  box: { alignItems: 'center', borderRadius: 16, padding: 24 },
  name: { fontSize: 16 },
  back: { alignItems: 'center', height: 44, justifyContent: 'center', width: 44 },
});
