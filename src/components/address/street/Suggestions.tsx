/*
 * Shows the state of a place search below the street field: a failure with a button to try again,
 * a message that nothing matches, or a row for each suggestion. It holds no state of its own, and
 * hands each press back to its parent.
 */
import { View } from 'react-native';

import { Button } from '@/components/kit/buttons/Button';
import { News, NewsText } from '@/components/kit/notices/News';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';
import type { PlaceSuggestion } from '@/services/places';
import { SearchAddressRow } from './SearchAddressRow';
import type { PlaceSearch } from './usePlaceSearch';

interface Props {
  search: PlaceSearch;
  /**
   * Pressing a row doesn't close the list. It stays until the search changes state, which leaves
   * time for the chosen row to show that it is busy.
   */
  onChoose: (suggestion: PlaceSuggestion) => void;
  onTryAgain: () => void;
}

/** What the search has to offer, between the street and the next field: nothing can clip it there. */
export function Suggestions({ search, onChoose, onTryAgain }: Props) {
  // SearchAddress goes by this same state when it scrolls to make room, so the two must agree on
  // when something is open.
  if (search.state === 'closed') return null;
  // An empty list is an answer and not a failure, so it offers no second try. The place's id
  // serves as key and also picks the busy row, so it has to be unique within a list.
  return (
    <View
      testID="address-suggestions"
      aria-live="polite"
      style={tailwind('mt-1 bg-white border border-gray-300 rounded-sm overflow-hidden')}
    >
      {search.state === 'failed' && (
        <News
          says={translate('deliveryAddress.search.failed')}
          style={tailwind('flex-row flex-wrap items-center gap-2 p-3')}
        >
          <BaseText text={translate('deliveryAddress.search.failed')} classes="flex-1 min-w-40" />
          <Button testID="address-try-again" variant="SECONDARY" isSmall onPress={onTryAgain}>
            {translate('failure.tryAgain')}
          </Button>
        </News>
      )}
      {search.state === 'listed' && search.suggestions.length === 0 && (
        <NewsText text={translate('deliveryAddress.search.noMatch')} classes="p-3 text-grey-dark" />
      )}
      {search.state === 'listed' &&
        search.suggestions.map((suggestion) => (
          <SearchAddressRow
            key={suggestion.placeId}
            suggestion={suggestion}
            isBusy={suggestion.placeId === search.chosenId}
            onPress={() => onChoose(suggestion)}
          />
        ))}
    </View>
  );
}
