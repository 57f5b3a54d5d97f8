/*
 * Offers a comment as a link first and, once that is pressed, as a text field that takes the
 * focus. The field keeps its own text and reports each change through `onChange`; no value is
 * passed back in. Its size depends on the platform and on zoomed text.
 */
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import { useContext, useState } from 'react';
import { Platform } from 'react-native';

import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { PressableButton } from '@/components/kit/buttons/PressableButton';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { SheetTextInput } from '@/components/kit/sheets/SheetTextInput';
import { FACES, getColor, MAX_ZOOM_ALLOWED, useTextStyle } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';

/** An iPhone's sheet doesn't follow what is typed in a field that scrolls by itself. */
const GROWS_WITH_TEXT = Platform.OS === 'ios';

/** A link that turns into a field for good. */
export function CommentField({ onChange }: { onChange: (comment: string) => void }) {
  // Nothing sets this back to false, so the field stays for as long as the component is mounted,
  // even when it is emptied.
  const [isOpen, setIsOpen] = useState(false);
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  const textStyle = useTextStyle();
  const label = translate('ratings.moreFeedbackButton');
  // The least height where the field grows with its text, and the fixed height elsewhere.
  const height = hasActiveZoomText ? 200 : 100;

  if (!isOpen) {
    return (
      <PressableButton
        onPress={() => setIsOpen(true)}
        hitSlop={NO_SLOP}
        classes="flex-row items-center self-center gap-2 min-h-11"
      >
        <MessageSquareText size={18} color={getColor('teal')} />
        <TitleText text={label} classes="text-sm text-teal flex-shrink" />
      </PressableButton>
    );
  }
  // On iOS the field doesn't scroll and has no number of lines, so that it can grow from its least
  // height. Elsewhere it scrolls inside a fixed height, with 12 lines for zoomed text and 8
  // otherwise.
  return (
    <SheetTextInput
      multiline
      rejectResponderTermination={false}
      autoFocus
      aria-label={label}
      scrollEnabled={!GROWS_WITH_TEXT}
      numberOfLines={GROWS_WITH_TEXT ? undefined : hasActiveZoomText ? 12 : 8}
      placeholder={translate('ratings.productCommentPlaceholder')}
      placeholderTextColor={getColor('gray-500')}
      maxFontSizeMultiplier={MAX_ZOOM_ALLOWED}
      onChangeText={onChange}
      style={textStyle(
        FACES.regular,
        'text-base text-black mt-1 p-3 border border-grey-medium rounded-sm',
        // A browser's ring lies on the border, as in the other fields.
        {
          ...(GROWS_WITH_TEXT ? { minHeight: height } : { height }),
          textAlignVertical: 'top',
          outlineOffset: -1,
        },
      )}
    />
  );
}
