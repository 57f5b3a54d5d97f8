import type { ComponentProps } from 'react';

import { ExternalLink } from '@/components/content/links/ExternalLink';
import translate from '@/i18n';

export const CloudTermsAndConditions = (
  looks: Omit<ComponentProps<typeof ExternalLink>, 'text' | 'url'>,
) => (
  <ExternalLink
    {...looks}
    text={translate('policies.purchasePolicy.label')}
    url={translate('policies.purchasePolicy.url')}
  />
);
