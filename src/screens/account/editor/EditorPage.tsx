/*
 * Gives the editor and the notice of an ended subscription the same frame, title and test id.
 */
import type { ReactNode } from 'react';

import { SecondaryPage } from '@/components/frames/SecondaryPage';
import translate from '@/i18n';

interface Props {
  children: ReactNode;
  footer?: ReactNode;
}

export const EditorPage = (page: Props) => (
  <SecondaryPage
    {...page}
    testID="edit-flex-subscription-screen"
    title={translate('editFlexSubscriptionScreen.title')}
    hasTabs
  />
);
