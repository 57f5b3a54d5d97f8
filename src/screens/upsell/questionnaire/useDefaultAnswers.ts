import { useEffect, useEffectEvent } from 'react';

/**
 * Lets `chooseDefaults` answer a question as soon as its options are there, unless it has an answer
 * among them. Whoever takes back the last answer afterwards is left without one.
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
