import { render, screen } from '@testing-library/react-native';

import type * as CalendarModule from './calendar';

jest.mock('@/i18n/preferredLanguage', () => ({ preferredLanguage: () => 'fr' }));

// The library keeps its headers from screen readers and names each day in full.
const HIDDEN = { includeHiddenElements: true };

test('the calendar names its months and days in French', async () => {
  const { Calendar } = jest.requireActual<typeof CalendarModule>('./calendar');
  await render(<Calendar initialDate="2026-02-01" />);
  expect(screen.getByText('Février 2026', HIDDEN)).toBeOnTheScreen();
  expect(screen.getByText('Dim.', HIDDEN)).toBeOnTheScreen();
});
