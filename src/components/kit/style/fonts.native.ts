/** The faces are built into the phone apps (`app.config.js`), so that the very first text has them. */
export const loadFonts = async (): Promise<void> => {};
