/** The same places one step further in. */
export const within = (name: string, places: readonly string[]): readonly string[] =>
  places.map((place) => `${name}.${place}`);

/**
 * Gives what was received with the parts in the named places changed, or the very same where none of them
 * changes. "*" stands for any name, and lists on the way are gone through.
 *
 *     changeIn(cart, ['serviceFees', 'items.product.price.*'], change)
 */
export const changeIn = <Received>(
  received: Received,
  places: readonly string[],
  change: (part: unknown) => unknown,
): Received =>
  places.length > 0 ? (changed(received, branchesOf(places), change) as Received) : received;

/** Places that begin with the same name, so that a menu's thousand records are gone through once. */
interface Branch {
  name: string;
  next: Branch[];
}

function branchesOf(places: readonly string[]): Branch[] {
  const root: Branch[] = [];
  for (const place of places) {
    let branches = root;
    for (const name of place.split('.')) {
      let branch = branches.find((each) => each.name === name);
      if (!branch) branches.push((branch = { name, next: [] }));
      branches = branch.next;
    }
  }
  return root;
}

/** Nothing is made where nothing changes. */
function changed(
  value: unknown,
  branches: readonly Branch[],
  change: (part: unknown) => unknown,
): unknown {
  if (branches.length === 0) return change(value);
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return changeEach(value, (each) => changed(each, branches, change));
  let read = value as Readonly<Record<string, unknown>>;
  const readPart = (name: string, next: readonly Branch[]) => {
    const part = read[name];
    if (part === undefined) return;
    const now = changed(part, next, change);
    if (now !== part) read = { ...read, [name]: now };
  };
  branches.forEach(({ name, next }) => {
    if (name === '*') Object.keys(value).forEach((key) => readPart(key, next));
    else readPart(name, next);
  });
  return read;
}

/** The same list where no entry changes. */
export const changeEach = (
  list: readonly unknown[],
  change: (entry: unknown) => unknown,
): readonly unknown[] =>
  list.every((each) => change(each) === each) ? list : list.map((each) => change(each));
