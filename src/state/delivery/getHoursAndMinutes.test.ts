import { getHoursAndMinutes } from './getHoursAndMinutes';

test.each([
  [undefined, ''],
  [0, ''],
  [45, '~45 mins'],
  [60, '~60 mins'],
  [75, '~1 hour and 15 mins'],
  [90, '~1.5 hours'],
  [120, '~2 hours'],
  [150, '~2 hours and 30 mins'],
])('%s minutes read "%s"', (minutes, text) => expect(getHoursAndMinutes(minutes)).toBe(text));
