/*
 * Draws a radio group with one card for each category and reports the code of the card that is
 * pressed. The cards come from `data` if it is given, otherwise from useL1Plans. The selection
 * belongs to the parent: a press changes nothing here until a new `selectedCode` comes back.
 * `isStacked` and the width of the device together decide on one of three layouts, each with its
 * own picture size.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { useContext } from 'react';
import { View } from 'react-native';

import { ContentPicture } from '@/components/content/ContentPicture';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { getColor, tailwind } from '@/components/kit/style';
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
  /**
   * Gets an empty string for a category without a code.
   */
  onPress: (code: string) => void;
  /** Replaces the categories from the store. */
  data?: readonly PlanL1Category[];
  /** Puts a large picture above the text. */
  isStacked?: boolean;
}

/** Meal kits or ready meals. */
export function L1ProductCards({ selectedCode, onPress, data, isStacked = false }: Props) {
  // Runs even when `data` is given, because a hook can't be called conditionally.
  const categories = useL1Plans();
  const hasBadge = useFirstTimeBadge();
  // A wide device alone isn't enough: cards that aren't stacked stay in one column.
  const isBesideAnother = useContext(DeviceInfoContext).isWide && isStacked;
  return (
    <View role="radiogroup" style={tailwind(isBesideAnother ? 'flex-row gap-3' : 'gap-3')}>
      {(data ?? categories).map(({ code, title, description, image }, place) => {
        // An empty `selectedCode` counts as none and marks the first card. A code that matches no
        // category marks no card.
        const isSelected = selectedCode ? selectedCode === code : place === 0;
        // The padding compensates for the thicker border, so that nothing moves.
        const frame = isSelected ? 'border-3 border-teal p-2' : 'border border-gray-300 p-2.5';
        // False at first, until the hook has read the storage. The badge has two possible places
        // below, and `isStacked` picks one.
        const badge = hasBadge && place === 0 && <NewBadge />;
        return (
          <Choice
            key={code ?? place}
            isSelected={isSelected}
            onPress={() => onPress(code ?? '')}
            classes={`${isStacked ? 'gap-2' : 'flex-row gap-3'} ${isBesideAnother ? 'flex-1' : ''} bg-white rounded-lg ${frame}`}
          >
            <ContentPicture
              picture={image}
              resolution={isStacked ? 900 : undefined}
              classes="rounded-md"
              styles={isBesideAnother ? TALL_PICTURE : isStacked ? WIDE_PICTURE : PICTURE}
            />
            <View style={tailwind(isStacked ? 'px-2 pb-1' : 'flex-1 pb-5')}>
              {!isStacked && <View style={tailwind('min-h-5')}>{badge}</View>}
              <View style={tailwind('flex-row items-center gap-2')}>
                <TitleText text={title} classes="text-lg flex-shrink" />
                {isStacked && <View style={tailwind('flex-grow')}>{badge}</View>}
                {isStacked && isSelected && <CircleCheck size={22} color={getColor('teal')} />}
              </View>
              <BaseText text={description} classes="text-sm text-grey-dark" numberOfLines={0} />
            </View>
          </Choice>
        );
      })}
    </View>
  );
}

const PICTURE = { width: 100, minHeight: 100 };
/**
 * Height follows width: 360 points wide gives 360 / 2.4 = 150.
 */
const WIDE_PICTURE = { aspectRatio: 2.4 };
/**
 * Beside another card there is about half the width, so the ratio is lower: 180 / 1.44 = 125
 * points high, where 2.4 would leave 75.
 */
const TALL_PICTURE = { aspectRatio: 1.44 };
