/** A value as a string literal of a query text. No value can end its literal and change the query. */
export const graphqlString = (value: string): string => JSON.stringify(value);
