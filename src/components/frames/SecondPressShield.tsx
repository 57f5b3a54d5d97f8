import { NavigationContext, useIsFocused } from '@react-navigation/native';
import { useContext, useState } from 'react';

import { PressShield } from '@/components/kit/overlays/PressShield';

/**
 * The last child of a bar whose buttons appear where another one was just pressed. For a moment after the bar
 * appears, or its screen comes back, it catches the rest of that press.
 */
export function SecondPressShield() {
  return useIsFocused() ? <PressShield /> : null;
}

/** The same for a whole page. Quick presses elsewhere on it are meant. */
export function PageShield() {
  // The page that asks for an update stands in none.
  return useContext(NavigationContext) && <ShieldAtLastPress />;
}

const ShieldAtLastPress = () => useIsFocused() && <PressShield isAtLastPress />;

interface ChangeProps {
  /** What is shown. With another one everything begins anew. */
  subject: string;
  /** When it changes, other things appear under the finger. */
  state: boolean | number | string;
}

/** The same for what changes where it stands. */
export function ChangeShield({ subject, state }: ChangeProps) {
  const [last, setLast] = useState({ subject, state, changes: 0 });
  if (last.subject !== subject || last.state !== state) {
    setLast({ subject, state, changes: last.subject === subject ? last.changes + 1 : 0 });
  }
  return last.changes > 0 && <SecondPressShield key={last.changes} />;
}
