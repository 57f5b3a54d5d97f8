/*
 * Draws the choices of ingredients to avoid, built from the facets of the search that is handed
 * in. Each offered group gets a row with a choice for the whole group and, if it has several
 * items, a button that unfolds a choice for each. What is checked lives in the store: a press
 * works out a new list of filters from the applied ones and dispatches it, and the rows follow
 * from there. A row itself holds only whether it is unfolded.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Pressable } from '@/components/kit/buttons/Pressable';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import type { ProductSearch } from '@/hooks/search/useProductSearch';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { setAppliedFilters } from '@/state/search/actions';
import {
  handleToggleAllergen,
  handleToggleAllergenGroup,
  isAvoided,
} from '@/state/search/allergens/choices';
import {
  ALLERGEN_GROUPS,
  filterAllergenGroupsByRefinement,
  translateLabel,
  uncoveredAllergens,
  type OfferedGroup,
} from '@/state/search/allergens/groups';
import { selectAppliedFilters } from '@/state/search/selectors';
import { ACCORDION_ICONS } from './accordionIcons';
import { Choice } from './Choice';
import { ChoicesSkeleton } from './ChoicesSkeleton';

/** What can be avoided among the products that a search found, and what can't. */
export const AllergenGroupsList = ({ search }: { search: ProductSearch }) => (
  <>
    <BaseText
      text={translate('filterScreen.avoidingLimits')}
      classes="text-sm text-grey-dark mb-2"
    />
    <Groups search={search} />
  </>
);

function Groups({ search }: { search: ProductSearch }) {
  if (search.status === 'loading') return <ChoicesSkeleton />;
  if (search.status === 'failed') {
    return (
      <LoadFailure title={translate('filterScreen.failure.ingredients')} onRetry={search.retry} />
    );
  }
  // Loading and failure have been dealt with by now, so an empty list means that the search found
  // no allergens, not that its answer is still to come.
  const { allergens } = search.facets;
  if (allergens.length === 0) return <BaseText text={translate('filterScreen.nothingToAvoid')} />;
  // Allergens that no group covers have no choice to press, so they are named in a line below the
  // rows. When there are none, the line is left out.
  const uncovered = uncoveredAllergens(allergens);
  return (
    <>
      {filterAllergenGroupsByRefinement(ALLERGEN_GROUPS, allergens).map((group) => (
        <GroupRow key={group.label} group={group} />
      ))}
      {uncovered.length > 0 && (
        <BaseText
          text={translate('filterScreen.notCovered', { allergenText: uncovered.join(', ') })}
          classes="text-sm mt-2"
        />
      )}
    </>
  );
}

/**
 * The row reads the applied filters itself, and both toggles start from that list. A press on the
 * group and a press on one of its items thus change the same filters, and both kinds of choice are
 * checked against them.
 */
function GroupRow({ group }: { group: OfferedGroup }) {
  const dispatch = useAppDispatch();
  const filters = useAppSelector(selectAppliedFilters);
  // Starts folded, and is forgotten when the row goes, as it does whenever the skeleton takes the
  // place of the rows during a search.
  const [isExpanded, setIsExpanded] = useState(false);
  const name = translateLabel(group.label);
  return (
    <View>
      <View style={tailwind('flex-row items-center')}>
        <Choice
          testID={`ingredients-avoid-group-${group.label}`}
          label={name}
          isChecked={isAvoided(filters, group)}
          onPress={() => dispatch(setAppliedFilters(handleToggleAllergenGroup(filters, group)))}
        />
        {group.items.length > 1 && (
          <Pressable
            testID={`ingredients-avoid-group-toggle-${group.label}`}
            role="button"
            aria-label={translate('filterScreen.ingredientsOf', { name })}
            aria-expanded={isExpanded}
            onPress={() => setIsExpanded(!isExpanded)}
            style={tailwind('w-16 h-11 items-end justify-center')}
          >
            {isExpanded ? ACCORDION_ICONS.minus : ACCORDION_ICONS.plus}
          </Pressable>
        )}
      </View>
      {isExpanded && (
        <View style={tailwind('ml-8')}>
          {group.items.map((key) => (
            <Choice
              key={key}
              testID={`ingredients-avoid-ingredient-${translateLabel(key)}`}
              label={translateLabel(key)}
              isChecked={isAvoided(filters, group, key)}
              onPress={() => dispatch(setAppliedFilters(handleToggleAllergen(filters, group, key)))}
            />
          ))}
        </View>
      )}
    </View>
  );
}
