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

/** Lays out what is drawn, with the old habits of React Native or without, and reads each part. */
async function layOut<Value>(habits: 'ALL' | 'NONE', read: (node: Node) => Value) {
  const yoga = await engine;
  const config = yoga.Config.create();
  config.setErrata(yoga[`ERRATA_${habits}`]);
  const nodes = new Map<Element, Node>();
  const page = build(yoga, config, screen.container, nodes);
  const { width, height } = Dimensions.get('window');
  page.calculateLayout(width, height);
  const parts = new Map(Array.from(nodes, ([element, node]) => [element, read(node)]));
  page.freeRecursive();
  return parts;
}

/** What a phone gives another size than a browser: React Native keeps old habits of its layout engine. */
export async function oddSizes(): Promise<string[]> {
  const sizeOf = (node: Node) => `${node.getComputedWidth()} × ${node.getComputedHeight()}`;
  const phone = await layOut('ALL', sizeOf);
  const browser = await layOut('NONE', sizeOf);
  const isOdd = (part: Element) => phone.get(part) !== browser.get(part) && wordsIn(part) !== '';
  return screen.container
    .queryAll(isOdd, { matchDeepestOnly: true })
    .map((part) => `"${wordsIn(part)}" is ${phone.get(part)}, in a browser ${browser.get(part)}`);
}

interface Area {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

function areaOf(node: Node): Area {
  const parent = node.getParent();
  const origin = parent ? areaOf(parent) : { left: 0, top: 0 };
  const left = origin.left + node.getComputedLeft();
  const top = origin.top + node.getComputedTop();
  const right = left + node.getComputedWidth();
  return { left, top, right, bottom: top + node.getComputedHeight() };
}

function reachOf(area: Area, hitSlop: Partial<Area> | number = {}): Area {
  const by = (side: keyof Area) => (typeof hitSlop === 'number' ? hitSlop : (hitSlop[side] ?? 0));
  return {
    left: area.left - by('left'),
    top: area.top - by('top'),
    right: area.right + by('right'),
    bottom: area.bottom + by('bottom'),
  };
}

/** How far two areas lie in each other. */
const overlapOf = (one: Area, other: Area): number =>
  Math.min(
    Math.min(one.right, other.right) - Math.max(one.left, other.left),
    Math.min(one.bottom, other.bottom) - Math.max(one.top, other.top),
  );

/** A touch so near to the edge of a control may be meant for its neighbour. */
const NEAR = 10;

const isControl = ({ type, props }: Element): boolean =>
  type === 'TextInput' || !!props.onStartShouldSetResponder;

/** The page or scrolling area that a control stands in. It takes no touches beyond that. */
const frameOf = ({ parent }: Element): Element | null =>
  parent && !/^(RCTScrollView|RNSScreen)$/.test(parent.type) ? frameOf(parent) : parent;

/** The controls that take touches meant for an earlier one. A browser has no `hitSlop`. */
export async function farReaches(): Promise<string[]> {
  const areas = await layOut('ALL', areaOf);
  const controls = [...areas]
    .filter(([element]) => isControl(element))
    .map(([element, area]) => ({
      area,
      reach: reachOf(area, element.props.hitSlop),
      frame: frameOf(element),
      name: element.props.testID || element.props.accessibilityLabel || wordsIn(element),
    }));
  return controls.flatMap(({ area, reach, frame, name }, place) =>
    controls
      .slice(0, place)
      // What lies on another control does so on purpose.
      .filter((other) => other.frame === frame && overlapOf(area, other.area) <= 0)
      .filter((other) => overlapOf(reach, other.area) > NEAR)
      .map((other) => `"${name}" takes touches on "${other.name}"`),
  );
}
