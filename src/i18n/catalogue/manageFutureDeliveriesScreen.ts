/*
 * Holds the title, the delivery states and the date patterns for the list of upcoming deliveries,
 * in English and French.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * The `dateFormat` values are patterns for a date formatter, not text to show. In the usual
 * Unicode notation `MMMM yyyy` gives a full month name and year, such as "March 2031", and `eee
 * dd` a short weekday with a two-digit day, such as "Wed 05". Case matters: `mm` would mean
 * minutes.
 */
const en = {
  title: 'Upcoming deliveries',
  delivery: {
    scheduled: 'Delivery Scheduled',
    skipped: 'Delivery Skipped',
  },
  dateFormat: {
    header: 'MMMM yyyy',
    listItem: 'eee dd',
  },
} as const;

/**
 * The patterns are the same as in English, so French month and weekday names have to come from the
 * locale given to the formatter, not from this table.
 */
const fr: Translation<typeof en> = {
  title: 'Livraisons à venir',
  delivery: {
    scheduled: 'Livraison planifiée',
    skipped: 'Livraison sautée',
  },
  dateFormat: {
    header: 'MMMM yyyy',
    listItem: 'eee dd',
  },
};

export const texts: Texts<typeof en> = { en, fr };
