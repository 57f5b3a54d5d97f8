/*
 * Joins the total saving, the countdown and the link that unfolds the banner into one running
 * text. It holds no state: `toggled` comes from the parent and picks the link's wording, and a
 * press hands the opposite value back.
 */
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { LinkText } from '@/components/kit/text/LinkText';
import { TitleText } from '@/components/kit/text/TitleText';
import { formatCurrency } from '@/formatting/money';
import translate from '@/i18n';
import { MultiBoxTimer } from './MultiBoxTimer';

interface Props {
  toggled: boolean;
  /**
   * Without it the link still shows, but a press does nothing.
   */
  setToggled?: (isExpanded: boolean) => void;
  /** Dollars. */
  discountTotal?: number;
}

/** The first line of the promotion, which is always visible. */
export function MultiBoxUnToggled({ toggled, setToggled, discountTotal }: Props) {
  const saving = translate('upsellScreen.multiBox.multiBoxSaving', {
    discountTotal: formatCurrency({ amount: discountTotal, decimalPlaces: 2 }),
  });
  // The countdown draws nothing once it has run out. The space after `saving` then still keeps the
  // link apart from the sentence.
  return (
    <View style={tailwind('px-4 py-3')}>
      <BaseText
        classes="text-base text-center"
        numberOfLines={0}
        text={
          <>
            <TitleText text={`${saving} `} classes="text-base" />
            <MultiBoxTimer />
            <LinkText
              testID={toggled ? 'banner-hide-link' : 'banner-show-link'}
              text={translate(`upsellScreen.multiBox.${toggled ? 'showLess' : 'showMore'}`)}
              classes="text-base font-bold text-teal underline"
              onPress={() => setToggled?.(!toggled)}
            />
          </>
        }
      />
    </View>
  );
}
