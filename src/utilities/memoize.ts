/**
 * Makes what belongs to a key when it is first asked for, and keeps it. The platform's formats take
 * long to make on a phone, and a menu shows hundreds of prices.
 */
export function memoize<Key, Made>(make: (key: Key) => Made): (key: Key) => Made {
  const made = new Map<Key, Made>();
  return (key) => {
    const found = made.get(key);
    if (found !== undefined) return found;
    const value = make(key);
    made.set(key, value);
    return value;
  };
}
