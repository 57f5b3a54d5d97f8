import { Image } from 'expo-image';
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { memo, useContext, useState } from 'react';
import { View } from 'react-native';

import { PressableButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/PressableButton';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { getColor, styleOf, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { formatCurrency } from '@/formatting/money';
import translate from '@/i18n';
import type { Maybe } from '@/services/content';
import { ImageHelper } from '@/services/images';
import type { PlanAmount } from '@/state/upsell/types';
import { Choice } from './Choice';
import { Fading } from './Fading';

interface Props {
  title?: string;
  /** Dollars per serving. Without it the card shows no price. */
  originalPrice?: PlanAmount;
  price?: PlanAmount;
  description?: string;
  benefits?: readonly { title?: Maybe<string> }[];
  imageUrl?: string;
  recommended?: boolean;
  isSelected?: boolean;
  defaultIsExpanded?: boolean;
  /** Called for presses anywhere except on the toggle of the benefits. */
  onPress?: () => void;
  containerClasses?: string;
  testID?: string;
}

/** A plan family, with its benefits behind a toggle. */
export const RecommendedMealCard = memo(function RecommendedMealCard({
  title = '',
  originalPrice = '',
  price = '',
  description = '',
  benefits = [],
  imageUrl = '',
  recommended = false,
  isSelected = false,
  defaultIsExpanded = true,
  onPress,
  containerClasses = '',
  testID = '',
}: Props) {
  const [isExpanded, setExpanded] = useState(defaultIsExpanded);
  const [toggleTop, setToggleTop] = useState<number>();
  const [toggleWidth, setToggleWidth] = useState(0);
  // The left edge of the text, in spacing steps. On a narrow phone the plate is smaller.
  const indent = useContext(DeviceInfoContext).isNarrow ? 15 : 24;
  const toggle = translate(`signupScreen.step_6.${isExpanded ? 'hideBenefits' : 'showBenefits'}`);
  const Chevron = isExpanded ? ChevronUp : ChevronDown;
  return (
    <View style={tailwind(containerClasses)}>
      {recommended && (
        <View testID={`${testID}-recommended-label`} style={tailwind('bg-teal rounded-t-lg py-1')}>
          <TitleText
            text={translate('signupScreen.step_6.recommended')}
            classes="text-xs text-white text-center"
          />
        </View>
      )}
      <View
        style={styleOf(
          `border-3 overflow-hidden ${recommended ? 'rounded-b-lg' : 'rounded-lg'}`,
          isSelected ? SELECTED : UNSELECTED,
        )}
      >
        <Choice
          isSelected={isSelected}
          onPress={() => onPress?.()}
          testID={testID}
          classes={`min-h-37 pl-${indent} pr-3 pt-3`}
        >
          {imageUrl !== '' && (
            <Plate
              imageUrl={imageUrl}
              isLarge={isExpanded}
              end={indent * 4 - 16}
              testID={`${testID}-image`}
            />
          )}
          <View style={tailwind('flex-row items-center justify-between gap-2')}>
            <TitleText testID={`${testID}-title`} text={title} classes="text-lg flex-shrink" />
            {isSelected && <CircleCheck size={20} color={getColor('teal')} />}
          </View>
          {originalPrice !== '' && (
            <PriceLine originalPrice={originalPrice} price={price} testID={testID} />
          )}
          <BaseText
            testID={`${testID}-description`}
            text={description}
            classes="text-sm text-grey-dark mt-1"
          />
          {/* The toggle's place. Above the benefits, it stays under the finger when they come and go. At the
              side, it leaves the middle of the card to the choice. */}
          <View
            onLayout={({ nativeEvent }) => setToggleTop(nativeEvent.layout.y)}
            style={tailwind('h-11')}
          />
          <Fading isShown={isExpanded}>
            <View testID={`${testID}-benefits-list`} style={tailwind('gap-1 pb-3')}>
              {benefits.map((benefit, place) => (
                <View
                  key={place}
                  testID={`${testID}-benefit-${place}`}
                  style={tailwind('flex-row items-start gap-2')}
                >
                  <Check size={14} color={getColor('teal')} style={tailwind('mt-1')} />
                  <BaseText text={benefit.title} classes="text-sm flex-1" />
                </View>
              ))}
            </View>
          </Fading>
        </Choice>
        {/* Outside the radio button, because a screen reader could not reach it inside. */}
        {benefits.length > 0 && (
          <PressableButtonWithLogAnalyticsOnPress
            testID={`${testID}-benefits-button`}
            accessibilityLabel={`${toggle} ${title}`}
            onPress={() => setExpanded(!isExpanded)}
            hitSlop={TOGGLE_SLOP}
            classes="absolute right-3 min-h-11 flex-row items-center gap-1"
            // Out of sight until the card is laid out.
            styles={{ top: toggleTop ?? '100%' }}
          >
            {/* As wide as the longer of its names, or a second press would choose the plan. */}
            <View
              onLayout={({ nativeEvent }) => setToggleWidth(nativeEvent.layout.width)}
              style={styleOf('items-end', { minWidth: toggleWidth })}
            >
              <TitleText text={toggle} classes="text-sm text-teal" />
            </View>
            <Chevron size={16} color={getColor('teal')} />
          </PressableButtonWithLogAnalyticsOnPress>
        )}
      </View>
    </View>
  );
});

/** The address of the plate's picture in the size that is shown. */
export const plateAddress = (imageUrl?: Maybe<string>): string =>
  ImageHelper.resizeContentfulImage(imageUrl ?? '', 600, 600);

/** Partly hidden behind the card's left edge. */
function Plate({
  imageUrl,
  isLarge,
  end,
  testID,
}: {
  imageUrl: string;
  isLarge: boolean;
  /** Where the plate ends, in points from the card's left edge. */
  end: number;
  testID: string;
}) {
  const { size, width } = isLarge ? LARGE_PLATE : SMALL_PLATE;
  return (
    <View
      aria-hidden
      style={styleOf('absolute top-0 bottom-0 items-center justify-center', {
        width,
        left: end - width,
      })}
    >
      <Image
        testID={testID}
        source={plateAddress(imageUrl)}
        accessibilityLabel=""
        accessibilityIgnoresInvertColors
        contentFit="cover"
        style={{ width: size, height: size, borderRadius: size / 2 }}
      />
    </View>
  );
}

function PriceLine({
  originalPrice,
  price,
  testID,
}: Required<Pick<Props, 'originalPrice' | 'price' | 'testID'>>) {
  const before = formatCurrency({ amount: originalPrice, decimalPlaces: 2 });
  const now = formatCurrency({ amount: price, decimalPlaces: 2 });
  return (
    <View style={tailwind('flex-row flex-wrap items-baseline')}>
      {before !== now && (
        <BaseText
          testID={`${testID}-original-price`}
          text={before}
          classes="text-grey-dark line-through mr-2"
        />
      )}
      <TitleText testID={`${testID}-price`} text={now} classes="text-base text-teal" />
      <BaseText text={translate('signupScreen.step_6.serving')} classes="text-grey-dark" />
    </View>
  );
}

const SELECTED = { borderColor: getColor('teal'), backgroundColor: '#F4FFFF' };
const UNSELECTED = { borderColor: '#E5E7EB', backgroundColor: getColor('white') };
const LARGE_PLATE = { size: 210, width: 210 };
const SMALL_PLATE = { size: 140, width: 160 };
const TOGGLE_SLOP = { top: 10, right: 10, bottom: 10, left: 10 };
