import { View } from 'react-native';

import { ContentPicture } from '@/components/content/ContentPicture';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { NewBadge } from '@/components/kit/text/NewBadge';
import { TitleText } from '@/components/kit/text/TitleText';
import type { PlanL1Category } from '@/services/content';
import { Choice } from './Choice';
import { useFirstTimeBadge } from './useFirstTimeBadge';
import { useL1Plans } from './useL1Plans';

interface Props {
  /** Without one the first card is selected. */
  selectedCode?: string;
  onPress: (code: string) => void;
  /** In place of the categories that the app holds. */
  data?: readonly PlanL1Category[];
}

/** Meal kits or ready meals. */
export function L1ProductCards({ selectedCode, onPress, data }: Props) {
  const categories = useL1Plans();
  const hasBadge = useFirstTimeBadge();
  return (
    <View role="radiogroup" style={tailwind('gap-3')}>
      {(data ?? categories).map(({ code, title, description, image }, place) => {
        const isSelected = selectedCode ? selectedCode === code : place === 0;
        // The padding makes up for the border, so that nothing moves.
        const frame = isSelected ? 'border-3 border-teal p-2' : 'border border-gray-300 p-2.5';
        return (
          <Choice
            key={code ?? place}
            isSelected={isSelected}
            onPress={() => onPress(code ?? '')}
            classes={`flex-row gap-3 bg-white rounded-lg ${frame}`}
          >
            <ContentPicture picture={image} classes="rounded-md" styles={PICTURE} />
            <View style={tailwind('flex-1 pb-5')}>
              <View style={tailwind('min-h-5')}>{hasBadge && place === 0 && <NewBadge />}</View>
              <TitleText text={title} classes="text-lg" />
              <BaseText text={description} classes="text-sm text-grey-dark" numberOfLines={0} />
            </View>
          </Choice>
        );
      })}
    </View>
  );
}

const PICTURE = { width: 100, minHeight: 100 };
