import { useContext } from 'react';
import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { NothingFound } from '@/components/kit/drawings/NothingFound';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { clearMyMenuSearchTerm } from '@/state/search/actions';
import { selectFilterCount, selectMyMenuSearchTerm } from '@/state/search/selectors';

interface Props {
  /** The customer's search text narrows this list. */
  isSearched?: boolean;
  /** Her filters narrow it. */
  isFiltered?: boolean;
}

/** Stands where a list has no products, and says what keeps them away. */
export function NoResultsComponent({ isSearched = false, isFiltered = false }: Props) {
  const dispatch = useAppDispatch();
  const { isShort } = useContext(DeviceInfoContext);
  const text = useAppSelector(selectMyMenuSearchTerm).trim();
  const query = isSearched ? text : '';
  const hasFilters = useAppSelector(selectFilterCount) > 0;
  const cause = isFiltered && hasFilters ? 'filters' : query ? 'text' : 'menu';
  const { heading, subheading } = textsOf(cause, query);
  return (
    <View role="status" style={tailwind(`items-center px-6 ${isShort ? 'pb-8' : 'py-8'}`)}>
      {/* On a short screen it would push the button under the bar. */}
      {!isShort && <NothingFound width={150} />}
      <TitleText text={heading} classes="text-lg text-center mt-4" />
      <BaseText text={subheading} classes="text-sm text-grey-dark text-center mt-2 mb-6" />
      {query !== '' && (
        <ButtonWithLogAnalyticsOnPress
          testID="see-all-products-button"
          variant="SECONDARY"
          isFullLength
          onPress={() => dispatch(clearMyMenuSearchTerm())}
        >
          {translate('filterScreen.seeAllProducts')}
        </ButtonWithLogAnalyticsOnPress>
      )}
    </View>
  );
}

function textsOf(cause: 'filters' | 'text' | 'menu', query: string) {
  if (cause === 'text') {
    return {
      heading: translate('filterScreen.noResultsBySearch.heading', { query }),
      subheading: translate('filterScreen.noResultsBySearch.subheading'),
    };
  }
  const table = cause === 'filters' ? 'filterScreen.noResults' : 'myMenuScreen.nothingHere';
  return { heading: translate(`${table}.heading`), subheading: translate(`${table}.subheading`) };
}
