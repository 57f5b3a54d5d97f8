import { PROTEINS } from '../../catalogue/proteins.ts';
import { localised, type Entry } from '../entry.ts';
import { picture } from '../parts.ts';

/** What a meal kit can come with. Products name these by their SKU. */
export const proteins: Entry[] = Object.values(PROTEINS).map(
  ({ type, sku, name, kind, kindName }) => ({
    sys: { id: `protein-${type}` },
    title: localised(name),
    type,
    sku,
    proteinType: kind,
    proteinTypeTitle: localised(kindName),
    image: picture(`proteins/${type}`, name.en, name.fr),
  }),
);
