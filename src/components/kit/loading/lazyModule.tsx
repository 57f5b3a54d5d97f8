import { createElement, useEffect, useState, type ComponentType } from 'react';

import { LoadFailure } from '../notices/LoadFailure';

type PropsOf<Component> =
  Component extends ComponentType<infer Props extends object> ? Props : object;

/**
 * Components that a browser fetches in a script of their own. Unlike React's `lazy` it holds no
 * placeholder longer than needed, and a fetch that failed can be tried again.
 */
export function lazyModule<Code>(load: () => Promise<Code>) {
  let fetched: Code | undefined;
  const fetchCode = async () => (fetched = await load());

  function useCode() {
    const [code, setCode] = useState(() => fetched);
    const [hasFailed, setHasFailed] = useState(false);
    useEffect(() => {
      if (!code && !hasFailed) fetchCode().then(setCode, () => setHasFailed(true));
    }, [code, hasFailed]);
    return { code, hasFailed, retry: () => setHasFailed(false) };
  }

  return {
    /** A failure waits until one of the components is wanted. */
    preload: () => void fetchCode().catch(() => undefined),

    component<Name extends keyof Code>(name: Name, Placeholder: ComponentType) {
      return function Fetched(props: PropsOf<Code[Name]>) {
        const { code, hasFailed, retry } = useCode();
        if (code) return createElement(code[name] as ComponentType<typeof props>, props);
        return hasFailed ? <LoadFailure onRetry={retry} /> : <Placeholder />;
      };
    },
  };
}
