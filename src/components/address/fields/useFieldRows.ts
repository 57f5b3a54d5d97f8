import { useContext, useImperativeHandle, useRef, type Ref } from 'react';

import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import type { AddressErrors, AddressFieldName } from '../types';

export interface FieldsHandle {
  /** Scrolls the page to the topmost of these fields. */
  revealFirst: (errors: AddressErrors) => void;
}

/** Fills the handle of a set of fields, named from top to bottom. Gives the `ref` of each one's row. */
export function useFieldRows(
  handle: Ref<FieldsHandle> | undefined,
  fields: readonly AddressFieldName[],
) {
  const reveal = useContext(RevealContext);
  const rows = useRef(new Map<AddressFieldName, PagePart | null>());
  useImperativeHandle(handle, () => ({
    revealFirst: (errors) => {
      const first = fields.find((name) => errors[name]);
      const part = first && rows.current.get(first);
      // By then the messages stand on the page, and have moved what is below them.
      if (part) requestAnimationFrame(() => reveal(part));
    },
  }));
  return (name: AddressFieldName) => (part: PagePart | null) => void rows.current.set(name, part);
}
