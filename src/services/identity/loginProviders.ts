/** The ways to sign in, by the names that the social buttons and the reports use. */
export const LOGIN_PROVIDERS = {
  FACEBOOK: 'facebook',
  GOOGLE: 'google',
  APPLE: 'apple',
  EMAIL: 'email',
} as const;

export type LoginProvider = (typeof LOGIN_PROVIDERS)[keyof typeof LOGIN_PROVIDERS];
