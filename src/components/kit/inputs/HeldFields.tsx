import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useUnreachable } from '../overlays/useUnreachable';
import { tailwind } from '../style';

interface Props {
  isSaving?: boolean;
  classes?: string;
  children: ReactNode;
}

/** The fields of a form belong to its save while that runs: what they show is what has been sent. */
export const HeldFields = ({ isSaving = false, classes = '', children }: Props) => (
  <View
    ref={useUnreachable(isSaving)}
    pointerEvents={isSaving ? 'none' : 'auto'}
    aria-hidden={isSaving}
    style={tailwind(classes)}
  >
    {children}
  </View>
);
