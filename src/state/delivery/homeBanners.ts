import type { CardExpiryInfo } from '../payment/getExpiryInfo';

/**
 * Which banners Home last showed beside the weeks. After a start Home draws the saved weeks at once, and keeps
 * room for these banners until their contents have been read again.
 */
export interface HomeBanners {
  /** The weeks with a discount. */
  discountedDates: readonly string[];
  hasInvitation: boolean;
  hasMessage: boolean;
  /** Of the card on file. */
  cardExpiry?: Pick<CardExpiryInfo, 'exp_year' | 'exp_month'>;
}
