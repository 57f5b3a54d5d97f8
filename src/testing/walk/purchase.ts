import type { Facts } from './page';

export type OneOf = <Value>(values: readonly Value[]) => Value | undefined;

/**
 * How a person reads the pages of a purchase. A "thing" is what they choose or are told, such as the plan or the
 * day, under one name for all pages.
 */
export interface Purchase {
  /** The things by the questions that ask for them. Any other question is a thing of its own. */
  things: Facts;
  /** Where the pages tell of the things. The groups are named after them. */
  told: readonly RegExp[];
  /** Numbers that some page writes in words. */
  words?: Facts;
  /** What a thing follows from. It may change with these, and has to come back with them. */
  follows: Readonly<Record<string, readonly string[]>>;
  /** The things that count from the first sight on. The others are suggestions, until they are gone on with. */
  isGiven: (thing: string) => boolean;
  /** The sentences that say that something can't stay. Their groups are the values that have gone. */
  farewells: readonly RegExp[];
  /**
   * The buttons that leave a page: "on" with all that stands on it, "back" without settling it, "away" from all
   * that was pressed there.
   */
  ways: Readonly<Record<string, Way>>;
  /** One more way to leave it. */
  leave?: Press;
  /** The button of a dialog that may come before a page is left. */
  confirming?: string;
  /** The buttons that change a number by so much. */
  steps: Readonly<Record<string, { thing: string; by: number }>>;
  /** The buttons that open a list, each with a function that chooses there and tells the new value. */
  lists: Readonly<Record<string, { thing: string; choose: (oneOf: OneOf) => Promise<string> }>>;
  /** What is typed into each field. */
  entries: Readonly<Record<string, readonly string[]>>;
  /** The answers that this walk leaves alone. */
  avoided?: readonly string[];
  /** The first presses, by name: "Continue > Four > Continue". Chance takes over from there. */
  beginning?: readonly string[];
  /** The most pages from one choice to the next. */
  reach: number;
  /** Lets answers arrive and time pass. */
  pass: (milliseconds: number) => Promise<void>;
}

type Way = 'on' | 'back' | 'away';

export interface Press {
  name: string;
  act: () => Promise<unknown>;
  way?: Way;
  /** What it names, and the values that this may have afterwards. */
  thing?: string;
  values?: readonly string[];
  /** In milliseconds, until the next press. */
  pause?: number;
}
