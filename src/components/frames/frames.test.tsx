/*
 * Tests the page frames and the parts that stand in them by what a user sees and by the scrolling
 * they ask for. Most cases open a component as the Checkout screen, with other routes standing by
 * as places to land on. Layout and scroll events are fired by hand, because no real layout happens
 * in these tests. Fake timers run throughout, so delayed steps happen only when time is moved on.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import type { RootParams } from '@/navigation/routes';
import { setUser, setUserAnonymous } from '@/state/user/actions';
import { aSubscriber, aUser } from '@/testing/aUser';
import { openScreen } from '@/testing/openScreen';
import { CartPill } from './CartButton';
import { Card } from '@/components/kit/layout/Card';
import { GrowingPart } from './GrowingPart';
import { Header } from './Header';
import { MainPage } from './MainPage';
import { ModalPage } from './ModalPage';
import { OverlayContentContainer } from '@/components/kit/overlays/OverlayContentContainer';
import { Page, type PageProps } from './Page';
import { ScrollByContext } from './pageScrolling';
import { SecondaryPage } from './SecondaryPage';

/**
 * User events wait between their steps; with fake timers those waits would never end unless the
 * clock is moved along.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
const pressButton = (name: string) => user.press(screen.getByRole('button', { name }));

beforeEach(() => void jest.useFakeTimers());

describe('the cart button', () => {
  // The same empty cart leads to different pages, depending only on the customer in the store.
  test.each([
    ['a visitor', aUser(), 'Page Upsell'],
    ['a subscriber', aSubscriber(), 'Page Cart'],
  ])('leads %s to the right place', async (_, customer, page) => {
    await openScreen('Checkout', Header, {
      after: [setUserAnonymous(false), setUser(customer)],
      leadsTo: ['Upsell', 'Cart'],
    });
    await pressButton('Cart, 0 items');
    expect(screen.getByText(page)).toBeOnTheScreen();
  });

  // The warning must be part of the button's accessible name, so that a screen reader speaks it
  // together with the count.
  test('says what is wrong with the cart', async () => {
    await openScreen('Checkout', () => <CartPill count={1} hasOutOfStock onPress={jest.fn()} />);
    expect(
      screen.getByRole('button', { name: 'Cart, 1 item. An item in your cart is out of stock' }),
    ).toBeOnTheScreen();
  });
});

/**
 * Has a heading, a skeleton and children at once, so each case below shows which of them Page
 * leaves out.
 */
const WHOLE: PageProps = {
  headingText: 'Heading',
  skeleton: <Text>Skeleton</Text>,
  children: <Text>Meals</Text>,
};

// showSkeleton brings the scrolling area back even with isScrollView off, and the heading with it.
// A bare page ignores showSkeleton and shows its children alone.
test.each<[string, PageProps, string[]]>([
  ['a page', {}, ['Heading', 'Meals']],
  ['a page that loads', { showSkeleton: true }, ['Heading', 'Skeleton']],
  ['one that scrolls by itself', { isScrollView: false }, ['Meals']],
  ['the same while it loads', { isScrollView: false, showSkeleton: true }, ['Heading', 'Skeleton']],
  ['a bare one', { isKeyboardAvoidingView: false, showSkeleton: true }, ['Meals']],
])('%s shows what belongs to it', async (_, props, texts) => {
  await openScreen('Checkout', () => <Page {...WHOLE} {...props} />);
  const shown = ['Heading', 'Skeleton', 'Meals'].filter((text) => screen.queryByText(text));
  expect(shown).toEqual(texts);
});

