import type { Page } from 'playwright-core';

declare global {
  interface Window {
    /** What the browser build offers in place of a phone: src/services/device/browserPhone.ts. */
    vessimoPhone: {
      pressBack(): boolean;
      comeBack(): void;
      receivePush(message: object): void;
      localNotifications(): { title: string; body: string }[];
      openedUrls(): string[];
      shared(): string[];
    };
    openRoute(name: string, params?: object): void;
  }
}

/** The phone that the browser plays: its buttons, and what happens to it. */
export const phoneOf = (page: Page) => ({
  /** Opens a screen by the name of its route, where no button leads there yet. */
  opens: (name: string, params: object = {}) =>
    page.evaluate(([route, values]) => window.openRoute(route, values), [name, params] as const),
  /** Tells whether the app did something with the press. */
  pressBack: () => page.evaluate(() => window.vessimoPhone.pressBack()),
  /** The person was in another app. */
  comeBack: () => page.evaluate(() => window.vessimoPhone.comeBack()),
  receivePush: (message: object) =>
    page.evaluate((sent) => window.vessimoPhone.receivePush(sent), message),
  notifications: () => page.evaluate(() => window.vessimoPhone.localNotifications()),
  openedUrls: () => page.evaluate(() => window.vessimoPhone.openedUrls()),
  shared: () => page.evaluate(() => window.vessimoPhone.shared()),
  /** Waits until a restart of the app would bring these words back. */
  keeps: (words: string) =>
    page.waitForFunction((text) => String(localStorage.REDUX_STORE).includes(text), words),
});
