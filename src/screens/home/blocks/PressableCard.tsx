import { OfferTile } from '@/components/content/OfferTile';
import type { UpsellTile } from '@/services/content';

interface Props {
  index: number;
  item?: Partial<UpsellTile>;
  classes?: string;
  handleOnCTAPress?: (url: UpsellTile['ctaUrl']) => void;
  /** The index is put behind it. */
  testID?: string;
}

/** One of the suggestions of the content service. */
export const PressableCard = ({
  index,
  item = {},
  classes,
  handleOnCTAPress,
  testID = '',
}: Props) => (
  <OfferTile
    tile={item}
    classes={classes}
    testID={`${testID}-${index}`}
    onPress={() => handleOnCTAPress?.(item.ctaUrl)}
  />
);
