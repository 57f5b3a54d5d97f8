import type { ReactNode } from 'react';

/**
 * Puts components into a translated sentence, in the places it marks "{0}", "{1}" …:
 *
 *     tWithComponent('Expires in {0} days.', [<TitleText key="days" text={3} />])
 *
 * gives the pieces to draw in order inside one text.
 */
export function tWithComponent(text: string, components: readonly ReactNode[]): ReactNode[] {
  let rest = text;
  const pieces = components.flatMap((component, position) => {
    const [before = '', ...after] = rest.split(`{${position}}`);
    rest = after.join(`{${position}}`);
    return [before, component];
  });
  return [...pieces, rest];
}
