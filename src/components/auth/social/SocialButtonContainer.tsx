import type { ReactNode } from 'react';

import { BusyOverlay } from '@/components/kit/overlays/BusyOverlay';
import { TouchableDebounce } from '@/components/kit/buttons/TouchableDebounce';

interface Props {
  /** The provider's logo. */
  children: ReactNode;
  /** What a screen reader says: the provider's name. */
  label: string;
  testID: string;
  onPress: () => void;
  containerClasses?: string;
  isBusy?: boolean;
  isDisabled?: boolean;
}

/** The round frame of a social sign-in. */
export function SocialButtonContainer({
  children,
  label,
  testID,
  onPress,
  containerClasses = '',
  isBusy = false,
  isDisabled = false,
}: Props) {
  return (
    <TouchableDebounce
      testID={testID}
      aria-label={label}
      onPress={onPress}
      disabled={isBusy || isDisabled}
      // Someone who broke off a sign-in may try again at once.
      debounceTime={0}
      classes={`items-center justify-center bg-white rounded-full p-3 m-2 ${containerClasses}`}
      style={FRAME}
    >
      {children}
      {isBusy && <BusyOverlay classes="rounded-full" />}
    </TouchableDebounce>
  );
}

const FRAME = {
  minWidth: 60,
  minHeight: 60,
  borderWidth: 1,
  borderColor: '#B7B7B7',
  boxShadow: '1px 1px 10px rgba(0, 0, 0, 0.1)',
};
