import { useContext, useEffect, useRef } from 'react';
import { useWindowDimensions, View, type FlatList } from 'react-native';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { HorizontalList } from '@/components/kit/lists/HorizontalList';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useUserAnonymous } from '@/hooks/user';
import translate from '@/i18n';
import { ProteinCustomizationListItem, type ProteinCard } from './ProteinCustomizationListItem';

interface Props {
  cards: readonly ProteinCard[];
  selectedIndex: number;
  onSelect: (index: number) => void;
  /** The servings that the prices are for. */
  servings?: number;
  /** Nothing can be chosen any more, and no price compared. */
  disabled?: boolean;
}

const GAP = 12;

/** The proteins of a dish, to choose one. Guests see neither servings nor prices. */
export function ProteinCustomizationList({
  cards,
  selectedIndex,
  onSelect,
  servings,
  disabled = false,
}: Props) {
  const isAnonymous = useUserAnonymous();
  // A part of the third card always shows: that is how one knows that there are more.
  const cardsInSight = useContext(DeviceInfoContext).hasActiveZoomText ? 2.3 : 2.55;
  const width = Math.min(Math.round((useWindowDimensions().width - 40) / cardsInSight), 180);
  const list = useRef<FlatList<ProteinCard>>(null);

  // A protein that wasn't pressed here, such as the one in the box, may stand beyond the edge of the screen.
  const pressed = useRef(-1);
  useEffect(() => {
    if (selectedIndex === pressed.current) return undefined;
    pressed.current = -1;
    const offset = Math.max(selectedIndex - 1, 0) * (width + GAP);
    const timer = setTimeout(() => list.current?.scrollToOffset({ offset, animated: false }), 50);
    return () => clearTimeout(timer);
  }, [selectedIndex, width]);

  const title = translate('proteinCustomizationModal.proteinList.title');
  return (
    <View role="radiogroup" aria-label={title} style={tailwind('mt-4')}>
      <View style={tailwind('flex-row flex-wrap items-baseline justify-between space-x-2 mb-2')}>
        <TitleText text={title} role="heading" classes="text-base" />
        {!isAnonymous && !!servings && (
          <BaseText
            text={translate('proteinCustomizationModal.proteinList.subtitle', {
              numServings: servings,
            })}
            classes="text-grey-dark"
          />
        )}
      </View>
      <HorizontalList
        scrollViewRef={list}
        data={cards}
        keyExtractor={(_, index) => String(index)}
        showSeparator
        renderItem={({ item, index }) => (
          <ProteinCustomizationListItem
            {...item}
            price={isAnonymous || disabled ? null : item.price}
            width={width}
            isSelected={index === selectedIndex}
            disabled={disabled}
            onPress={() => {
              pressed.current = index;
              onSelect(index);
            }}
          />
        )}
      />
    </View>
  );
}
