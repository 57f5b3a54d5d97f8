import { useContext, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { BusyOverlay } from './BusyOverlay';
import { CoveredContext } from '../buttons/Pressable';
import { getColor, tailwind } from '../style';
import { useInert } from './useInert';

interface Props {
  children?: ReactNode;
  /** The state of a request: its content is covered while it is under way. */
  status?: string | null;
  isLoading?: boolean;
  classes?: string;
  styles?: StyleProp<ViewStyle>;
  indicatorClasses?: string;
  loaderSize?: 'small' | 'large' | number;
  color?: string;
}

/** Lays a spinner over its content while that is busy; nothing underneath can be pressed then. */
export function Loading({
  children,
  status = '',
  isLoading = false,
  classes,
  styles,
  indicatorClasses,
  loaderSize = 'large',
  color = getColor('teal'),
}: Props) {
  const isBusy = isLoading || Boolean(status?.includes('FETCHING'));
  const ref = useInert(isBusy);
  const isCovered = useContext(CoveredContext) || isBusy;
  return (
    <View style={FILL} aria-busy={isBusy}>
      <View ref={ref} style={INNER}>
        <CoveredContext value={isCovered}>{children}</CoveredContext>
      </View>
      {isBusy && (
        <BusyOverlay
          classes={classes}
          styles={styles}
          indicatorClasses={indicatorClasses}
          indicatorSize={loaderSize}
          indicatorColor={color}
        />
      )}
    </View>
  );
}

const FILL = tailwind('flex-1 w-full');
/** In a dialog that is as high as what it holds, a phone gives `flex-1` within `flex-1` no height. */
const INNER = tailwind('flex-grow flex-shrink w-full');

/** @public */
export default Loading;
