/*
 * A week button that goes to the main screen whether or not a callback is given; it grows to fill
 * its row instead of taking the full length.
 */
import translate from '@/i18n';
import { goToMain } from '@/navigation/navigationRef';
import { WeekButton } from './WeekButton';

interface Props {
  /** Runs before the Home tab opens. */
  onPress?: () => void;
  classes?: string;
}

export const ShopNowButton = ({ onPress, classes = '' }: Props) => (
  <WeekButton
    isFullLength={false}
    classes={`flex-grow ${classes}`}
    onPress={() => {
      onPress?.();
      goToMain();
    }}
  >
    {translate('buttons.shopNow')}
  </WeekButton>
);
