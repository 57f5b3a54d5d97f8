/*
 * Works out why a list is empty and words the message to suit: filters, typed text, or simply
 * nothing on the menu. The text and filters come from the store and count only when `searched` is
 * given. From the same values it picks the other tabs worth offering, which `OtherTabs` then
 * searches for itself, and decides whether to offer the button that clears the text.
 */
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
import { l1Clause } from '@/services/search';
import { clearMyMenuSearchTerm } from '@/state/search/actions';
import { filtersFor } from '@/state/search/filterStrings';
import { selectAppliedFilters, selectMyMenuSearchTerm } from '@/state/search/selectors';
import { OtherTabs } from './OtherTabs';
import { useMenuCategories } from './useMenuCategories';
import type { MenuChoice } from './useMenuChoice';

interface Props {
  /** The tab that the customer's text and filters narrow. Without it, they have no part in this. */
  searched?: Pick<MenuChoice, 'categoryCode' | 'chooseCategory'> & { date: string };
}

/** Stands where a list has no products, says what keeps them away, and leads to where there may be some. */
export function NoResultsComponent({ searched }: Props) {
  const dispatch = useAppDispatch();
  const { isShort } = useContext(DeviceInfoContext);
  // Trimmed, so that a text of spaces alone counts as no search.
  const text = useAppSelector(selectMyMenuSearchTerm).trim();
  const filters = useAppSelector(selectAppliedFilters);
  const menuCategories = useMenuCategories();
  // The hooks must run in any case, so the stored text is dropped here when the list isn't a
  // searched one.
  const query = searched ? text : '';
  // Asked per tab, because the same chosen filters may yield conditions for one tab and none for
  // another.
  const isFiltered = (code: string) => filtersFor(l1Clause(code), filters).length > 0;
  // Filters win over text. With "soup" typed and a filter at work in this tab, the cause is
  // `filters`, yet the button that clears the text still appears, since that depends on `query`
  // alone.
  const cause = searched && isFiltered(searched.categoryCode) ? 'filters' : query ? 'text' : 'menu';
  const { heading, subheading } = textsOf(cause, query);
  // Undefined without `searched`, or while the categories don't contain its code; the message then
  // leaves out the name of the tab.
  const tab = menuCategories.find(({ code }) => code === searched?.categoryCode)?.title;
  const place =
    tab && cause !== 'menu' ? `${translate('filterScreen.tabs.searched', { tab })} ` : '';
  // A text applies in every tab, so all the others are offered. Without one, a tab must have
  // filters at work: if tab A is open and the filters touch just C, then C is offered and B is
  // not.
  const otherTabs = menuCategories.filter(
    ({ code }) => code !== searched?.categoryCode && (query !== '' || isFiltered(code)),
  );
  return (
    <View role="status" style={tailwind(`items-center px-6 ${isShort ? 'pb-8' : 'py-8'}`)}>
      {/* On a short screen it would push the button under the bar. */}
      {!isShort && <NothingFound width={150} />}
      <TitleText text={heading} classes="text-lg text-center mt-4" />
      <BaseText text={place + subheading} classes="text-sm text-grey-dark text-center mt-2 mb-6" />
      <View style={tailwind('w-full gap-3')}>
        {searched && (
          <OtherTabs date={searched.date} tabs={otherTabs} onChoose={searched.chooseCategory} />
        )}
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
    </View>
  );
}

/**
 * `query` is used for the cause `text` alone, where the heading repeats it.
 */
function textsOf(cause: 'filters' | 'text' | 'menu', query: string) {
  if (cause === 'text') {
    return {
      heading: translate('filterScreen.noResultsBySearch.heading', { query }),
      subheading: translate('filterScreen.noResultsBySearch.subheading'),
    };
  }
  // Both remaining causes share one shape, so each of these translation groups needs a `heading`
  // and a `subheading`.
  const table = cause === 'filters' ? 'filterScreen.noResults' : 'myMenuScreen.nothingHere';
  return { heading: translate(`${table}.heading`), subheading: translate(`${table}.subheading`) };
}
