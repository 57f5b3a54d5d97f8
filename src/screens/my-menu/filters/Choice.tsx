/*
 * Draws one checkbox line, and ties such a line to a filter in the store. The tick is read from
 * the applied filters and a press dispatches the opposite, so there is no local state that could
 * disagree with the pills.
 */
import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { CheckBox } from '@/components/kit/inputs/CheckBox';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { addAppliedFilter, removeAppliedFilter } from '@/state/search/actions';
import { selectAppliedFilters } from '@/state/search/selectors';
import { isSameFilter, type AppliedFilter } from '@/state/search/types';

interface Props {
  label: string;
  isChecked: boolean;
  onPress: () => void;
  testID: string;
}

/** A line of a checklist, to be pressed anywhere. */
export const Choice = (props: Props) => (
  <CheckBox
    {...props}
    containerClasses="flex-grow flex-shrink"
    checkboxClasses="flex-grow items-center min-h-11"
    labelClasses="text-md"
    hitSlop={NO_SLOP}
  />
);

/** The line of a filter that is either applied or not. */
export function FilterChoice({ filter, testID }: { filter: AppliedFilter; testID: string }) {
  const dispatch = useAppDispatch();
  // Compares with isSameFilter and not by identity, since callers may build their filter objects
  // anew on each render. The selector yields a boolean, so the line redraws when its own tick
  // flips.
  const isApplied = useAppSelector((state) =>
    selectAppliedFilters(state).some((applied) => isSameFilter(applied, filter)),
  );
  return (
    <Choice
      testID={testID}
      label={filter.label}
      isChecked={isApplied}
      onPress={() => dispatch(isApplied ? removeAppliedFilter(filter) : addAppliedFilter(filter))}
    />
  );
}
