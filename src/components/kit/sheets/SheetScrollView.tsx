import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import type { ComponentProps } from 'react';

import { SCROLL_ANSWERS } from './useScrollAnswers';

/** Whatever scrolls in a sheet. */
export const SheetScrollView = (props: ComponentProps<typeof BottomSheetScrollView>) => (
  <BottomSheetScrollView
    {...SCROLL_ANSWERS}
    keyboardShouldPersistTaps="handled"
    bounces={false}
    showsVerticalScrollIndicator={false}
    {...props}
  />
);
