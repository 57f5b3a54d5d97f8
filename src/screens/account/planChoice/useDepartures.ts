import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';

/**
 * How often the customer has left the Account tab for another one. A tab keeps its pages with all that was entered
 * there, so a form that takes this as its `key` starts anew, as after the back arrow. What opens over the tabs,
 * such as a dialog or the cart, leads back to the form and doesn't count.
 */
export function useDepartures(): number {
  const tabs = useContext(NavigationContext)?.getParent();
  const [{ departures }, setPlace] = useState({ departures: 0, isAway: false });
  useEffect(
    () =>
      tabs?.addListener('state', ({ data: { state } }) => {
        const isAway = state.routes[state.index]?.name !== 'AccountTab';
        setPlace((last) =>
          last.isAway === isAway ? last : { isAway, departures: last.departures + Number(isAway) },
        );
      }),
    [tabs],
  );
  return departures;
}
