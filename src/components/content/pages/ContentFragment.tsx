/*
 * Draws a rich text of the content service, with a button under it when the link has words.
 */
import { View } from 'react-native';

import { Button } from '@/components/kit/buttons/Button';
import { tailwind } from '@/components/kit/style';
import type { ContentFragment as Fragment } from '@/services/content';
import { useContentfulRichText } from '../richText';

export function ContentFragment({ content, primaryLink }: Fragment) {
  const blocks = useContentfulRichText(content);
  const label = primaryLink?.text;
  // The blocks may be undefined or an empty list, and both count as no text. Without this return
  // the padding would leave a gap in the page.
  if (!blocks?.length && !label) return null;
  return (
    <View style={tailwind('py-4')}>
      {blocks}
      {!!label && (
        <Button
          testID={`${label}-Content-Fragment__Button`}
          isFullLength
          buttonClasses="mt-2"
          textClasses="text-base"
          onPress={() => {}}
        >
          {label}
        </Button>
      )}
    </View>
  );
}
