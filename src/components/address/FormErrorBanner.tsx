/*
 * Shows a red notice with a cross that hides it. The hidden state lives in the component, so it
 * lasts through new renders and ends when the parent takes the banner out and puts it back, as
 * AddressFields does when the errors go and return.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import { useState } from 'react';

import { CloseButton } from '@/components/kit/buttons/CloseButton';
import { News } from '@/components/kit/notices/News';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';

interface Props {
  /**
   * The default is translated at each render, not once at import.
   */
  text?: string;
  classes?: string;
}

/** Closed by its cross, it stays away until it is drawn anew. */
export function FormErrorBanner({
  text = translate('errors.formErrorBanner.requiredFields'),
  classes = '',
}: Props) {
  const [isHidden, setIsHidden] = useState(false);
  if (isHidden) return null;
  return (
    <News says={text} style={tailwind(`flex-row p-3 pr-10 rounded-sm bg-red-50 ${classes}`)}>
      <CircleAlert size={20} color={getColor('red-500')} />
      <BaseText text={text} classes="flex-1 ml-2 text-sm" />
      <CloseButton imageStyles={CROSS} hitSlop={SLOP} onPress={() => setIsHidden(true)} />
    </News>
  );
}

const CROSS = { width: 14 };
const SLOP = { top: 10, right: 10, bottom: 10, left: 10 };
