import type { ProductWeight } from '../model';

/** A weight comes as a record, or as a bare amount with its unit beside it. Without one it says nothing. */
export function toWeight(
  received: ProductWeight | number | string | null | undefined,
  unit?: string,
): ProductWeight | undefined {
  if (typeof received === 'object') return received ?? undefined;
  const weight = Number(received);
  return weight > 0 && unit ? { weight, code: unit, name: unit } : undefined;
}
