import { useEffect, useState } from 'react';

import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { tWithComponent } from '@/components/kit/text/tWithComponent';
import translate from '@/i18n';

const SECONDS = 30 * 60;

/** All digits have the same width, so that the sentence doesn't move every second. */
const STEADY = { fontVariant: ['tabular-nums' as const] };

/** Counts down half an hour and then disappears. The offer stays valid. */
export function MultiBoxTimer() {
  const [secondsLeft, setSecondsLeft] = useState(SECONDS);
  useEffect(() => {
    // Use the clock, because timers pause while the app is in the background.
    const start = Date.now();
    const ticking = setInterval(() => {
      const left = SECONDS - Math.round((Date.now() - start) / 1000);
      setSecondsLeft(Math.min(left, SECONDS));
      if (left <= 0) clearInterval(ticking);
    }, 1000);
    return () => clearInterval(ticking);
  }, []);
  if (secondsLeft <= 0) return null;

  const time = [Math.floor(secondsLeft / 60), secondsLeft % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');
  return (
    <BaseText
      classes="text-base"
      text={tWithComponent(translate('upsellScreen.multiBox.timeRemaining'), [
        <TitleText key="time" text={time} classes="text-base" styles={STEADY} />,
      ])}
    />
  );
}