describe('a page opened from another', () => {
  test('has its title and a way back', async () => {
    const onCancel = jest.fn();
    await openScreen('Checkout', () => (
      <SecondaryPage title="Checkout" headerProps={{ onAddressEditCancel: onCancel }} />
    ));
    expect(screen.getByRole('heading', { name: 'Checkout' })).toBeOnTheScreen();
    await pressButton('Back');
    // The callback runs in addition to going back and does not replace it, as the next check
    // shows.
    expect(onCancel).toHaveBeenCalledTimes(1);
    expect(screen.getByText('Page MainTabs')).toBeOnTheScreen();
  });

  // With showHeader off, SecondaryPage passes no header and Page falls back to a plain Header,
  // which has the cart button but no way back. With headerVisible off, Page draws none at all. A
  // null topRowRightButton removes the cart button and leaves Back.
  test.each([
    ['the plain header', { showHeader: false }, ['Cart, 0 items']],
    ['no header', { headerVisible: false }, []],
    ['an own corner', { headerProps: { topRowRightButton: null } }, ['Back']],
  ])('can have %s', async (_, props, names) => {
    await openScreen('Checkout', () => <SecondaryPage title="Checkout" {...props} />);
    expect(
      screen.queryAllByRole('button').map((button) => button.props.accessibilityLabel),
    ).toEqual(names);
  });
});

// Works because MainPage spreads headerProps after its own rows, so the date selector gives way.
test('the header of a tab can be given another bottom row', async () => {
  await openScreen('Checkout', () => (
    <MainPage headerProps={{ bottomRowElement: <Text>Categories</Text> }} />
  ));
  expect(screen.getByTestId('header__bottom-row')).toHaveTextContent('Categories');
});

test('a modal closes by going back, unless its screen knows better', async () => {
  const onClose = jest.fn();
  await openScreen('Checkout', () => <ModalPage headingText="Deliveries" onClose={onClose} />);
  await pressButton('Close');
  expect(onClose).toHaveBeenCalledTimes(1);
  // The modal is still there: a given onClose takes the place of going back, so the screen has to
  // leave by itself.
  expect(screen.getByText('Deliveries')).toBeOnTheScreen();
  // Removes the first screen, so that the queries below can only find the second one.
  await screen.unmount();

  await openScreen('Checkout', () => <ModalPage headingText="Deliveries" />);
  await pressButton('Close');
  expect(screen.getByText('Page MainTabs')).toBeOnTheScreen();
});

test('an overlay is closed by its cross', async () => {
  const onClose = jest.fn();
  await openScreen('Checkout', () => (
    <OverlayContentContainer showDarkOverlay onOverlayClose={onClose}>
      <Card testID="card" renderTitle={() => <Text>Title</Text>}>
        <Text>Body</Text>
      </Card>
    </OverlayContentContainer>
  ));
  expect(screen.getByTestId('card')).toHaveTextContent('Body');
  await pressButton('Close');
  expect(onClose).toHaveBeenCalledTimes(1);
});

// Follows the heights fired below. The first, 60, only sets the starting point; 158 gives 98 and
// 138 gives -20, which staysWhenLower holds back. The last comes with a new width, 844 instead of
// 390, so its change in height is not reported.
test.each([
  ['moves nothing below it, and a turned phone counts as no growth', false, [98, -20]],
  ['can let the page stay where it is when it goes', true, [98]],
])('a banner that comes late %s', async (_, staysWhenLower, distances) => {
  const scrollBy = jest.fn();
  await render(
    <ScrollByContext value={scrollBy}>
      <GrowingPart staysWhenLower={staysWhenLower}>
        <Text>Hello</Text>
      </GrowingPart>
    </ScrollByContext>,
  );
  for (const [width, height] of [
    [390, 60],
    [390, 158],
    [390, 138],
    [844, 120],
  ]) {
    const nativeEvent = { layout: { width, height } };
    const part = screen.getByText('Hello').parent;
    if (part) await fireEvent(part, 'layout', { nativeEvent });
  }
  expect(scrollBy.mock.calls).toEqual(distances.map((distance) => [distance]));
});

