/** Recordings of how people use the app. */
export type SessionReplay = {
  restart(): void;
  identify(userId: string, userVariables: { Email?: string }): void;
  /** May throw when the service is not available. */
  event(name: string, properties: { [name: string]: string }): void;
};
