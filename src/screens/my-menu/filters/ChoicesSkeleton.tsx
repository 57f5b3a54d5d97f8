import { Busy } from '@/components/kit/placeholders/Busy';
import { TextItemSkeleton } from '@/components/kit/placeholders/TextItemSkeleton';

/** Stands for a checklist that is on its way. */
export const ChoicesSkeleton = () => (
  <Busy>
    {WIDTHS.map((width) => (
      <TextItemSkeleton key={width} width={width} marginVertical={12} />
    ))}
  </Busy>
);

const WIDTHS = ['40%', '55%', '35%', '50%'] as const;
