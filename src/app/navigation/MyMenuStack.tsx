/*
 * Builds the stack of pages behind the menu tab, starting at MyMenu. Screens come through
 * lazyScreen, and returnToOpener takes a page that was opened from another tab back to that tab
 * when it closes.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import translate from '@/i18n';
import { returnToOpener } from '@/navigation/openers';
import type { MyMenuStackParams } from '@/navigation/routes';
import { lazyScreen } from './lazyScreen';
import { pageLayout } from './pageLayout';

/**
 * Pages without a title, such as L2Category, get no unseen heading from pageLayout in the browser.
 */
export const MyMenuStack = createNativeStackNavigator<MyMenuStackParams>({
  screenOptions: { headerShown: false },
  screenLayout: pageLayout,
  screenListeners: returnToOpener,
  screens: {
    MyMenu: lazyScreen('MyMenuScreen', { title: translate('bottomTab.myMenu') }),
    MyMenuProductSelection: lazyScreen('MyMenuProductSelectionScreen', {
      title: translate('weeklySummary.cta'),
    }),
    // On an iPhone, dragging a slider to the right would swipe the screen away.
    Filters: lazyScreen('FiltersScreen', { gestureEnabled: false }),
    L2Category: lazyScreen('L2CategoryScreen'),
    L2Selection: lazyScreen('L2SelectionScreen'),
    ManageFutureDeliveries: lazyScreen('ManageFutureDeliveriesScreen'),
  },
});
