import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { DOUBLE_PRESS } from '../buttons/restOfPress';
import { tailwind } from '../style';

interface Props {
  /** What is shown. With another one everything begins anew. */
  subject: string;
  /** When it changes, other things come under the finger. */
  state: boolean | number | string;
  /** In milliseconds. */
  duration?: number;
}

/**
 * The last child of what changes by itself, as with a late answer: for a moment it takes the presses that were aimed
 * at what stood there before.
 */
export function ChangeShield({ subject, state, duration = DOUBLE_PRESS }: Props) {
  const [last, setLast] = useState({ subject, state, changes: 0 });
  if (last.subject !== subject || last.state !== state) {
    setLast({ subject, state, changes: last.subject === subject ? last.changes + 1 : 0 });
  }
  return last.changes > 0 && <Shield key={last.changes} duration={duration} />;
}

function Shield({ duration }: { duration: number }) {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsOver(true), duration);
    return () => clearTimeout(timer);
  }, [duration]);
  // Android leaves out a view that draws nothing, unless it is told not to.
  return !isOver && <View collapsable={false} style={tailwind('absolute inset-0 z-30')} />;
}
