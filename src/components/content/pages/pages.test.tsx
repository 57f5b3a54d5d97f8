/*
 * Tests how content pages are drawn, from single banners to nested sections. The cases about
 * themes and gaps go through the page helper, so they also cover the choice of component by type
 * name. The carousel and the link are drawn directly, because they need props that a page's
 * sections do not carry.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import type { DynamicPage, MarketingSlider as Slide } from '@/services/content';
import { device } from '@/services/device';
import { setRemoteConfigParams } from '@/state/remoteConfig/actions';
import { openScreen } from '@/testing/openScreen';
import { contentfulDynamicPageHelper } from '.';
import { HeroSlider } from './HeroSlider';
import { MarketingSlider } from './MarketingSlider';

type Sections = NonNullable<NonNullable<DynamicPage['pageSectionsCollection']>['items']>;

const show = (items: Sections) =>
  openScreen('Upsell', () =>
    contentfulDynamicPageHelper({
      __typename: 'DynamicPage',
      pageSectionsCollection: { items },
    }),
  );

/**
 * A title alone is enough for a banner to be drawn, so a case names just the fields that it is
 * about.
 */
const slide = (fields: Partial<Slide> = {}): Slide => ({
  __typename: 'MarketingSlider',
  title: 'Fresh',
  ...fields,
});

// The carousel accepts 1 and 2 only. "large" stands for a setting that is no number.
test.each([
  ['0', false],
  ['1', true],
  ['2', true],
  ['3', false],
  ['large', false],
])('with the banner size "%s" the carousel shows: %s', async (size, isShown) => {
  const Hero = () => (
    <HeroSlider __typename="HeroSlider" title="Next" contentCollection={{ items: [slide()] }} />
  );
  await openScreen('Upsell', Hero, {
    after: [setRemoteConfigParams({ banner_size: { _value: size } })],
  });
  // The heading stands outside the carousel. Finding it proves that the screen was drawn, so a
  // missing slide is due to the banner size.
  expect(screen.getByText('Next')).toBeOnTheScreen();
  expect(screen.queryByText('Fresh') !== null).toBe(isShown);
});

// The space becomes an underscore, so "dark ocean" finds dark_ocean. Capitals are not adjusted, so
// "Dark Ocean" falls back to coconut. "constructor" would find an inherited member on a plain
// object, but not in a Map.
test.each([
  ['dark ocean', '#FFFFFF'],
  ['Dark Ocean', '#4A2F1B'],
  ['constructor', '#4A2F1B'],
  [null, '#4A2F1B'],
])('a banner of the theme "%s" is written in %s', async (theme, color) => {
  await show([slide({ theme })]);
  expect(screen.getByText('Fresh')).toHaveStyle({ color });
});

test('a banner is a link where it leads somewhere', async () => {
  const openUrl = jest.spyOn(device, 'openUrl').mockReturnValue();
  await openScreen('Upsell', () => (
    <>
      <MarketingSlider {...slide()} />
      <MarketingSlider {...slide()} ctaLink="https://vessimo.example/" />
    </>
  ));
  // The query throws on more than one match, so this line also proves that the banner without a
  // ctaLink is no link.
  await fireEvent.press(screen.getByRole('link'));
  expect(openUrl).toHaveBeenCalledWith('https://vessimo.example/');
});

test('what is unknown, unpublished or empty leaves the rest of the page standing', async () => {
  // Of these items only the card "Tile" may show a button: "Plain" has another type, and the rest
  // have no link text.
  const grid = {
    __typename: 'ResponsiveGrid',
    contentCollection: {
      items: [
        { __typename: 'UpsellTile', title: 'Not for pages' },
        { __typename: 'InfoCard', title: 'Plain', type: 'Info Card', primaryLink: { text: 'No' } },
        { __typename: 'InfoCard', title: 'Tile', type: 'Tile', primaryLink: { text: 'Yes' } },
        { __typename: 'InfoCard', title: null, image: null, type: 'Tile', primaryLink: null },
        { __typename: 'HelpCard', content: null },
        { __typename: 'ContentFragment', content: null },
      ],
    },
  } as const;
  // The null stands for an entry that cannot be had, and "RecipesDisplay" for a kind without a
  // component.
  await show([
    null,
    {
      __typename: 'PageSection',
      contentCollection: { items: [{ __typename: 'RecipesDisplay' }, grid] },
    },
  ]);
  expect(screen.getByText('Plain')).toBeOnTheScreen();
  expect(screen.queryByText('Not for pages')).toBeNull();
  expect(screen.getByRole('button')).toHaveTextContent('Yes');
});
