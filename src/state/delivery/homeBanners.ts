import type { CardExpiryInfo } from '../payment/getExpiryInfo';

/**
 * What Home last showed around the weeks. These are saved and what is behind the banners is not, so at
 * a start they have their room kept until they are known again.
 */
export interface HomeBanners {
  /** The weeks with a discount. */
  discountedDates: readonly string[];
  hasInvitation: boolean;
  hasMessage: boolean;
  /** Of the card on file. */
  cardExpiry?: Pick<CardExpiryInfo, 'exp_year' | 'exp_month'>;
}
