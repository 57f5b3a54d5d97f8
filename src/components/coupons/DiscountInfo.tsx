/*
 * Shows the discount of one delivery week in a bottom sheet, first as a card and, on request, in
 * detail. The parent opens it through the ref: present() copies the current props into state, and
 * the date and texts are read from that copy until the next opening. The main button may unskip
 * the week and lead to the main page before it dismisses the sheet. The dismissal then runs reset,
 * which goes back to the card and informs the parent.
 */
import { useContext, useImperativeHandle, useRef, useState, type Ref } from 'react';

import { BottomSheetModal } from '@/components/frames/BottomSheetModal';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { BottomSheetWrapper, type SheetHandle } from '@/components/kit/sheets/BottomSheetWrapper';
import { useIsWeekFetching, useSkipping, useWeekChange } from '@/hooks/delivery';
import { useAppDispatch } from '@/hooks/store';
import translate from '@/i18n';
import { goToMain } from '@/navigation/goToMain';
import { IS_IOS } from '@/services/device/platform';
import { setDeliveryDate } from '@/state/delivery/actions';
import { DiscountDetails } from './DiscountDetails';
import { DiscountOverviewCard } from './DiscountOverviewCard';

export type DiscountInfoHandle = Pick<SheetHandle, 'present' | 'dismiss' | 'close'>;

interface Props {
  /** "yyyy-MM-dd" */
  deliveryDate?: string;
  shouldShowDetails?: boolean;
  /** "20%" */
  couponValue?: string;
  /** "Up to $60" */
  couponCap?: string;
  /** The meals are on the screen beneath already. Elsewhere the sheet's button leads to them. */
  isMyMenuPage?: boolean;
  /** Hears that the sheet has gone. */
  setCurrentDeliveryDate?: (none: undefined) => void;
  ref?: Ref<DiscountInfoHandle>;
}

const DETAILS_HEIGHT = ['80%'] as const;
const OVERVIEW_HEIGHT = [IS_IOS ? '60%' : '50%'] as const;

/** The sheet that tells of a week's discount. */
export function DiscountInfo({
  shouldShowDetails = false,
  isMyMenuPage = false,
  setCurrentDeliveryDate,
  ref,
  ...current
}: Props) {
  // A cut-off can pass while it is open. It goes on telling of the week that it was opened for.
  const [{ deliveryDate, couponValue = '', couponCap }, setOpenedFor] = useState(current);
  const dispatch = useAppDispatch();
  const { isShort } = useContext(DeviceInfoContext);
  const changeWeek = useSkipping();
  // The change on offer gives the state away: a week that can be unskipped is skipped now.
  const isSkipped = useWeekChange(deliveryDate) === 'unskip';
  const isBusy = useIsWeekFetching(deliveryDate);
  const [showDetails, setShowDetails] = useState(shouldShowDetails);
  const [didUserUnskip, setDidUserUnskip] = useState(false);
  const sheet = useRef<SheetHandle>(null);
  // Without a dependency list the handle is rebuilt after each render, so present() stores the
  // latest props. A handle made once would keep storing the date and coupon of the first render.
  useImperativeHandle(ref, () => ({
    present: () => {
      setOpenedFor(current);
      sheet.current?.present();
    },
    dismiss: () => sheet.current?.dismiss(),
    close: () => sheet.current?.close(),
  }));

  const selectMeals = () => {
    // This comes before goToMain(), so the week is already chosen when the main page shows. On the
    // menu page both steps are left out.
    if (!isMyMenuPage) dispatch(setDeliveryDate(deliveryDate));
    // While a skip or unskip is under way, a press sends no second change, but it still leads on
    // and closes the sheet.
    if (isSkipped && !isBusy && deliveryDate) {
      changeWeek('unskip', deliveryDate);
      setDidUserUnskip(true);
    }
    if (!isMyMenuPage) goToMain();
    sheet.current?.dismiss();
  };

  const reset = () => {
    setShowDetails(false);
    setDidUserUnskip(false);
    setCurrentDeliveryDate?.(undefined);
    sheet.current?.close();
  };

  const week = { couponValue, isSkipped, onSelectMeals: selectMeals };
  return (
    <BottomSheetWrapper
      ref={sheet}
      isScrollView
      // Half of a short phone would hide the button.
      snapPoints={showDetails || isShort ? DETAILS_HEIGHT : OVERVIEW_HEIGHT}
      accessibilityLabel={translate('discountInfo.title')}
      onDismiss={reset}
    >
      <BottomSheetModal testID="bottom-sheet-discount-info" didUserUnskip={didUserUnskip}>
        {showDetails ? (
          <DiscountDetails {...week} />
        ) : (
          <DiscountOverviewCard
            {...week}
            couponCap={couponCap}
            isBusy={isBusy}
            onShowDetails={() => setShowDetails(true)}
          />
        )}
      </BottomSheetModal>
    </BottomSheetWrapper>
  );
}
