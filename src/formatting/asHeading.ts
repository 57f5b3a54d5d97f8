/** French writes its weekdays and months in lower case; a heading begins with a capital all the same. */
export const asHeading = (date: string): string => date.charAt(0).toUpperCase() + date.slice(1);
