/*
 * Takes the first fragment of the general message from the store and turns its first two blocks
 * into a title and a description.
 */
import type { ReactElement } from 'react';

import { RichTextTypes, useContentfulRichText } from '@/components/content/richText';
import { useAppSelector } from '@/hooks/store';
import { itemsOf } from '@/services/content';

interface GeneralMessage {
  title?: ReactElement;
  description?: ReactElement;
}

/** What all subscribers are told at the moment, if anything. */
export function useGeneralMessageApp(): GeneralMessage | undefined {
  const fragment = useAppSelector(
    ({ cmsReducer }) => itemsOf(cmsReducer.generalMessageApp?.contentFragmentCollection)[0],
  );
  const [title, description] =
    useContentfulRichText(fragment?.content, RichTextTypes.GENERAL_MESSAGE_APP) ?? [];
  // Undefined without a fragment; a fragment without blocks gives an object whose two fields are
  // undefined.
  return fragment && { title, description };
}
