import type { AppMiddleware, RootState } from '../contract';
import { plain } from '../user/address';
import { setBoxesSentTo } from './actions';
import { selectWeek } from './selectors';
import { selectDatesOnTheirWay } from './weekState';

const streetIn = ({ userReducer }: RootState) => userReducer.address?.street;

/**
 * Remembers where the boxes on their way go when the customer moves: to the former address. No order tells its
 * address, and the customer's record only has the new one.
 */
export const keepBoxAddresses: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    const before = getState();
    next(action);
    const isMoveElsewhere = action.type === 'user/SET';
    if (!isMoveElsewhere && action.type !== 'user/USER_ADDRESS_SAVE') return;
    const [street, newStreet] = [streetIn(before), streetIn(getState())];
    if (!street || !newStreet || plain(street) === plain(newStreet)) return;
    // After a move on another phone, nobody can tell whether it came before or after a cut-off that only this
    // phone's clock has noticed.
    const dates = selectDatesOnTheirWay(before).filter(
      (date) => !isMoveElsewhere || !selectWeek(before, date)?.isPastCutoff,
    );
    if (dates.length > 0) dispatch(setBoxesSentTo(dates, street));
  };

/** The street to which the box of a date goes. */
export const selectBoxStreet = (state: RootState, date: string): string | undefined =>
  selectBoxesSentElsewhere(state)[date] ?? streetIn(state);

/** The streets of the boxes on their way that don't go where the customer lives now, by date. */
export function selectBoxesSentElsewhere(state: RootState): Readonly<Record<string, string>> {
  const { boxesSentTo = {} } = state.deliveryReducer;
  return Object.fromEntries(
    selectDatesOnTheirWay(state).flatMap((date) => {
      const street = boxesSentTo[date];
      return street && plain(street) !== plain(streetIn(state)) ? [[date, street]] : [];
    }),
  );
}
