import { useEffect, useState } from 'react';

import { identity } from '@/services/identity';

/** The token of who is signed in, and each renewed one. Nothing until one could be read. */
export function useIdentityToken(): string | undefined {
  const [token, setToken] = useState<string>();

  useEffect(() => {
    const read = async () => {
      // Without one the customer can still write, only unrecognised.
      const current = await identity.getIdToken().catch(() => undefined);
      if (current) setToken(current);
    };
    void read();
    return identity.onTokenChanged((who) => {
      if (who) void read();
    });
  }, []);

  return token;
}
