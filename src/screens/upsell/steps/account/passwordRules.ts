const MINIMUM_LENGTH = 8;

/** In the order of the list. Each name is also the key of its text. */
export const passwordRules = (password = '') =>
  [
    { name: 'uppercase', holds: password !== password.toLowerCase() },
    { name: 'lowercase', holds: password !== password.toUpperCase() },
    { name: 'number', holds: /[0-9]/.test(password) },
    { name: 'length', holds: password.length >= MINIMUM_LENGTH },
  ] as const;

export const isStrongPassword = (password?: string): boolean =>
  passwordRules(password).every(({ holds }) => holds);
