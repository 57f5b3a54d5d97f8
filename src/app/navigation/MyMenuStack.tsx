import { createNativeStackNavigator } from '@react-navigation/native-stack';
import translate from '@/i18n';
import type { MyMenuStackParams } from '@/navigation/routes';
import { later } from './later';

export const MyMenuStack = createNativeStackNavigator<MyMenuStackParams>({
  screenOptions: { headerShown: false, title: translate('bottomTab.myMenu') },
  screens: {
    MyMenu: later('MyMenuScreen'),
    MyMenuProductSelection: later('MyMenuProductSelectionScreen'),
    // On an iPhone, dragging a slider to the right would swipe the screen away.
    Filters: later('FiltersScreen', { gestureEnabled: false }),
    L2Category: later('L2CategoryScreen'),
    L2Selection: later('L2SelectionScreen'),
    ManageFutureDeliveries: later('ManageFutureDeliveriesScreen'),
  },
});
