import { createNativeStackNavigator } from '@react-navigation/native-stack';
import translate from '@/i18n';
import type { MyMenuStackParams } from '@/navigation/routes';
import { later } from './later';
import { pageLayout } from './pageLayout';

export const MyMenuStack = createNativeStackNavigator<MyMenuStackParams>({
  screenOptions: { headerShown: false },
  screenLayout: pageLayout,
  screens: {
    MyMenu: later('MyMenuScreen', { title: translate('bottomTab.myMenu') }),
    MyMenuProductSelection: later('MyMenuProductSelectionScreen', {
      title: translate('weeklySummary.cta'),
    }),
    // On an iPhone, dragging a slider to the right would swipe the screen away.
    Filters: later('FiltersScreen', { gestureEnabled: false }),
    L2Category: later('L2CategoryScreen'),
    L2Selection: later('L2SelectionScreen'),
    ManageFutureDeliveries: later('ManageFutureDeliveriesScreen'),
  },
});
