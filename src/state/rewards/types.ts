import type { RequestState } from '../contract';

export const LEAD_STATUSES = {
  LEAD: 'LEAD',
  PROSPECT: 'PROSPECT',
  SUBSCRIBED: 'SUBSCRIBED',
  FIRST_ORDER_PLACED: 'FIRST-ORDER-PLACED',
  REMINDER_SENT: 'REMINDER_SENT',
} as const;

/** An invited friend as the service tells of them. */
export interface ApiReferral {
  id: number | string;
  promotion_id?: number | string | null;
  amount_user_get?: number | null;
  lead_email: string;
  status?: string | null;
  is_nudge_available?: boolean | null;
}

export interface Referral {
  id: number | string;
  promotionId: number | string;
  /** Dollars that the customer earns for this friend. */
  amount: number;
  email: string;
  /** One of `LEAD_STATUSES`, or one that this version does not know yet. */
  status: string;
  /** Of the reminder. */
  state: RequestState;
  isNudgeAvailable: boolean;
}

/** Whom a reminder is for. */
export type Nudge = Pick<Referral, 'promotionId' | 'email'>;

/** What invitations have earned, in dollars, and who was invited. Absent means not known. */
export interface Credits {
  /** Of the request for the amounts. */
  state?: RequestState;
  received?: number;
  pending?: number;
  referralsState?: RequestState;
  referrals?: readonly Referral[];
}
