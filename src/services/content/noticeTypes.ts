/** What a delivery notice is about. */
export const NOTIFICATION_MESSAGE_TYPE = {
  HOLIDAY: 'Holiday',
  /** An interruption of the service. */
  GENERIC: 'Generic',
} as const;
