/**
 * A script that lets a page live in the time of the service: with its clock a week ahead, the app too
 * takes next week for today. A page whose clock is right already, as in a test, keeps it.
 */
export const liveIn = (now: Date): string => `{
  const realNow = Date.now.bind(Date);
  const ahead = ${now.getTime()} - realNow();
  if (Math.abs(ahead) > 60_000) {
    Date.now = () => realNow() + ahead;
    globalThis.Date = new Proxy(Date, {
      construct: (date, values, made) =>
        Reflect.construct(date, values.length > 0 ? values : [date.now()], made),
    });
  }
}`;
