/*
 * Picks one press at a time from the controls of a page and says which values the thing it touches
 * may show afterwards. `next` stores the page and the facts it is given, and the helpers read them
 * from there, so each press belongs to the page it was made for. Nothing happens on the screen
 * until the caller runs `act`. A number still being typed outlives the press in `hand.typed`, and
 * counters of choices and pages decide when the hand moves on.
 */
import { fireEvent } from '@testing-library/react-native';

import { readPage, type Control, type Facts, type Page } from './page';
import type { OneOf, Press, Purchase } from './purchase';

/** Long enough for a typed number to be checked, refused and corrected. */
export const A_WHILE = 2_000;

/** Ready meals a week. */
const [FEWEST, MOST] = [6, 36];
/**
 * "3" becomes "6", "40" becomes "36" and "12" stays. An empty text counts as 0 and so becomes "6".
 */
const nearestTo = (typed: string) => String(Math.min(Math.max(Number(typed), FEWEST), MOST));

/** What presses: at random, on whatever the page in front offers. */
export function createHand(purchase: Purchase, random: () => number) {
  const { things, words = {}, ways, steps, lists, entries, avoided = [], pass } = purchase;
  // An empty list gives undefined, which the callers use to see that there is nothing to pick.
  const oneOf: OneOf = (values) => values[Math.floor(random() * values.length)];
  const upTo = (most: number) => 1 + Math.floor(random() * most);
  const thingOf = (question: string) => things[question] ?? question;

  let page: Page;
  /** Each thing as it was last seen. */
  let seen: Facts;

  function answering({ kind, name, isChosen, question, element }: Control): Press {
    const value = kind === 'radio' ? name : isChosen ? 'no' : 'yes';
    const thing = thingOf(question);
    return { name, act: () => choose(thing, element), thing, values: [words[value] ?? value] };
  }

  /** The number that counts: an allowed one does as soon as it is typed, and until another allowed one. */
  const countOf = (thing: string) =>
    hand.typed?.thing === thing ? hand.typed.count : (seen[thing] ?? '');

  // The step may start from the number that counts or from the text in the field. With 12 in
  // force, "3" typed and a step of 1, the values are "13" and "4".
  function stepping(
    { name, element }: Control,
    { thing, by }: { thing: string; by: number },
  ): Press {
    const before = [countOf(thing), hand.typed?.thing === thing ? hand.typed.text : undefined];
    const values = before.map((count) => String(Number(count) + by));
    return { name, act: () => choose(thing, element), thing, values };
  }

  /** What is chosen later ends what was typed. */
  function choose(thing: string, element: Control['element']) {
    if (hand.typed?.thing === thing) hand.typed = undefined;
    return fireEvent.press(element);
  }

  // Without a pause the old number may still show, so both are accepted. Typing "3" over 12 allows
  // "12" or "3", and after a pause only "12". Putting the keyboard away then corrects to 6: "12"
  // or "6" at once, only "6" after a pause.
  function typing({ question, element }: Control): Press {
    const thing = thingOf(question);
    const pause = oneOf([0, A_WHILE]);
    const own = countOf(thing);
    if (hand.typed && random() < 0.5) {
      const corrected = nearestTo(hand.typed.text);
      const act = async () => {
        await fireEvent(element, 'blur');
        hand.typed = pause ? undefined : { thing, text: corrected, count: own };
      };
      const values = pause ? [corrected] : [own, corrected];
      return { name: 'puts the keyboard away', act, thing, values, pause };
    }
    const text = oneOf(entries[question] ?? []) ?? '';
    const isNumber = !!things[question];
    // A text that is no number of a known thing counts as typed, and so does a number that
    // `nearestTo` leaves alone.
    const count = !isNumber || nearestTo(text) === text ? text : own;
    const act = async () => {
      await fireEvent.changeText(element, text);
      if (isNumber) hand.typed = { thing, text, count };
    };
    const values = pause ? [count] : [own, text];
    return { name: `types ${text}`, act, thing, values, pause };
  }

  const listing = (
    { name, element }: Control,
    { thing, choose: choice }: Purchase['lists'][string],
  ) => {
    // The value is known only once the list is open, so `act` fills in `values` and extends `name`
    // on this same object. Read them after it has run.
    const press: Press = {
      name,
      thing,
      act: async () => {
        await fireEvent.press(element);
        await pass(0);
        press.values = [await choice(oneOf)];
        press.name += ` ${press.values}`;
      },
    };
    return press;
  };

  async function leavePage(element: Control['element']) {
    await fireEvent.press(element);
    await pass(0);
    // The page is read anew, since the press may have brought up a question that has to be
    // confirmed.
    const yes = readPage().controls.find(({ name }) => name === purchase.confirming);
    if (yes) await fireEvent.press(yes.element);
  }

  // Some choices on one page, then some pages further or back: so each choice meets many others.
  let choicesAhead = upTo(3);
  let pagesAhead = 0;
  let isOnTheWayBack = false;

  function next(current: Page, lastSeen: Facts, wanted?: string): Press {
    page = current;
    seen = lastSeen;
    // With two boxes ticked either may be cleared, but a single ticked one is left alone.
    const ticked = page.controls.filter(({ kind, isChosen }) => kind === 'checkbox' && isChosen);
    // Kept as functions, so that only the choice that is picked gets built and draws from
    // `random`.
    const choices: (() => Press)[] = [];
    const leaving: Press[] = [];
    for (const control of page.controls) {
      const { kind, name, isChosen, question, element } = control;
      if (wanted && name !== wanted) continue;
      // A button named in none of these tables is never pressed.
      const [way, step, list] = [ways[name], steps[name], lists[name]];
      // A page without any answer suggests its first one again.
      const isSettled = kind === 'radio' ? isChosen : isChosen && ticked.length < 2;
      if (kind === 'field') {
        if (entries[question]) choices.push(() => typing(control));
      } else if (kind !== 'button') {
        if (!isSettled && !avoided.includes(name)) choices.push(() => answering(control));
      } else if (way) leaving.push({ name, act: () => leavePage(element), way });
      else if (step) choices.push(() => stepping(control, step));
      else if (list) choices.push(() => listing(control, list));
    }
    // A wanted control skips the counters, but not the checks above: one that is avoided or
    // already settled is not found, and this throws.
    if (wanted) return choices[0]?.() ?? orNone(leaving[0]);
    const choice = choicesAhead > 0 && oneOf(choices);
    if (choice) {
      choicesAhead -= 1;
      return choice();
    }
    if (purchase.leave && leaving.length > 1) leaving.push(purchase.leave);
    const [ahead, behind] = [true, false].map((isAhead) =>
      leaving.filter(({ way }) => (way === 'on') === isAhead),
    );
    // A run goes one way for 1 to `reach` pages. With a reach of 4 and a draw of 0.5 it is 3
    // pages.
    if (pagesAhead === 0) {
      pagesAhead = upTo(purchase.reach);
      isOnTheWayBack = random() < 0.5;
    }
    // Where the page has no way in this direction the run turns round, and keeps the new direction
    // on the pages after it.
    if ((isOnTheWayBack ? behind : ahead)?.length === 0) isOnTheWayBack = !isOnTheWayBack;
    const press = orNone(oneOf((isOnTheWayBack ? behind : ahead) ?? []));
    pagesAhead -= 1;
    // New choices come only at the end of a run, so pages in its middle are passed without one,
    // unless some were left over.
    if (pagesAhead === 0) choicesAhead = upTo(3);
    return press;
  }

  function orNone(press: Press | undefined): Press {
    if (!press) throw new Error(`Nothing leads on from "${page.title}".`);
    return press;
  }

  const hand: {
    next: typeof next;
    /** A number in a field that nothing has ended yet: on phones, a press elsewhere leaves the field open. */
    typed?: { thing: string; text: string; count: string };
  } = { next };
  return hand;
}
