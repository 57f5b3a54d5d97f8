import { useEffect, useEffectEvent, useState } from 'react';
import { useAppSelector } from '@/hooks/store';

/** The protein that was pressed, by the SKU of the protein, or of the variant that comes with it. */
export interface PressedProtein {
  pressedSku?: string;
  press: (sku: string | undefined) => void;
}

/** A page that was opened from the sheet goes on with what was pressed there. */
export function usePressedProtein(pressedBefore?: string): PressedProtein {
  const [pressedSku, press] = useState(pressedBefore);
  return { pressedSku, press };
}

/**
 * Forgets the pressed protein once the dish has been saved with it. From then on the box tells the protein,
 * which may be changed on another page while this one stays open.
 */
export function useForgetSavedProtein(
  { pressedSku, press }: PressedProtein,
  {
    isInBox,
    sku,
    deliveryDate,
  }: {
    /** The box holds the dish with the pressed protein, perhaps not saved yet. */
    isInBox: boolean;
    /** Of the line in the box. */
    sku: string;
    deliveryDate: string;
  },
): void {
  const isSaved = useAppSelector(
    ({ cartReducer }) => isInBox && !cartReducer[deliveryDate]?.pending?.wanted[sku],
  );
  const forget = useEffectEvent(() => press(undefined));
  useEffect(() => {
    if (isSaved && pressedSku) forget();
  }, [isSaved, pressedSku]);
}
