import { screen } from '@testing-library/react-native';

type Element = ReturnType<typeof screen.queryAllByText>[number];
type Node = Element | string;

/** What stands on a page, by its name: `{ 'How many evenings a week?': '4' }`. */
export type Facts = Readonly<Record<string, string>>;

/** Something to press or to type into. */
export interface Control {
  kind: 'radio' | 'checkbox' | 'button' | 'field';
  name: string;
  /** What it answers. A check box answers for itself. */
  question: string;
  isChosen: boolean;
  element: Element;
}

export interface Page {
  title: string;
  /** What the controls hold. */
  answers: Facts;
  /** The answers that each question offers, with their prices. */
  offers: Facts;
  controls: readonly Control[];
  text: string;
}

/** Stands before the name of what it is on. */
const BADGE = 'New';

/** The pages of a tab that isn't in front say so by their state. */
const isHidden = ({ props }: Element) =>
  String(props['aria-hidden']) === 'true' || props.activityState === 0;
const isInSight = (element: Element): boolean =>
  !isHidden(element) && (!element.parent || isInSight(element.parent));

const wordsOf = (node: Node): string =>
  typeof node === 'string' ? node : node.children.map(wordsOf).join('');

const linesOf = (node: Node): string[] => {
  if (typeof node === 'string') return [node];
  if (isHidden(node)) return [];
  return node.type === 'Text' ? [wordsOf(node)] : node.children.flatMap(linesOf);
};

/** Reads the page in front, from its top to its end. */
export function readPage(): Page {
  const front = screen.container
    .queryAll((element) => element.type === 'RNSScreen' && isInSight(element))
    .at(-1);
  if (!front) throw new Error('No page is open.');
  const answers: Record<string, string> = {};
  const offers: Record<string, string> = {};
  const controls: Control[] = [];
  let title = '';
  let heading = '';
  /** What only a screen reader says. */
  const labels: string[] = [];

  function read(node: Node, group?: string): void {
    if (typeof node === 'string' || isHidden(node)) return;
    const { props, type } = node;
    const role = props.role ?? props.accessibilityRole;
    const state = props.accessibilityState ?? {};
    const lines = linesOf(node);
    const label: string | undefined = props.accessibilityLabel ?? props['aria-label'];
    const control = { name: label ?? lines[0] ?? '', isChosen: !!state.checked, element: node };
    if (role === 'heading') {
      heading = wordsOf(node);
      title ||= heading;
    } else if (role === 'radiogroup') {
      let question = label ?? heading;
      if (offers[question]) question += ' (2)';
      node.children.forEach((child) => read(child, question));
      return;
    } else if (role === 'radio') {
      const question = group ?? heading;
      const name = lines.find((line) => line !== BADGE) ?? '';
      const prices = lines.filter((line) => line.startsWith('$'));
      controls.push({ ...control, kind: 'radio', name, question });
      offers[question] = [offers[question], name, ...prices].filter(Boolean).join(' ');
      if (control.isChosen) answers[question] = name;
      if (label) labels.push(label);
      return;
    } else if (role === 'checkbox') {
      const question = `${heading} ${control.name}`;
      controls.push({ ...control, kind: 'checkbox', question });
      answers[question] = control.isChosen ? 'yes' : 'no';
      return;
    } else if (type === 'TextInput') {
      controls.push({ ...control, kind: 'field', question: control.name });
      answers[control.name] = props.value ?? '';
    } else if (role === 'button' && !state.disabled) {
      controls.push({ ...control, kind: 'button', question: heading });
    }
    node.children.forEach((child) => read(child, group));
  }
  read(front);
  return { title, answers, offers, controls, text: [...linesOf(front), ...labels].join('\n') };
}
