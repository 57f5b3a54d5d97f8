/*
 * Offers a button that shares the customer's link, with a drawing beside it. The link is taken
 * from the promotions, and `useShareLink` turns it into the function that the button calls. While
 * the link is missing the button is there but disabled; if reading the promotions failed, a notice
 * with a retry takes the place of the whole row.
 */
import { useContext } from 'react';
import { View } from 'react-native';

import { TouchableDebounce } from '@/components/kit/buttons/TouchableDebounce';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { VessimoRewardsBox } from '@/components/kit/drawings/RewardsBox';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useUserPromotions } from '@/hooks/promotions';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { useShareLink } from '../sharing/useShareLink';

/** Passes the customer's own link on through another app. */
export function OtherOptions() {
  const { isNarrow } = useContext(DeviceInfoContext);
  const { userPromotions, promotionsState, fetchUserPromotions } = useUserPromotions();
  const link = userPromotions?.giveget?.shareable_url;
  // The second argument is the pause between two sharings, in milliseconds: presses at 0 and 1,000
  // count, the one at 999 doesn't. The button's own `debounceTime` is 0, so the pause is set here.
  const share = useShareLink(link, 1_000);
  // A link that is known outlives a failed second read. Promotions that arrive without a link
  // don't end here either: the button then stays grey.
  if (!link && promotionsState === STATES.ERROR) {
    return (
      <LoadFailure
        title={translate('unifiedRewardsScreen.linkFailure')}
        onRetry={fetchUserPromotions}
      />
    );
  }
  return (
    <View style={tailwind('flex-row items-center pt-4 border-t border-grey')}>
      <View style={tailwind('w-3/5 items-start')}>
        <BaseText text={translate('unifiedRewardsScreen.shareText')} classes="text-sm" />
        <TouchableDebounce
          testID="unified-rewards-screen__share-button"
          debounceTime={0}
          disabled={!link}
          onPress={share}
          classes="min-h-11 justify-center"
        >
          <TitleText
            text={translate('unifiedRewardsScreen.shareCTA')}
            classes={`text-base underline ${link ? 'text-teal' : 'text-grey-medium'}`}
          />
        </TouchableDebounce>
      </View>
      <View style={tailwind('flex-1 items-end')}>
        <VessimoRewardsBox width={isNarrow ? 84 : 112} />
      </View>
    </View>
  );
}
