import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useCardColumns } from '../layout/useCardColumns';
import { tailwind } from '../style';

interface RowProps {
  /** Stands for one card. */
  card?: ReactNode;
  /** On a phone: one card a row in place of two. */
  isLargeSkeleton?: boolean;
}

interface Props extends RowProps {
  numberOfRows?: number;
}

/** Stands for a list of cards. */
export const VerticalListSkeleton = ({ numberOfRows = 4, ...row }: Props) => (
  <View style={tailwind('w-full')}>
    {Array.from({ length: numberOfRows }, (_, index) => (
      <CardListSkeletonRow key={index} {...row} />
    ))}
  </View>
);

const CardListSkeletonRow = ({ card, isLargeSkeleton = false }: RowProps) => (
  <View style={tailwind('flex-row items-center justify-between -mx-1 mb-4')}>
    {Array.from({ length: useCardColumns(isLargeSkeleton ? 1 : 2) }, (_, index) => (
      <View key={index} style={CELL}>
        {card}
      </View>
    ))}
  </View>
);

const CELL = tailwind('flex-1 mx-1');
