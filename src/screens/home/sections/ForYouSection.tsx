/*
 * Lists suggested offers as cards under an optional title, with a button to the rewards page.
 * Cards stand below each other, or in wrapping rows on a wide screen, where each takes 49 of 100
 * so that two leave space for the gap.
 */
import { useContext } from 'react';
import { View } from 'react-native';

import { ViewMoreButton } from '@/components/kit/buttons/ViewMoreButton';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { useRewardsNavigation } from '@/hooks/navigation';
import { PressableCard } from '../blocks/PressableCard';
import { useForYouContent } from '../blocks/useForYouContent';

/** The offers that the content service suggests. Their place says where they lead, not their link. */
export function ForYouSection() {
  // The order of the items matters: the first card opens UnifiedReferral and the later ones
  // ShareWithFriends. An empty title leaves out the heading, and the button stays at the right.
  const { title, items } = useForYouContent();
  const openInRewards = useRewardsNavigation();
  const { isWide } = useContext(DeviceInfoContext);
  // Without offers the title and the button go too.
  if (items.length === 0) return null;
  return (
    <View style={tailwind('flex-grow gap-3 px-4 py-5 bg-grey-light')}>
      <View style={tailwind('flex-row items-center justify-end gap-3')}>
        {title !== '' && <TitleText role="heading" text={title} classes="flex-1 text-xl" />}
        <ViewMoreButton onPress={() => openInRewards('Rewards')} />
      </View>
      <View style={tailwind(`gap-3 ${isWide ? 'flex-row flex-wrap' : ''}`)}>
        {items.map((item, index) => (
          <PressableCard
            key={`${index}-${item.code}`}
            testID="for-you-card"
            index={index}
            item={item}
            classes={isWide ? 'w-49/100' : ''}
            handleOnCTAPress={() =>
              openInRewards(index === 0 ? 'UnifiedReferral' : 'ShareWithFriends')
            }
          />
        ))}
      </View>
    </View>
  );
}
