import { screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet, type TextStyle } from 'react-native';
import { type Config, loadYoga, type Node, type Yoga } from 'yoga-layout/load';

type Element = typeof screen.container;

const engine = loadYoga();

/** The styles whose values are words, with the engine's names for their lists. */
const KEYWORDS: Readonly<Record<string, string>> = {
  alignContent: 'ALIGN',
  alignItems: 'ALIGN',
  alignSelf: 'ALIGN',
  display: 'DISPLAY',
  flexDirection: 'FLEX_DIRECTION',
  flexWrap: 'WRAP',
  justifyContent: 'JUSTIFY',
  overflow: 'OVERFLOW',
  position: 'POSITION_TYPE',
};
const OF_SIDES = /^(margin|padding|border)?(top|right|bottom|left|horizontal|vertical)?(width)?$/i;

function setStyle(yoga: Yoga, node: Node, style: object): void {
  // Colours and the like have no setter.
  const set = (name: string, ...values: unknown[]) =>
    Reflect.get(node, `set${name.charAt(0).toUpperCase()}${name.slice(1)}`)?.apply(node, values);
  const constant = (list: string, word: string): unknown =>
    Reflect.get(yoga, `${list}_${word.replace('-', '_').replace('now', 'no_w')}`.toUpperCase());

  for (const [name, value] of Object.entries(style)) {
    // Styles hold undefined values, and some that move.
    if (value === undefined || value === null || typeof value === 'object') continue;
    const [, kind, side] = OF_SIDES.exec(name) ?? [];
    const list = KEYWORDS[name];
    if (list) set(name === 'position' ? 'positionType' : name, constant(list, value));
    else if (kind || side) set(kind ?? 'position', constant('EDGE', side ?? 'all'), value);
    else if (/gap$/i.test(name)) set('gap', constant('GUTTER', name.slice(0, -3) || 'all'), value);
    else set(name, value);
  }
}

/** The mocked scroll view lacks the real one's styles, and those of its content. */
function styleOf(element: Element): TextStyle {
  const scroll = [element, element.parent].find((one) => one?.type === 'RCTScrollView');
  return StyleSheet.flatten([
    scroll && { flexDirection: scroll.props.horizontal ? 'row' : 'column' },
    scroll === element && { flexGrow: 1, flexShrink: 1, overflow: 'scroll' },
    scroll !== element && scroll?.props.contentContainerStyle,
    element.props.style,
  ]);
}

const wordsIn = (element: Element | string): string =>
  typeof element === 'string' ? element : element.children.map(wordsIn).join('');

function build(yoga: Yoga, config: Config, element: Element, nodes: Map<Element, Node>): Node {
  const node = yoga.Node.create(config);
  nodes.set(element, node);
  const style = styleOf(element);
  setStyle(yoga, node, style);
  if (element.type === 'Text') {
    // Near enough, as both layouts measure it so.
    const { fontSize = 14, lineHeight = 1.5 * fontSize } = style;
    const length = 0.6 * fontSize * wordsIn(element).length;
    node.setMeasureFunc((room, mode) => {
      const width = mode === yoga.MEASURE_MODE_UNDEFINED ? length : Math.min(length, room);
      return { width, height: lineHeight * Math.ceil(length / Math.max(width, fontSize)) };
    });
  } else {
    for (const child of element.children) {
      if (typeof child === 'string') continue;
      node.insertChild(build(yoga, config, child, nodes), node.getChildCount());
    }
  }
  return node;
}

/** What a phone gives another size than a browser: React Native keeps old habits of its layout engine. */
export async function oddSizes(): Promise<string[]> {
  const yoga = await engine;
  const config = yoga.Config.create();
  const nodes = new Map<Element, Node>();
  const page = build(yoga, config, screen.container, nodes);
  const { width, height } = Dimensions.get('window');
  const layOut = (habits: typeof yoga.ERRATA_ALL) => {
    config.setErrata(habits);
    page.calculateLayout(width, height);
    const sizeOf = (node: Node) => `${node.getComputedWidth()} × ${node.getComputedHeight()}`;
    return new Map(Array.from(nodes, ([element, node]) => [element, sizeOf(node)]));
  };
  const phone = layOut(yoga.ERRATA_ALL);
  const browser = layOut(yoga.ERRATA_NONE);
  page.freeRecursive();

  const isOdd = (part: Element) => phone.get(part) !== browser.get(part) && wordsIn(part) !== '';
  return screen.container
    .queryAll(isOdd, { matchDeepestOnly: true })
    .map((part) => `"${wordsIn(part)}" is ${phone.get(part)}, in a browser ${browser.get(part)}`);
}
