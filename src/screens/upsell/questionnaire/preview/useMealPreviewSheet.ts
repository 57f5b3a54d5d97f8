import { useContext, useEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import type { SheetHandle } from '@/components/kit/sheets/BottomSheetWrapper';
import { GTKY_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';

const { STEP_1, STEP_5 } = GTKY_PLAN_PAGE_CODE;

const LOWER = 0;
const HIGHER = 1;

/** The height that a tablet needs for the question, its answers, the sheet and "Continue". */
const ROOM_ON_TABLET = 900;

/** Lets the question render first. */
const PEEK_AFTER = 100;

/** The sheet of meals peeks out below the first question, and opens fully from a link. */
export function useMealPreviewSheet(currentStep: string) {
  const sheet = useRef<SheetHandle>(null);
  const [index, setIndex] = useState(LOWER);
  const { isShort, isWide } = useContext(DeviceInfoContext);
  const { height } = useWindowDimensions();
  // On smaller screens it would hide answers.
  const mayPeek = isWide ? height >= ROOM_ON_TABLET : !isShort;

  useEffect(() => {
    if (currentStep !== STEP_1) {
      if (currentStep !== STEP_5) sheet.current?.forceClose();
      return undefined;
    }
    if (!mayPeek) {
      sheet.current?.forceClose();
      return undefined;
    }
    const timer = setTimeout(() => {
      setIndex(LOWER);
      sheet.current?.present();
    }, PEEK_AFTER);
    return () => clearTimeout(timer);
  }, [currentStep, mayPeek]);

  return {
    sheet,
    index,
    openBottomSheet() {
      setIndex(HIGHER);
      sheet.current?.present();
    },
    dismiss: () => sheet.current?.dismiss(),
    forceClose: () => sheet.current?.forceClose(),
  };
}
