import { render, screen } from '@testing-library/react-native';

import { DeliveryCalendar } from './DeliveryCalendar';

jest.mock('@/i18n/preferredLanguage', () => ({ preferredLanguage: () => 'fr' }));

afterEach(() => jest.useRealTimers());

test('a French screen reader hears no English word of any day', async () => {
  jest.useFakeTimers({ now: new Date('2026-05-04T12:00') });
  await render(
    <DeliveryCalendar
      offered={['2026-05-12', '2026-05-13']}
      chosen="2026-05-12"
      onChoose={() => {}}
    />,
  );
  const heard = screen.getAllByLabelText(/2026/).map(({ props }) => props.accessibilityLabel);
  expect(heard.join()).toMatch(/Lundi 4 Mai 2026 non offerte.* Mardi 12 Mai 2026 date choisie/);
  expect(heard.join()).not.toMatch(/selected|disabled|entries/);
});
