/** Recordings of how people use the app. */
export type SessionReplay = {
  restart(): void;
  /** Nothing is recorded until the function that it gives is called. */
  pause(): () => void;
  identify(userId: string, userVariables: { Email?: string }): void;
  /** What is recorded from now on belongs to nobody. */
  anonymize(): void;
  /** May throw when the service is not available. */
  event(name: string, properties: { [name: string]: string }): void;
};
