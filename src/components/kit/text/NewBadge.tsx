/*
 * Draws a small pill with a translated word, its style merged from classes, then `BADGE`, then the
 * caller's `style`, the later winning.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';

import translate from '@/i18n';
import { styleOf } from '../style';
import { TitleText } from './TitleText';

/** Points out what the app did not have before. */
export const NewBadge = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View testID="new-badge" style={styleOf('self-end ml-2 px-2 rounded-full', [BADGE, style])}>
    <TitleText
      text={translate('filterScreen.new')}
      classes="text-xs text-white"
      numberOfLines={1}
    />
  </View>
);

/**
 * Read only when the badge is drawn, so it may stand below the component.
 */
const BADGE = { zIndex: 999, backgroundColor: '#FF5A8F' };
