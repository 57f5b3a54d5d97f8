/*
 * Draws a round, labelled arrow that runs the caller's `onPress` first and then goes back, without
 * waiting for anything it started.
 */
import { CommonActions, useNavigation } from '@react-navigation/native';
import ArrowLeft from 'lucide-react-native/icons/arrow-left';

import translate from '@/i18n';
import { PressableButton } from './PressableButton';
import { getColor } from '../style';

interface Props {
  /** Runs before going back. */
  onPress?: () => void;
  classes?: string;
}

export function BackButton({ onPress, classes = '' }: Props) {
  const navigation = useNavigation();
  return (
    <PressableButton
      // 44 points to press, in the room of the arrow alone.
      classes={`p-3 -m-3 rounded-full ${classes}`}
      hitSlop={HIT_SLOP}
      accessibilityLabel={translate('accessibility.back')}
      onPress={() => {
        onPress?.();
        if (navigation.canGoBack()) navigation.goBack();
        else navigation.dispatch(CommonActions.goBack());
      }}
    >
      <ArrowLeft size={20} color={getColor('black')} />
    </PressableButton>
  );
}

/**
 * Beyond the button's 44 points (20 of arrow, 12 of padding on each side), 8 more on each side
 * make 60. Read only on drawing, so it may stand below the component.
 */
const HIT_SLOP = { top: 8, right: 8, bottom: 8, left: 8 };
