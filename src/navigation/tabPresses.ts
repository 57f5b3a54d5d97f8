let count = 0;

/** After a press on a tab the person goes a way of their own: no page leads back to where it was opened. */
export const countTabPress = (): void => {
  count += 1;
};

export const tabPresses = (): number => count;
