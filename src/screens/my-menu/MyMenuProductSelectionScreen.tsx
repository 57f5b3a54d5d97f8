/*
 * Puts the whole menu of the selected week under a date header, with a floating button that
 * finishes the visit. One choice object, made from the route's parameters, steers both the list
 * and the button, so they agree on the category. The page also begins a walk through the store,
 * which the button ends.
 */
import type { StaticScreenProps } from '@react-navigation/native';

import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { DateHeader } from './weeks/DateHeader';
import { useIsWeekSkipped, useSelectedDeliveryDate } from '@/hooks/delivery';
import { useMyMenuNavigation } from '@/hooks/navigation';
import translate from '@/i18n';
import type { MyMenuStackParams } from '@/navigation/routes';
import { BAR_HEIGHT, MyMenuFloatingButton } from './bar/MyMenuFloatingButton';
import { ProductList } from './browsing/ProductList';
import { useMenuChoice } from './browsing/useMenuChoice';
import { useProteinSheet } from './browsing/useProteinSheet';
import { useSearchOfVisit } from './useSearchOfVisit';
import { useWalkTheStore } from './useWalkTheStore';
import { CardWarning } from './views/CardWarning';

type Props = StaticScreenProps<MyMenuStackParams['MyMenuProductSelection']>;

/** The whole menu of the selected week, in which a subscriber changes what is in the box. */
export function MyMenuProductSelectionScreen({ route }: Props) {
  const openInMenu = useMyMenuNavigation();
  const date = useSelectedDeliveryDate();
  // A skipped week can be looked through, but the button that finishes is left out.
  const isSkipped = useIsWeekSkipped(date);
  // Every link to this page brings its own parameters, also while the page is open.
  const choice = useMenuChoice(route.params, route.params?.initialCategory);
  // The list sets the product, and the sheet comes back as an element to draw. While there is one,
  // the floating button gives way to it.
  const { proteinSheet, setProductInfo } = useProteinSheet();
  const endWalk = useWalkTheStore({ beginsHere: true });
  useSearchOfVisit();
  // Replaces the button's own action through customOnPress: the walk is closed first, then the
  // menu opens with no arriving date.
  const finish = () => {
    endWalk();
    openInMenu('MyMenu', { arrivingDeliveryDate: null });
  };

  return (
    <SecondaryPage testID="my-menu-page" headerVisible={false} isScrollView={false} hasTabs>
      <DateHeader />
      <ProductList
        selectedDeliveryDate={date}
        choice={choice}
        setProductInfo={setProductInfo}
        top={<CardWarning />}
        bottomInset={BAR_HEIGHT}
      />
      {!isSkipped && !proteinSheet && (
        <MyMenuFloatingButton
          selectedDeliveryDate={date}
          categoryCode={choice.categoryCode}
          customButtonText={translate('buttons.done')}
          customOnPress={finish}
        />
      )}
      {proteinSheet}
    </SecondaryPage>
  );
}
