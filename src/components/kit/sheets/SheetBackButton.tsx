import ChevronLeft from 'lucide-react-native/icons/chevron-left';

import translate from '@/i18n';
import { PressableButton } from '../buttons/PressableButton';
import { getColor } from '../style';
import { BaseText } from '../text/BaseText';

/** Leads to the step before, inside a sheet. */
export const SheetBackButton = ({ onBackButtonPress }: { onBackButtonPress?: () => void }) => (
  <PressableButton
    testID="sheet-back-button"
    classes="flex-row items-center min-h-11 -ml-1.5"
    onPress={() => onBackButtonPress?.()}
  >
    <ChevronLeft size={20} strokeWidth={2} color={getColor('teal')} />
    <BaseText text={translate('discountInfo.back')} classes="text-xl ml-1" />
  </PressableButton>
);
