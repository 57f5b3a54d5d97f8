import { useAppSelector } from '@/hooks/store';
import { itemsOf, type ContentFragment } from '@/services/content';

/** Where a guest is asked to sign up: in place of the Home tab or of the account. */
export type SignupPlace = 'shop' | 'profile';

const NOTHING: ContentFragment = {};

/** What the content service has for the place, and whether that is still on its way. */
export function useDynamicSignupPageData(code: SignupPlace): {
  fragment: ContentFragment;
  isLoading: boolean;
} {
  const page = useAppSelector(({ cmsReducer }) => cmsReducer.signupPage?.[code]);
  // A failure doesn't say which content it was, so any ends the wait. What comes later still shows.
  const hasFailed = useAppSelector(({ cmsReducer }) => Boolean(cmsReducer.error));
  return {
    fragment: itemsOf(page?.contentFragmentCollection)[0] ?? NOTHING,
    isLoading: !page && !hasFailed,
  };
}
