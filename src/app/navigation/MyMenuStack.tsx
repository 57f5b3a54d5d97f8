import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { MyMenuStackParams } from '@/navigation/routes';
import { ManageFutureDeliveriesScreen } from '@/screens/deliveries/ManageFutureDeliveriesScreen';
import { FiltersScreen } from '@/screens/my-menu/FiltersScreen';
import { L2CategoryScreen } from '@/screens/my-menu/L2CategoryScreen';
import { L2SelectionScreen } from '@/screens/my-menu/L2SelectionScreen';
import { MyMenuProductSelectionScreen } from '@/screens/my-menu/MyMenuProductSelectionScreen';
import { MyMenuScreen } from '@/screens/my-menu/MyMenuScreen';

export const MyMenuStack = createNativeStackNavigator<MyMenuStackParams>({
  screenOptions: { headerShown: false },
  screens: {
    MyMenu: MyMenuScreen,
    MyMenuProductSelection: MyMenuProductSelectionScreen,
    // On an iPhone, dragging a slider to the right would swipe the screen away.
    Filters: { screen: FiltersScreen, options: { gestureEnabled: false } },
    L2Category: L2CategoryScreen,
    L2Selection: L2SelectionScreen,
    ManageFutureDeliveries: ManageFutureDeliveriesScreen,
  },
});
