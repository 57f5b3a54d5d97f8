import { useContext, useState, type Ref } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { BottomSheetWrapper, type SheetHandle } from '@/components/kit/sheets/BottomSheetWrapper';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import { PreviewMeals } from './PreviewMeals';

interface Props {
  ref: Ref<SheetHandle>;
  isHeatAndEat?: boolean;
  /** Where it opens: 0 is the lower position, 1 the higher. */
  index?: number;
  /** The height of the footer. The sheet sits above it, so that Continue stays visible. */
  clearance: number;
  /** Called with the height of the page that the sheet covers while it peeks out, otherwise 0. */
  onPeek: (height: number) => void;
  onDismiss: () => void;
  onRetry: () => void;
  testID?: string;
}

/** Shares of the screen's height. */
const PEEK_SHARE = 0.35;
const OPEN_SHARE = 0.6;
/** Enough for a whole card on a short screen. */
const LEAST_OPEN = 400;
const HEADER = 56;

/** A preview of next week's menu. */
export function MealPreviewSheet({
  isHeatAndEat = false,
  onPeek,
  onRetry,
  testID = '',
  ...sheet
}: Props) {
  const { height } = useWindowDimensions();
  const { isWide } = useContext(DeviceInfoContext);
  const [hasBackdrop, setHasBackdrop] = useState(false);
  const [bodyHeight, setBodyHeight] = useState(Infinity);
  const { lower, higher } = positionsFor(height, HEADER + bodyHeight, isWide);
  const enjoy = translate('signupScreen.step_1.enjoy');
  const number = translate('signupScreen.step_1.recipeNumber');
  const options = translate('signupScreen.step_1.weeklyOptions');
  return (
    <BottomSheetWrapper
      {...sheet}
      accessibilityLabel={`${enjoy} ${number} ${options}`}
      snapPoints={[lower, higher]}
      isScrollView
      showOverlay={hasBackdrop}
      onChange={(position) => {
        setHasBackdrop(position > 0);
        if (position < 1) onPeek(position === 0 ? lower : 0);
      }}
    >
      <View
        testID={testID}
        onLayout={({ nativeEvent }) => setBodyHeight(nativeEvent.layout.height)}
        style={tailwind('px-4 pb-4 gap-3')}
      >
        <TitleText
          role="heading"
          classes="text-lg text-center"
          text={
            <>
              {enjoy} <TitleText text={number} classes="text-lg text-red-500" /> {options}
            </>
          }
        />
        <PreviewMeals isHeatAndEat={isHeatAndEat} onRetry={onRetry} />
      </View>
    </BottomSheetWrapper>
  );
}

/** Never higher than its content, which fits on a tablet. */
function positionsFor(screenHeight: number, contentHeight: number, isWide: boolean) {
  const open = Math.max(screenHeight * OPEN_SHARE, LEAST_OPEN);
  const peek = isWide ? open : screenHeight * PEEK_SHARE;
  return {
    lower: Math.round(Math.min(peek, contentHeight)),
    higher: Math.round(Math.min(open, contentHeight)),
  };
}
