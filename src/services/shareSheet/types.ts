export type ShareSheet = {
  /**
   * Lets the person pass a text on through another app. A browser that has no such sheet copies the
   * text instead, and nobody notices that unless the caller says so. May reject, also when the
   * person only closes the sheet.
   */
  share(message: string): Promise<'offered' | 'copied'>;
};
