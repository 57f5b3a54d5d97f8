import { useEffect, useState } from 'react';

import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { itemsOf, proteinList } from '@/services/content';
import { fetchContentfulContent } from '@/state/cms/actions';
import { CMS_CONTENT_TYPES } from '@/state/cms/contentTypes';
import { STATES } from '@/state/contract';
import { proteinFiltersOf } from '@/state/search/proteins';
import { FilterChoice } from './Choice';
import { ChoicesSkeleton } from './ChoicesSkeleton';

const fetchProteins = () => fetchContentfulContent(proteinList, CMS_CONTENT_TYPES.PROTEIN_LIST);

/** A line for each type of protein. Ticking several widens the choice. */
export function ProteinsFilter() {
  const dispatch = useAppDispatch();
  const content = useAppSelector((state) => state.cmsReducer.proteinList);
  const isFetching = useAppSelector((state) => state.cmsReducer.state === STATES.FETCHING);
  const [hasAsked, setHasAsked] = useState(false);

  // The list comes at the start of the app, unless that request failed.
  useEffect(() => {
    if (content) return;
    dispatch(fetchProteins());
    setHasAsked(true);
  }, [content, dispatch]);

  if (content) {
    return proteinFiltersOf(itemsOf(content.proteinCollection)).map((filter) => (
      <FilterChoice
        key={filter.proteinType}
        filter={filter}
        testID={`protein-option-${filter.proteinType}`}
      />
    ));
  }
  if (isFetching || !hasAsked) return <ChoicesSkeleton />;
  return (
    <LoadFailure
      title={translate('filterScreen.failure.proteins')}
      onRetry={() => dispatch(fetchProteins())}
    />
  );
}