// The banner grows from 60 to 158, so the page is asked to move by 98. From 40 that leads to 138,
// and from 0 to 98. With staysAtTop an offset of 0 means no scrolling at all.
test.each([
  ['the top of Home stays', true, 0, []],
  ['a scrolled Home follows', true, 40, [138]],
  ['any other page follows, also from its top', false, 0, [98]],
])('when a banner comes late, %s', async (_, staysAtTop, from, places) => {
  // The spy sits on the prototype that all cases share, so calls counted in an earlier row are
  // dropped first.
  const scroll = jest.spyOn(ScrollView.prototype, 'scrollTo').mockReset();
  await openScreen('Checkout', () => (
    <Page staysAtTop={staysAtTop}>
      <GrowingPart>
        <Text>Hello</Text>
      </GrowingPart>
    </Page>
  ));
  const [area] = screen.root?.queryAll(({ type }) => type === 'RCTScrollView') ?? [];
  const part = screen.getByText('Hello').parent;
  if (!area || !part) throw new Error('The page does not scroll.');
  // Page knows its position only from scroll events, so the starting offset has to be fired before
  // the banner grows.
  await fireEvent.scroll(area, { nativeEvent: { contentOffset: { y: from } } });
  for (const height of [60, 158]) {
    await fireEvent(part, 'layout', { nativeEvent: { layout: { width: 390, height } } });
  }
  expect(scroll.mock.calls.map(([place]) => place)).toEqual(
    places.map((y) => ({ y, animated: false })),
  );
});

// On return the page remembers its offset and scrolls there 100 ms later, provided the offset is
// above 0 and has not changed since. Untouched, 400 is restored. Swapping the content resets the
// offset to 0, and a scroll to 120 during the wait no longer matches 400, so neither of these
// scrolls.
test.each([
  ['is sent to where it stood, as it may have got shorter', '', [{ y: 400, animated: false }]],
  ['stays at its top if its content was changed for another', 'changed', []],
  ['goes where it is sent meanwhile', 'sent', []],
])('a page that comes back %s', async (_, event, places) => {
  const scroll = jest.spyOn(ScrollView.prototype, 'scrollTo').mockReset();
  let navigation: NavigationProp<RootParams> | undefined;
  // Set while the screen renders, so the test can switch its state from outside.
  let showList: (isShown: boolean) => void = () => {};
  await openScreen(
    'Checkout',
    () => {
      navigation = useNavigation<NavigationProp<RootParams>>();
      const [isList, setIsList] = useState(false);
      showList = setIsList;
      return <Page testID="page" isScrollView={!isList} />;
    },
    { leadsTo: ['Cart'] },
  );
  const [area] = screen.getByTestId('page').queryAll(({ type }) => type === 'RCTScrollView');
  if (!area) throw new Error('The page does not scroll.');
  await fireEvent.scroll(area, { nativeEvent: { contentOffset: { y: 400 } } });
  // Turning scrolling off and on again mounts a new scrolling area, which begins at its top.
  if (event === 'changed') {
    await act(() => showList(true));
    await act(() => showList(false));
  }
  await act(() => navigation?.navigate('Cart'));
  await act(() => navigation?.navigate('Checkout', undefined, { pop: true }));
  // Comes after the return but before the delay has passed, like a screen that scrolls itself as
  // it gets focus.
  if (event === 'sent')
    await fireEvent.scroll(area, { nativeEvent: { contentOffset: { y: 120 } } });
  // Exactly the delay that useReturnToPlace waits for.
  await act(() => void jest.advanceTimersByTime(100));
  expect(scroll.mock.calls.map(([place]) => place)).toEqual(places);
});

// The insets are known from the first render, so the padding must be right without a later update.
// With tabs the bottom edge is left out: 0 instead of 48, while the top keeps its 24.
test.each([
  ['all of the phone’s bars', false, 48],
  ['those that no tab bar covers', true, 0],
])('a page keeps clear of %s as it first appears', async (_, hasTabs, paddingBottom) => {
  const frame = { x: 0, y: 0, width: 360, height: 640 };
  const insets = { top: 24, bottom: 48, left: 0, right: 0 };
  await render(
    <SafeAreaProvider initialMetrics={{ frame, insets }}>
      <Page testID="page" hasTabs={hasTabs} />
    </SafeAreaProvider>,
  );
  expect(screen.getByTestId('page')).toHaveStyle({ paddingTop: 24, paddingBottom });
});
