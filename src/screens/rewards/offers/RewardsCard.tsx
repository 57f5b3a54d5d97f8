/*
 * Renders an offer as a tile, or nothing when the customer's promotions lack it.
 */
import { OfferTile } from '@/components/content/OfferTile';
import type { UpsellTile } from '@/services/content';
import type { UserPromotionsModel } from '@/state/promotions/types';

/** The cards that are only shown to those who have what they offer. */
export const RewardTypes = { GIVE_GET: 'reward-giveget', FREEBOX: 'reward-freebox' } as const;

interface Props {
  rewardsType?: Partial<UpsellTile>;
  userPromotions?: UserPromotionsModel;
  handleOnCTAPress: (code: UpsellTile['code']) => void;
  classes?: string;
}

export function RewardsCard({
  rewardsType = {},
  userPromotions = {},
  handleOnCTAPress,
  classes,
}: Props) {
  const { code } = rewardsType;
  // A count of 0 hides the card just as a missing one does.
  if (code === RewardTypes.FREEBOX && !userPromotions.freebox?.remaining) return null;
  // Only presence counts here, not `is_active`. Codes other than these two skip both checks and go
  // straight to the tile.
  if (code === RewardTypes.GIVE_GET && !userPromotions.giveget) return null;
  return <OfferTile tile={rewardsType} classes={classes} onPress={() => handleOnCTAPress(code)} />;
}
