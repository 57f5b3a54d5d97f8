import { useContext } from 'react';
import { View } from 'react-native';

import translate from '@/i18n';
import { tailwind } from '../style';
import { GrabBar } from './GrabBar';
import { SheetContext } from './SheetContext';

/** The top of an inline sheet. People who can't drag it close it through the screen reader. */
export function InlineHandle() {
  const sheet = useContext(SheetContext);
  return (
    <View
      accessible
      role="button"
      aria-label={translate('buttons.close')}
      accessibilityActions={ACTIVATE}
      onAccessibilityAction={() => sheet?.requestClose()}
      // An iPhone sends no action for a double tap.
      onAccessibilityTap={() => sheet?.requestClose()}
      style={tailwind('h-9')}
    >
      <GrabBar />
    </View>
  );
}

const ACTIVATE = [{ name: 'activate' }];
