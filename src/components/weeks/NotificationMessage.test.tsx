/*
 * Renders the banner in French and checks both its full text and that the date within it is set in
 * bold.
 */
import { render, screen } from '@testing-library/react-native';
import { NotificationMessage } from './NotificationMessage';

jest.mock('@/i18n/preferredLanguage', () => ({ preferredLanguage: () => 'fr' }));

// Covers a filled placeholder, the translated default when the notice has no text, and a message
// without a new date, where "24 heures" must not pass for a date.
test.each([
  [
    { changeMessage: 'Livraison : {deliveryDate}.' },
    '2025-02-05',
    'Livraison : 5 février.',
    '5 février',
  ],
  [{}, '2025-08-12', /confirmée pour le 12 août\.$/, '12 août'],
  [{ message: 'Fermé 24 heures, le 1er mai.' }, '', 'Fermé 24 heures, le 1er mai.', '1er mai'],
])(
  'in French, %j with the new date "%s" sets its date in bold',
  async (message, date, text, bold) => {
    await render(<NotificationMessage message={message} newSelectedDeliveryDate={date} />);
    expect(screen.getByText(text)).toBeOnTheScreen();
    expect(screen.getByText(bold)).toHaveStyle({ fontFamily: 'Poppins-Bold' });
  },
);
