let count = 0;

/** Who presses a tab goes a way of their own: no page leads back any more to where it was opened. */
export const countTabPress = (): void => {
  count += 1;
};

export const tabPresses = (): number => count;
