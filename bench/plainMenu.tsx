/*
 * Draws a bare menu page and runs it as soon as the module loads, so the page has to hold the
 * element `root` by then. Two tabs set the chosen week, the only state, and each choice builds the
 * list of cards again.
 */
import { useState } from 'react';
import {
  AppRegistry,
  Image,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  View,
  type RootTag,
} from 'react-native';

const CARDS = Array.from({ length: 20 }, (_, id) => `Maple salmon with greens ${id}`);
/**
 * The picture lies in the address itself, so no card waits for the network.
 */
const PICTURE = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="4" height="3"/>';

/** The least that a menu can be: two weeks to choose from, and cards that know nothing. */
function PlainMenu() {
  // This is also the key of the list. Going from week 0 to week 1 therefore removes all 20 cards
  // and mounts new ones, though their texts are the same. Without the key React would keep them.
  const [chosen, choose] = useState(0);
  return (
    <View style={styles.page}>
      {[0, 1].map((week) => (
        <Pressable
          key={week}
          role="tab"
          aria-selected={week === chosen}
          onPress={() => choose(week)}
        >
          <Text>{`Week ${week}`}</Text>
        </Pressable>
      ))}
      <ScrollView key={chosen}>
        {CARDS.map((name) => (
          <View key={name} style={styles.card}>
            <Image
              testID="product-card__picture"
              source={{ uri: PICTURE }}
              style={styles.picture}
            />
            <Text style={styles.name}>{name}</Text>
            <Text>with roasted carrots and a mustard sauce</Text>
            <View style={styles.facts}>
              <Text>25 mins</Text>
              <Text>640 cals</Text>
            </View>
            <Pressable role="button" style={styles.button}>
              <Text>Add</Text>
            </Pressable>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  card: { margin: 16, padding: 16, borderWidth: 1, borderRadius: 8 },
  picture: { height: 200 },
  name: { fontSize: 18, fontWeight: 'bold' },
  facts: { flexDirection: 'row', gap: 8 },
  button: { padding: 12, backgroundColor: 'gold' },
});

AppRegistry.registerComponent('PlainMenu', () => PlainMenu);
const rootTag = document.getElementById('root') as unknown as RootTag;
AppRegistry.runApplication('PlainMenu', { rootTag, initialProps: {} });
