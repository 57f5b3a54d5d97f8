import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { clearMyMenuSearchTerm } from '@/state/search/actions';
import { selectMyMenuSearchTerm } from '@/state/search/selectors';
import { RemovablePill } from '../RemovablePill';

/** Says why a menu is so short, and widens it: not every tab has a way back to the search field. */
export function SearchedText() {
  const dispatch = useAppDispatch();
  const text = useAppSelector(selectMyMenuSearchTerm).trim();
  if (text === '') return null;
  return (
    <View style={tailwind('px-4 pb-3')}>
      <RemovablePill
        testID="searched-text"
        text={text}
        removeLabel={translate('searchScreen.clearAccessibilityLabel')}
        onRemove={() => dispatch(clearMyMenuSearchTerm())}
      />
    </View>
  );
}
