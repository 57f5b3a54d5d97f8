import type { ReactElement } from 'react';

import { useAppSelector } from '@/hooks/store';
import { itemsOf } from '@/services/content';
import { RichTextTypes, useContentfulRichText } from './richText';

/** The words that invite to refer a friend. They take the look of the text that they are put in. */
export function useShareWithFriends(): { title?: ReactElement; description?: ReactElement } {
  const fragment = useAppSelector(
    ({ cmsReducer }) => itemsOf(cmsReducer.shareWithFriends?.contentFragmentCollection)[0],
  );
  const [title, description] =
    useContentfulRichText(fragment?.content, RichTextTypes.SHARE_WITH_FRIENDS) ?? [];
  return { title, description };
}
