export type Listener<Value> = (value: Value) => void;

/** A set of listeners, and a way to call them all. */
export function createListeners<Value>() {
  const listeners = new Set<Listener<Value>>();
  return {
    /** Gives the way to stop listening. */
    add(listener: Listener<Value>): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    tell(value: Value) {
      listeners.forEach((listener) => listener(value));
    },
  };
}
