/*
 * Checks that the default momentum listener reaches the native view as a flag.
 */
import { render, screen } from '@testing-library/react-native';

import { ScrollView } from './scrolling.native';

// The real component derives `sendMomentumEvents` from its listener.
jest.unmock('react-native/Libraries/Components/ScrollView/ScrollView');

test('Android tells that a page glides, or the touch that stops it would press what lies there', async () => {
  await render(<ScrollView testID="page" />);
  expect(screen.getByTestId('page')).toHaveProp('sendMomentumEvents', true);
});
