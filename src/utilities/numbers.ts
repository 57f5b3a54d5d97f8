/**
 * The service writes one and the same number as 9.99 here and as "9.99" there. Gives what it sent with
 * numbers in the named places, or the very same where they are numbers already. "*" stands for any name,
 * and lists on the way are gone through.
 *
 *     withNumbers(products, ['price', 'proteins.price', 'plan_prices.*'])
 */
export const withNumbers = <Received>(received: Received, places: readonly string[]): Received =>
  places.length > 0 ? (readIn(received, branchesOf(places)) as Received) : received;

/** The same places one step further in. */
export const within = (name: string, places: readonly string[]): readonly string[] =>
  places.map((place) => `${name}.${place}`);

/** The places that begin with the same name, so that a menu's thousand records are gone through once. */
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
function readIn(value: unknown, branches: readonly Branch[]): unknown {
  if (typeof value === 'string') return branches.length === 0 ? toNumber(value) : value;
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) {
    const isRead = value.every((each) => readIn(each, branches) === each);
    return isRead ? value : value.map((each) => readIn(each, branches));
  }
  let read = value as Readonly<Record<string, unknown>>;
  const readPart = (name: string, next: readonly Branch[]) => {
    const part = read[name];
    const number = readIn(part, next);
    if (number !== part) read = { ...read, [name]: number };
  };
  branches.forEach(({ name, next }) => {
    if (name === '*') Object.keys(value).forEach((key) => readPart(key, next));
    else readPart(name, next);
  });
  return read;
}

function toNumber(text: string): number | string {
  const number = Number(text);
  return text.trim() !== '' && Number.isFinite(number) ? number : text;
}
