import { useContext, useEffect, useRef, useState } from 'react';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import type { SheetHandle } from '@/components/kit/sheets/BottomSheetWrapper';
import { GTKY_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';

const { STEP_1, STEP_5 } = GTKY_PLAN_PAGE_CODE;

const LOWER = 0;
const HIGHER = 1;

/** The question is drawn first. */
const PEEK_AFTER = 100;

/** The sheet of meals peeks out under the first question, and rises when a link asks for it. */
export function useMealPreviewSheet(currentStep: string) {
  const sheet = useRef<SheetHandle>(null);
  const [index, setIndex] = useState(LOWER);
  // There it would hide every answer.
  const mayPeek = !useContext(DeviceInfoContext).isShort;

  useEffect(() => {
    if (currentStep !== STEP_1) {
      if (currentStep !== STEP_5) sheet.current?.forceClose();
      return undefined;
    }
    if (!mayPeek) return undefined;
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
