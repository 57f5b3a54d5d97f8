import AsyncStorage from '@react-native-async-storage/async-storage';
import Search from 'lucide-react-native/icons/search';

import { PressableDebounce } from '@/components/kit/buttons/PressableDebounce';
import { getColor, tailwind } from '@/components/kit/style';
import { useMyMenuNavigation } from '@/hooks/navigation';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { selectFilterCount } from '@/state/search/selectors';
import { CountBadge } from './CountBadge';

interface Props {
  selectedDeliveryDate: string;
  /** The clause of the tab, whose products the search field suggests. */
  readyToCookFilter: string;
}

/** The way to the filters, with the number of those that apply. */
export function FilterButton(params: Props) {
  const openInMenu = useMyMenuNavigation();
  const count = useAppSelector(selectFilterCount);
  return (
    <PressableDebounce
      testID="filter-button"
      aria-label={
        count > 0 ? translate('accessibility.filters', { count }) : translate('filterScreen.title')
      }
      // The filters open once however often they are asked for, and may be wanted again at once.
      debounceTime={0}
      onPress={() => {
        void notePress();
        openInMenu('Filters', { ...params, useMyMenuFilters: true });
      }}
      style={tailwind('items-center justify-center w-12 h-12')}
    >
      <Search size={25} color={getColor('teal')} />
      {count > 0 && <CountBadge count={count} />}
    </PressableDebounce>
  );
}

const HAS_CLICKED_FILTER = 'hasClickedFilter';

/** The phone remembers that its owner has found the filters. They open whether or not it can. */
async function notePress(): Promise<void> {
  const stored = await AsyncStorage.getItem(HAS_CLICKED_FILTER).catch((error: unknown) =>
    console.error('Error checking filter clicked status:', error),
  );
  if (stored) return;
  await AsyncStorage.setItem(HAS_CLICKED_FILTER, 'true').catch((error: unknown) =>
    console.error('Error saving filter clicked status:', error),
  );
}
