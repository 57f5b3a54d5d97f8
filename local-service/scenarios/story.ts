import type { Weekday } from '../calendar.ts';

/** What is special about one of the open weeks when a scenario begins. */
export type WeekStory = {
  /** What is in the box, when it is not what the plan put there. */
  holds?: 'nothing' | 'one grocery' | 'one dish' | 'a sold-out dish' | 'some of everything';
  isSkipped?: boolean;
  /** It comes a day later. */
  isMoved?: boolean;
  /** It can be neither skipped nor emptied. */
  isPromised?: boolean;
  /** The content tells of it. Nothing is delivered in the week of a closure. */
  notice?: 'holiday' | 'closure';
};

/** What is known about a customer when a scenario begins. A module that needs more adds a line. */
export type Story = {
  home?: { street: string; city: string; postalCode: string };
  /** The tag of the weekly plan, such as "family_4_3"; without one there is no subscription. */
  plan?: string;
  /** The plan is a former one. */
  cancelledWeeksAgo?: number;
  /** Tuesday when absent. */
  deliveryDay?: Weekday | 'tomorrow';
  /** How many open weeks the subscription shows. */
  weeks?: number;
  firstWeeks?: WeekStory[];
  /** How many boxes were delivered. With a past, a box whose cut-off is over is on its way. */
  pastOrders?: number;
  /** The latest delivery waits for its stars. Off, so that the sheet covers nobody else's Home. */
  isAskedToRate?: boolean;
  /** A second box follows the one on its way, a day later. */
  hasSecondBox?: boolean;
  /** The coupon in force, and how many of the latest orders have had it. */
  discount?: { code: string; used: number };
  card?: 'valid' | 'expired';
  /** Store credit in dollars. */
  credit?: string;
  /** Friends by their addresses, and how far each has come. */
  invited?: Record<string, 'LEAD' | 'PROSPECT' | 'SUBSCRIBED' | 'FIRST-ORDER-PLACED'>;
  /** How many free boxes are left to give; two when absent. */
  freeBoxes?: number;
};

export type Person = {
  email: string;
  /** Made up for this service, which only this machine can reach. */
  password: string;
  firstName: string;
  lastName: string;
  phone: string;
  story: Story;
};

export type Scenario = {
  name: string;
  about: string;
  people: Person[];
  /** The SKUs of what can't be had any more. */
  soldOut?: readonly string[];
  menu?: {
    size?: 'large';
    /** The first open week still comes from the older search index, the later ones do not. */
    generation?: 'older';
  };
  /** Values of the remote configuration that differ from the usual ones. */
  remoteValues?: Record<string, string>;
};
