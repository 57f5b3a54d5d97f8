/*
 * Draws one label with its value below it, or with a skeleton while the value is loading.
 * SubscriptionDetails renders one for each row that has a value.
 */
import { View } from 'react-native';

import { Busy } from '@/components/kit/placeholders/Busy';
import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';

/**
 * Each key is also the last part of a translation key for the label, so a new one needs its
 * translation too.
 */
export type DetailKey = 'name' | 'recipesPerWeek' | 'servings' | 'totalCostPerWeek' | 'deliveryDay';

interface Props {
  title: DetailKey;
  value: string;
  hasActiveZoomText?: boolean;
  isLoading?: boolean;
}

/**
 * Loading is the default: a caller that leaves out isLoading gets the skeleton and never the
 * value.
 */
export function SubscriptionDataLine({ title, value, hasActiveZoomText, isLoading = true }: Props) {
  const size = hasActiveZoomText ? 'text-sm' : 'text-base';
  return (
    <View style={tailwind('mt-3')}>
      <BaseText
        text={translate(`flexSubscriptionDetails.subscription.card.title.${title}`)}
        classes={`${size} text-grey-dark`}
      />
      {isLoading ? (
        <Busy>
          <TextItemSkeleton width="50%" marginVertical={1.5} />
        </Busy>
      ) : (
        <TitleText text={value} classes={size} />
      )}
    </View>
  );
}
