import { Platform, View, type ViewProps } from 'react-native';
import { SafeAreaView, useSafeAreaInsets, type Edge } from 'react-native-safe-area-context';

interface Props extends ViewProps {
  /** Where it keeps clear of the phone's own bars. */
  edges: readonly Edge[];
}

/** On Android, `SafeAreaView` learns of the bars only after a page has appeared beneath them. */
export const SafeArea = Platform.OS === 'android' ? PaddedView : SafeAreaView;

function PaddedView({ edges, style, ...view }: Props) {
  const insets = useSafeAreaInsets();
  const paddingAt = (edge: Edge) => (edges.includes(edge) ? insets[edge] : 0);
  const padding = {
    paddingTop: paddingAt('top'),
    paddingRight: paddingAt('right'),
    paddingBottom: paddingAt('bottom'),
    paddingLeft: paddingAt('left'),
  };
  return <View {...view} style={[style, padding]} />;
}
