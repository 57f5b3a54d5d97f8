/** A phone has a back button and a navigation of its own. */
export const connectBrowserControls = (): void => undefined;
