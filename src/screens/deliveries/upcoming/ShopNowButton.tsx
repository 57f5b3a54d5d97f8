import translate from '@/i18n';
import { goToMain } from '@/navigation/goToMain';
import { WeekButton } from '@/components/weeks/buttons/WeekButton';

interface Props {
  /** Of the week, as people read it. */
  date: string;
  /** Runs before the Home tab opens. */
  onPress?: () => void;
  classes?: string;
}

export const ShopNowButton = ({ date, onPress, classes = '' }: Props) => (
  <WeekButton
    isFullLength={false}
    accessibilityLabel={`${translate('buttons.shopNow')} ${date}`}
    classes={`flex-grow ${classes}`}
    onPress={() => {
      onPress?.();
      goToMain();
    }}
  >
    {translate('buttons.shopNow')}
  </WeekButton>
);
