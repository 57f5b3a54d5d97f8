/*
 * Lists the protein types from the content store as filter lines. If the content is missing it is
 * requested on mount, with a skeleton until the answer comes and a retry notice if the request
 * fails. The list itself is read from the store, not from the request's result.
 */
import { useEffect, useEffectEvent } from 'react';

import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { useAppSelector } from '@/hooks/store';
import { useRequest } from '@/hooks/useRequest';
import translate from '@/i18n';
import { itemsOf, proteinList } from '@/services/content';
import { fetchContentfulContent } from '@/state/cms/actions';
import { CMS_CONTENT_TYPES } from '@/state/cms/contentTypes';
import { proteinFiltersOf } from '@/state/search/proteins';
import { FilterChoice } from './Choice';
import { ChoicesSkeleton } from './ChoicesSkeleton';

const fetchProteins = () => fetchContentfulContent(proteinList, CMS_CONTENT_TYPES.PROTEIN_LIST);

/** A line for each type of protein. Ticking several widens the choice. */
export function ProteinsFilter() {
  const content = useAppSelector((state) => state.cmsReducer.proteinList);
  const { send, error } = useRequest();
  // Lets the effect call the latest send without listing it as a dependency, so a new send does
  // not ask again.
  const ask = useEffectEvent(send);

  // The list comes at the start of the app, unless that request failed.
  useEffect(() => {
    // A failure leaves the content missing and so does not rerun this effect; the next attempt
    // comes from the retry button.
    if (!content) void ask(fetchProteins());
  }, [content]);

  // Content wins over an error, so a list that arrives by another way replaces the notice.
  if (content) {
    return proteinFiltersOf(itemsOf(content.proteinCollection)).map((filter) => (
      <FilterChoice
        key={filter.proteinType}
        filter={filter}
        testID={`protein-option-${filter.proteinType}`}
      />
    ));
  }
  if (!error) return <ChoicesSkeleton />;
  return (
    <LoadFailure
      title={translate('filterScreen.failure.proteins')}
      onRetry={() => void send(fetchProteins())}
    />
  );
}
