import { useEffect, useEffectEvent } from 'react';

/**
 * Calls `chooseDefaults` once, when the options have loaded and none of them is selected. A visitor who then
 * deselects everything keeps an empty answer.
 */
export function useDefaultAnswers(
  options: readonly { code: string }[],
  chosen: readonly string[],
  chooseDefaults: () => void,
) {
  const hasOptions = options.length > 0;
  const answerIfOpen = useEffectEvent(() => {
    if (!options.some(({ code }) => chosen.includes(code))) chooseDefaults();
  });
  useEffect(() => {
    if (hasOptions) answerIfOpen();
  }, [hasOptions]);
}
