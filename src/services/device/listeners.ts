export type Listener<Value> = (value: Value) => void;

/** Who wants to hear of something, and a way to tell them all. */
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
