import { useState } from 'react';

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
