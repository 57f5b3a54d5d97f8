/** The language that the browser's owner prefers: "fr" of "fr-CA". */
export const preferredLanguage = (): string | undefined => navigator.languages?.[0]?.split('-')[0];
