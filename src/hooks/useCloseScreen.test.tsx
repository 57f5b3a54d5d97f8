/*
 * Closes a dialog twice within one press, in a real stack of screens, and checks that just one
 * screen has gone.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { AppAround, Screen } from '@/testing/AppAround';
import { aStore } from '@/testing/aStore';
import { useCloseScreen } from './useCloseScreen';

function Dialog() {
  const close = useCloseScreen();
  // Both calls come before anything is drawn again, so the second is stopped by the navigation's
  // own state and not by the button having disappeared.
  const pressTwice = () => {
    close();
    close();
  };
  return <Text onPress={pressTwice}>Close</Text>;
}

test('a double press closes the dialog, and not the page beneath it', async () => {
  // The last route lies on top. Two lie beneath it, so a second "back" would succeed and show the
  // home page, and the test would notice.
  const routes = ['Home', 'Page', 'Dialog'].map((name) => ({ name }));
  await render(
    <AppAround store={aStore()} initialState={{ routes }}>
      <Screen name="Home">{() => <Text>The home page</Text>}</Screen>
      <Screen name="Page">{() => <Text>The page beneath</Text>}</Screen>
      <Screen name="Dialog" component={Dialog} />
    </AppAround>,
  );
  await fireEvent.press(screen.getByText('Close'));
  expect(screen.queryByText('Close')).toBeNull();
  expect(screen.getByText('The page beneath')).toBeOnTheScreen();
});
