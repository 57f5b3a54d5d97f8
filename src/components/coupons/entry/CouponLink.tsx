/*
 * Draws a short text as a teal link, with a minimum width and height so that even a small word is
 * easy to press.
 */
import { PressableDebounce } from '@/components/kit/buttons/PressableDebounce';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';

export const CouponLink = ({ text, onPress }: { text: string; onPress?: () => void }) => (
  <PressableDebounce
    onPress={onPress}
    style={tailwind('self-start justify-center min-h-11 min-w-11')}
  >
    <TitleText text={text} classes="text-sm text-teal" />
  </PressableDebounce>
);
