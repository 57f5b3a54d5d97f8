/*
 * Checks the two content hooks together with the components that draw their results, by putting
 * content into the store and reading the screen. The first test covers the general message, from
 * no fragment up to more blocks than the banner has room for. The second covers the suggested
 * cards: their placeholders, a missing entry and the press.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import type { CmsContentModel, UpsellTile } from '@/services/content';
import { showInState } from '@/testing/showInState';
import { GeneralMessageBanner } from './GeneralMessageBanner';
import { PressableCard } from './PressableCard';
import { useForYouContent } from './useForYouContent';
import { useGeneralMessageApp } from './useGeneralMessageApp';

/**
 * One paragraph per line, wrapped as a rich text document. Called without lines it gives a
 * document with no blocks, which differs from having no fragment.
 */
const aFragment = (...lines: string[]): CmsContentModel => {
  const content = lines.map((value) => ({
    nodeType: 'paragraph',
    content: [{ nodeType: 'text', value }],
  }));
  return {
    contentFragmentCollection: {
      items: [{ content: { json: { nodeType: 'document', content } } }],
    },
  };
};

/**
 * Spreading the hook's undefined gives no props, so the banner then gets neither title nor
 * description.
 */
const Message = () => <GeneralMessageBanner {...useGeneralMessageApp()} />;

test.each([
  ['no fragment', undefined, []],
  ['a fragment without blocks', aFragment(), []],
  ['a title alone', aFragment('Snow'), ['Snow']],
  ['three blocks', aFragment('Snow', 'Clear the steps', 'A third'), ['Snow', 'Clear the steps']],
])('The general message of %s', async (_, generalMessageApp, lines) => {
  await showInState(Message, { cmsReducer: { state: 'SUCCESS', generalMessageApp } });
  // Two lines still make one banner: min(2, 1) is 1, and min(0, 1) is 0.
  expect(screen.queryAllByTestId('general-message-banner')).toHaveLength(Math.min(lines.length, 1));
  expect(screen.queryAllByText(/Snow|steps|third/).flatMap(({ children }) => children)).toEqual(
    lines,
  );
});

test('The cards for you are filled from the promotions, and show nothing for what is missing', async () => {
  const tile: UpsellTile = {
    __typename: 'UpsellTile',
    title: '{{availableBoxes}} boxes',
    description: 'Get [{{getAmount}}]',
    ctaUrl: '/freebox',
  };
  // The second was never published.
  const section = {
    __typename: 'PageSection',
    contentCollection: { items: [tile, null] },
  } as const;
  const onPress = jest.fn();
  const Cards = () =>
    useForYouContent().items.map((item, index) => (
      <PressableCard
        key={index}
        index={index}
        item={item}
        testID="card"
        handleOnCTAPress={onPress}
      />
    ));
  await showInState(Cards, {
    promotionsReducer: { freeBox: {}, promotions: { freebox: { remaining: 0, sent: 3 } } },
    cmsReducer: {
      state: 'SUCCESS',
      specificallyForYou: {
        dynamicPageCollection: {
          items: [{ __typename: 'DynamicPage', pageSectionsCollection: { items: [section] } }],
        },
      },
    },
  });

  // Of the two entries the null one leaves no button behind.
  expect(screen.getAllByRole('button')).toHaveLength(1);
  // A remaining count of 0 is a value to print and must not be taken for a missing one.
  expect(screen.getByText('0 boxes')).toBeTruthy();
  // The free box is empty, so the amount has no value and the whole description is left out.
  expect(screen.queryByText(/^Get/)).toBeNull();
  await fireEvent.press(screen.getByTestId('card-0'));
  expect(onPress.mock.calls).toEqual([['/freebox']]);
});
