import { useEffect, useState } from 'react';

import { identity } from '@/services/identity';

/** The customer's identity token, updated whenever it is renewed. Undefined until it has loaded. */
export function useIdentityToken(): string | undefined {
  const [token, setToken] = useState<string>();

  useEffect(() => {
    const read = async () => {
      // Without a token the customer can still write, but isn't recognised.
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
