export type AppState = 'active' | 'background' | 'inactive';

type StopListening = () => void;

export type Device = {
  /** The installed version, such as "2.3.0". */
  getVersion(): Promise<string>;
  getBuildNumber(): Promise<string>;
  getBundleId(): Promise<string>;
  /** The same for as long as the app stays installed. */
  getUniqueDeviceId(): Promise<string>;
  /** The size of the device's texts: 1 is the normal one. */
  getFontScale(): Promise<number>;
  /** Pixels of the screen for each unit of the layout. */
  getPixelRatio(): number;
  onAppStateChange(listener: (state: AppState) => void): StopListening;
  /** The internet can be reached again. A phone may also say so once at the start. */
  onNetworkReturn(listener: () => void): void;
  /**
   * The back button of the phone. The last one to listen is asked first; a listener that answers
   * true has dealt with the press, and nobody else hears of it.
   */
  onBackPress(listener: () => boolean): StopListening;
  /**
   * Hands an address to the phone: web pages, mail, telephone and the stores. Addresses come from
   * edited content too, so any other kind is ignored. Nobody learns whether it could be opened.
   */
  openUrl(url: string): void;
  /** The app's own page in the phone's settings. */
  openSettings(): void;
};
