/** The service that sends the customers their e-mails and offers. */
export type Marketing =
  | { isAvailable: false }
  | {
      isAvailable: true;
      /** Ties this phone to the customer whom the service writes to. */
      setContactKey(contactKey: string): Promise<void>;
    };
