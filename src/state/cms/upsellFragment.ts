/*
 * Keeps the choice of an invitation apart from its text: one action names the code, a request
 * brings the content, and the selector joins the two.
 */
import { itemsOf, PDPATCModalQuery, type ContentFragment } from '@/services/content';
import type { Dispatch, RootState } from '../contract';
import { fetchContentfulContent } from './actions';
import { CMS_CONTENT_TYPES, type UpsellFragmentCode } from './contentTypes';

declare module '../contract' {
  interface Actions {
    'cms/CHOOSE_UPSELL_FRAGMENT': { code: UpsellFragmentCode };
  }
}

export const fetchUpsellFragment = (code: UpsellFragmentCode) =>
  fetchContentfulContent(PDPATCModalQuery(code), CMS_CONTENT_TYPES.UPSELL, code);

/** Says which invitation this person is to read, and asks for it unless it is held. */
export function requestUpsellFragment(dispatch: Dispatch, code: UpsellFragmentCode): void {
  // The choice needs its own action: when the text is still fresh, no answer arrives that could
  // switch the reader over.
  dispatch({ type: 'cms/CHOOSE_UPSELL_FRAGMENT', code });
  dispatch(fetchUpsellFragment(code));
}

export const selectUpsellFragment = ({
  cmsReducer: { upsell, upsellFragmentCode = 'upsell' },
}: RootState): ContentFragment | undefined =>
  itemsOf(upsell?.[upsellFragmentCode]?.contentFragmentCollection)[0];
