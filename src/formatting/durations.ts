/*
 * Puts a number of minutes into English or French words, in hours once it is above 60.
 */
import { LOCALE, type Locale } from './localeDates';

type Words = Readonly<Record<'minutes' | 'hour' | 'hours' | 'and', string>>;

const WORDS: Readonly<Record<Locale, Words>> = {
  'en-CA': { minutes: 'minutes', hour: 'hour', hours: 'hours', and: 'and' },
  'fr-CA': { minutes: 'minutes', hour: 'heure', hours: 'heures', and: 'et' },
};

/** "45 minutes", "1 hour and 30 minutes", "2 heures" @public */
export function getDurationInMinutes(
  minutes: number | null | undefined,
  locale: Locale = LOCALE.EN,
): string | undefined {
  // Zero, NaN and infinity give undefined like a missing value, so callers must handle having no
  // text.
  if (!minutes || !Number.isFinite(minutes)) return undefined;
  const words = WORDS[locale];
  // Exactly 60 stays "60 minutes", and a fraction up to here is written unrounded.
  if (minutes <= 60) return `${minutes} ${words.minutes}`;
  // Rounded as a whole first, or 119.9 minutes would be "1 hour and 60 minutes".
  const total = Math.round(minutes);
  const hours = Math.floor(total / 60);
  const rest = total % 60;
  const text = `${hours} ${hours === 1 ? words.hour : words.hours}`;
  // 120 leaves a rest of 0 and reads "2 hours"; 90 leaves 30 and gets both parts.
  return rest ? `${text} ${words.and} ${rest} ${words.minutes}` : text;
}
