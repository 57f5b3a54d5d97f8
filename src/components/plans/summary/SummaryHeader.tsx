import { View } from 'react-native';

import { PressableDebounce } from '@/components/kit/buttons/PressableDebounce';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';

interface Props {
  title: string;
  editText: string;
  /** Without it there is no link. */
  onEditPress?: () => void;
  /** Of the link. */
  textClasses?: string;
  /** Puts the link below the title. */
  isStacked?: boolean;
}

/** The title of a block, with a link to edit it. */
export function SummaryHeader({
  title,
  editText,
  onEditPress,
  textClasses = '',
  isStacked = false,
}: Props) {
  return (
    <View
      style={tailwind(isStacked ? 'items-start' : 'flex-row items-center justify-between gap-4')}
    >
      <TitleText role="heading" text={title} classes="text-lg flex-shrink" numberOfLines={2} />
      {onEditPress && (
        <PressableDebounce
          aria-label={`${editText}: ${title}`}
          onPress={onEditPress}
          style={tailwind(
            `min-h-11 min-w-11 justify-center ${isStacked ? '-mb-2' : '-my-2 items-end'}`,
          )}
        >
          <TitleText text={editText} classes={`text-base text-teal underline ${textClasses}`} />
        </PressableDebounce>
      )}
    </View>
  );
}
