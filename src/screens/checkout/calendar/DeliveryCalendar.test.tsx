/*
 * Checks, with French as the preferred language, what a screen reader hears for the days of the
 * delivery calendar and how the mark of the chosen day is drawn. The clock is held at 4 May 2026,
 * so both tests render the same two months with a today that is not offered.
 */
import { render, screen } from '@testing-library/react-native';

import { DeliveryCalendar } from './DeliveryCalendar';

jest.mock('@/i18n/preferredLanguage', () => ({ preferredLanguage: () => 'fr' }));

beforeEach(() => void jest.useFakeTimers({ now: new Date('2026-05-04T12:00') }));
afterEach(() => jest.useRealTimers());

const showCalendar = () =>
  render(
    <DeliveryCalendar
      offered={['2026-05-12', '2026-05-13']}
      chosen="2026-05-12"
      onChoose={() => {}}
    />,
  );

test('a French screen reader hears no English word of any day', async () => {
  await showCalendar();
  const heard = screen.getAllByLabelText(/2026/).map(({ props }) => props.accessibilityLabel);
  // The fourth is today and reads as not offered; the twelfth is both offered and chosen.
  expect(heard.join()).toMatch(/Lundi 4 Mai 2026 non offerte.* Mardi 12 Mai 2026 date choisie/);
  expect(heard.join()).not.toMatch(/selected|disabled|entries/);
});

test('the mark of the chosen day is a circle', async () => {
  await showCalendar();
  const mark = screen.getByLabelText(/date choisie/);
  expect(mark).toHaveStyle({ width: 32, height: 32, borderRadius: 16 });
});
