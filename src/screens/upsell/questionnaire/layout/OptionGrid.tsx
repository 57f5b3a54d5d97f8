import { View, type ViewStyle } from 'react-native';

import { styleOf, tailwind } from '@/components/kit/style';
import { OptionSelector, type OptionSelectorProps } from './OptionSelector';

export type Columns = 1 | 2 | 3;

interface Props {
  /** The question, for screen readers. */
  label?: string | null;
  role: 'checkbox' | 'radio';
  columns: Columns;
  tiles: readonly OptionSelectorProps[];
}

const CELLS: Record<Columns, ViewStyle> = {
  1: tailwind('p-1.5 w-full'),
  2: tailwind('p-1.5 w-half'),
  // A hair under a third, so that rounding never pushes the third tile into the next row.
  3: styleOf('p-1.5', { width: '33.3%' }),
};

/** The answers of a question, 12 points apart. The tiles of a row are equally high. */
export function OptionGrid({ label, role, columns, tiles }: Props) {
  return (
    <View
      role={role === 'radio' ? 'radiogroup' : 'group'}
      aria-label={label || undefined}
      style={tailwind('flex-row flex-wrap justify-center -m-1.5')}
    >
      {tiles.map((tile) => (
        <View key={`${tile.code} ${tile.text}`} style={CELLS[columns]}>
          <OptionSelector
            role={role}
            containerStyles={tailwind('flex-grow')}
            {...(columns === 1 && { iconPosition: 'left', textClasses: 'flex-1 text-left ml-1' })}
            {...tile}
          />
        </View>
      ))}
    </View>
  );
}

export const columnsFor = (count: number): Columns => (count >= 3 ? 3 : 2);
