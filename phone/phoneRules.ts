/*
 * Looks through what is drawn at the moment for things that work in a browser but not on a phone.
 * `brokenRules` tries each test in `RULES` on the elements of the screen, then adds what the two
 * layout checks find, which is why it is async. A test gives something truthy for an element that
 * breaks its rule, and those for one platform ask `Platform.OS` first. The result is a list of
 * sentences for a person to read, empty if nothing was found, and one element can appear under
 * several rules.
 */
import { screen } from '@testing-library/react-native';
import { inspect } from 'node:util';
import { PixelRatio, Platform, StyleSheet } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

import { farReaches, oddSizes } from './layout';

/**
 * Taken from what a query returns, so the type needs no import of its own.
 */
type Element = ReturnType<typeof screen.queryAllByText>[number];

/**
 * Scrolling counts as on unless `scrollEnabled` is exactly false, since a view that leaves it out
 * scrolls too.
 */
const isScrollingDown = ({ type, props }: Element): boolean =>
  type === 'RCTScrollView' && !props.horizontal && props.scrollEnabled !== false;

/**
 * Climbs from parent to parent until one matches, and gives false at the root, which has no
 * parent. The element itself is not tried: a lone scroll view doesn't stand in a scrolling area,
 * but one anywhere inside another does.
 */
const stands = (element: Element, isOuter: (outer: Element) => boolean): boolean =>
  element.parent !== null && (isOuter(element.parent) || stands(element.parent, isOuter));

/**
 * A safe area view says by its `edges` whether it pads the bottom. Anything else is known only by
 * a bottom padding equal to the inset that `setup.js` sets, 47, so a style that used 47 for
 * another reason would be taken for one that keeps clear.
 */
const keepsClearOfBottomEdge = ({ type, props }: Element): boolean =>
  type === 'RNCSafeAreaView'
    ? props.edges.bottom !== 'off'
    : StyleSheet.flatten(props.style)?.paddingBottom === initialWindowMetrics?.insets.bottom;

/**
 * Takes one source or a list of them. What isn't a picture gives an empty list and so breaks no
 * rule about addresses, while a picture without a source gives undefined, which fails the rule
 * about whole addresses. The rule on inverted colours compares two booleans: an address with
 * `/icons/` is reported if the picture ignores inversion, any other if it doesn't.
 */
const addressesOf = ({ type, props }: Element): unknown[] =>
  type.endsWith('ExpoImage') ? [props.source].flat().map((source) => source?.uri) : [];

/**
 * Matches `number-pad`, `decimal-pad`, `phone-pad` and `numeric`; a field without a `keyboardType`
 * doesn't match. Two rules divide on this: fields with such a pad must word its button, and the
 * others must refuse correction on an iPhone if they have a single line.
 */
const hasNumberPad = ({ keyboardType }: Element['props']): boolean =>
  /pad$|numeric/.test(keyboardType);

/** Each rule with a test that finds the elements breaking it. A browser copes with all of them. */
const RULES: Readonly<Record<string, (element: Element) => boolean>> = {
  'An iPhone never scrolls the page under a finger that is on an area scrolling the same way': (
    element,
  ) => isScrollingDown(element) && stands(element, isScrollingDown),
  'The tab bar keeps clear of the edge of the screen: a page above it that does so too leaves a gap':
    (element) =>
      keepsClearOfBottomEdge(element) &&
      stands(element, ({ type }) => type === 'RNSScreenContainer'),
  'Android lets no touch through a text: a view around it does': ({ type, props }) =>
    type === 'Text' &&
    /none/.test(props.pointerEvents ?? StyleSheet.flatten(props.style)?.pointerEvents),
  'An iPhone looks for the links in a text as if it had no padding: they answer elsewhere': (
    element,
  ) =>
    element.type === 'Text' &&
    Object.entries(StyleSheet.flatten(element.props.style) ?? {}).some(
      ([name, size]) => name.startsWith('padding') && size,
    ) &&
    element.queryAll(({ props }) => props.onPress).length > 0,
  'Android enlarges lines by another rule than letters: a text that grows sets no height for them':
    ({ props }) =>
      Platform.OS === 'android' &&
      PixelRatio.getFontScale() > 1 &&
      props.allowFontScaling !== false &&
      StyleSheet.flatten(props.style)?.lineHeight,
  'A picture needs its whole address: a phone has no page that the rest could come from': (
    element,
  ) => addressesOf(element).some((address) => !/^https?:/.test(String(address))),
  'An iPhone takes out what is not displayed: a card that was typed there is gone': (element) =>
    Platform.OS === 'ios' &&
    element.type === 'CardField' &&
    stands(element, ({ props }) => StyleSheet.flatten(props.style)?.display === 'none'),
  'An iPhone corrects the names that are typed, unless the field refuses': ({ type, props }) =>
    Platform.OS === 'ios' &&
    type === 'TextInput' &&
    !props.multiline &&
    !hasNumberPad(props) &&
    props.autoCorrect !== false,
  'The button above an iPhone’s number pad is English, unless the field words it': ({
    type,
    props,
  }) => type === 'TextInput' && hasNumberPad(props) && !props.inputAccessoryViewButtonLabel,
  'An iPhone runs a script of ours in a web page only if the app listens to that page': ({
    type,
    props,
  }) =>
    Platform.OS === 'ios' &&
    type === 'RNCWebView' &&
    props.injectedJavaScript &&
    !props.messagingEnabled,
  'An iPhone that inverts its colours leaves photographs as they are, and no icon': (element) =>
    addressesOf(element).some(
      (address) =>
        String(address).includes('/icons/') === !!element.props.accessibilityIgnoresInvertColors,
    ),
  'A tap on an iPhone’s clock leads to the top only where no row that scrolls sideways asks for it':
    ({ type, props }) =>
      type === 'RCTScrollView' && props.horizontal && props.scrollsToTop !== false,
  'A scroll that begins on a button must end its press': ({ type, props }) =>
    type === 'RCTScrollView' && props.disableScrollViewPanResponder,
  // Those of libraries hear of no focus.
  'A busy phone and VoiceOver press a control rightly only if it is the kit’s `Pressable`': ({
    props,
  }) => props.onClick && props.onFocus && !props.onAccessibilityTap,
  'A gliding page on Android takes a touch back only from the gesture library’s older rows': ({
    type,
    parent,
  }) => type === 'RCTScrollView' && !!parent?.props.handlerTags,
};

/**
 * Without a `testID`, the props themselves have to identify the element, kept on one line and cut
 * at 200 characters.
 */
const nameOf = ({ props }: Element): string =>
  props.testID ?? inspect(props, { breakLength: Infinity }).slice(0, 200);

/** What is drawn now and would fail on a phone. */
export const brokenRules = async (): Promise<string[]> => [
  ...Object.entries(RULES).flatMap(([rule, isBroken]) =>
    screen.container.queryAll(isBroken).map((element) => `${rule}: ${nameOf(element)}`),
  ),
  ...(await oddSizes()),
  ...(await farReaches()),
];
