import type { CardExpiryInfo } from '../payment/getExpiryInfo';

/**
 * The banners that Home last showed around the weeks. The weeks are saved, what the banners tell is
 * not: at a start their room is kept until it is known again.
 */
export interface HomeBanners {
  /** The weeks with a discount. */
  discountedDates: readonly string[];
  hasInvitation: boolean;
  hasMessage: boolean;
  /** Of the card on file. */
  cardExpiry?: Pick<CardExpiryInfo, 'exp_year' | 'exp_month'>;
}
