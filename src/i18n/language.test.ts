/*
 * Checks how the app language is chosen, from the page's address and the browser's preferences,
 * and that texts and dates then keep to it. The first two tables call plain functions; the last
 * group loads the i18n modules afresh for each test, because they read the language once, on
 * loading.
 */
import { chooseLanguage } from './chooseLanguage';
import { preferredLanguage } from './preferredLanguage';

test.each([
  ['French', 'fr', '', 'fr'],
  ['another language', 'es', '', 'en'],
  ['no answer', undefined, '', 'en'],
  ['English, but the page asks for French', 'en', '?a=1&language=fr', 'fr'],
  ['French, and the page asks for what we do not speak', 'fr', '?language=de', 'fr'],
])('the app language with %s', (_, preferred, pageQuery, language) => {
  expect(chooseLanguage(preferred, pageQuery)).toBe(language);
});

// The first preference is returned even if the app lacks it: "de" wins over "fr-CA", and
// chooseLanguage later turns it into English.
test.each([
  [['fr-CA', 'en-CA'], 'fr'],
  [['de', 'fr-CA'], 'de'],
  [[], undefined],
  [undefined, undefined],
])('a browser that prefers %j', (languages, first) => {
  // Without configurable, the second row could not define navigator again.
  Object.defineProperty(global, 'navigator', { value: { languages }, configurable: true });
  expect(preferredLanguage()).toBe(first);
});

describe('during a run', () => {
  const preferred = jest.fn();

  function startApp() {
    // The order matters: clear the loaded modules, put the mock in place, then load, since loading
    // already asks for the language.
    jest.resetModules();
    jest.doMock('./preferredLanguage', () => ({ preferredLanguage: preferred }));
    return {
      ...jest.requireActual<typeof import('./language')>('./language'),
      ...jest.requireActual<typeof import('.')>('.'),
    };
  }

  test('texts and dates keep the language of the start, whatever the device says later', () => {
    preferred.mockReturnValue('fr');
    const app = startApp();
    preferred.mockReturnValue('en');

    expect(app.getLanguageCode()).toBe('fr');
    expect(app.isFrenchLanguage).toBe(true);
    expect(app.default('common.tomorrow')).toBe('Demain');
    expect(app.DATE_FNS_LOCALES[app.getLanguageCode()].locale.code).toBe('fr-CA');
  });

  test('a line of a French text breaks neither before a mark nor inside a count in brackets', () => {
    preferred.mockReturnValue('fr');
    const { default: translate } = startApp();

    expect(translate('cartScreen.cart.unlockFreeDelivery')).toMatch(/GRATUITE\u202f! /);
    expect(translate('productDetail.contains', { allergenText: 'lait' })).toBe(
      'Contient\u202f: lait',
    );
    // The count comes from a value, so this also shows that typesetting runs after filling in.
    expect(translate('checkoutScreen.orderTotal.rtcPlan', { recipes: 3, servings: 12 })).toBe(
      '3 Prêt-à-cuisine (12\u00a0portions)',
    );
  });

  test('a device that fails to answer reads English', () => {
    preferred.mockImplementation(() => {
      throw new Error('no answer');
    });
    expect(startApp().default('common.tomorrow')).toBe('Tomorrow');
  });
});
