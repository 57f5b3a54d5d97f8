import { PressableDebounce } from '@/components/kit/buttons/PressableDebounce';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';

interface Props {
  text: string;
  onPress: () => void;
  testID?: string;
}

/** An underlined link below a button, with a touch area of the same height. */
export function QuietLink({ text, onPress, testID }: Props) {
  return (
    <PressableDebounce
      role="link"
      testID={testID}
      onPress={onPress}
      style={tailwind('self-center justify-center min-h-11 mt-3 px-2')}
    >
      <BaseText text={text} classes="text-sm text-teal underline text-center" />
    </PressableDebounce>
  );
}
