/** What the customer can give to friends. Either part may be missing: then there is no such offer. */
export interface UserPromotionsModel {
  freebox?: { remaining?: number | null; sent?: number } | null;
  giveget?: {
    /** Dollars off for the friend. */
    give?: number | null;
    /** Dollars earned when the friend subscribes and orders. */
    get?: number | null;
    is_active?: boolean;
    /** The customer's own link. */
    shareable_url?: string | null;
  } | null;
}
