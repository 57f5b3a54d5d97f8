import { useContext, useEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import type { SheetHandle } from '@/components/kit/sheets/BottomSheetWrapper';
import { GTKY_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';

const { STEP_1, STEP_5 } = GTKY_PLAN_PAGE_CODE;

const LOWER = 0;
const HIGHER = 1;

/** For the question with its answers, the whole sheet and the way on. */
const ROOM_ON_TABLET = 900;

/** The question is drawn first. */
const PEEK_AFTER = 100;

/** The sheet of meals peeks out under the first question, and rises when a link asks for it. */
export function useMealPreviewSheet(currentStep: string) {
  const sheet = useRef<SheetHandle>(null);
  const [index, setIndex] = useState(LOWER);
  const { isShort, isWide } = useContext(DeviceInfoContext);
  const { height } = useWindowDimensions();
  // Elsewhere it would hide answers: all of them on a short phone, the last on a turned tablet.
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
