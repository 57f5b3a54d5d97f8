/*
 * Goes back one screen in the navigation around it; DateHeader always shows it, WeeklyHeader only
 * when asked.
 */
import { useNavigation } from '@react-navigation/native';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { PressableDebounce } from '@/components/kit/buttons/PressableDebounce';
import { getColor, tailwind } from '@/components/kit/style';
import translate from '@/i18n';

/**
 * The pressable box is wider than its centred icon, and the negative margin makes up for that at
 * the left.
 */
export function BackChevron() {
  const navigation = useNavigation();
  return (
    <PressableDebounce
      aria-label={translate('accessibility.back')}
      hitSlop={20}
      onPress={() => navigation.goBack()}
      style={tailwind('w-11 h-11 -ml-3 items-center justify-center')}
    >
      <ChevronLeft size={24} color={getColor('black')} />
    </PressableDebounce>
  );
}
