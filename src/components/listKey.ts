/** The key of a list's item: its `id` where it has one, else `prefix`, and its position. */
export function listKey(item: unknown, index: number, prefix = ''): string {
  const id = typeof item === 'object' && item !== null && 'id' in item ? item.id : undefined;
  return `${id || prefix}${index}`;
}
