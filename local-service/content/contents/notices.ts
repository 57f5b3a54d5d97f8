import { addDays, dayOf, weekdayOf, weekOf, type Day } from '../../calendar.ts';
import type { WeekStory } from '../../scenarios/story.ts';
import { text, type Entry } from '../entry.ts';
import { icon } from '../parts.ts';

const EVERYWHERE = ['AB', 'BC', 'MB', 'NB', 'NF', 'NS', 'NT', 'NU', 'ON', 'PE', 'QC', 'SK', 'YT'];

type Holiday = { name: string; english: string; french: string; day: Day; provinces?: string[] };

const mondayFrom = (day: Day): Day =>
  weekdayOf(day) === 'MONDAY' ? day : mondayFrom(addDays(day, 1));

const holidaysOf = (year: number): Holiday[] => [
  // The last Monday before the 25th of May.
  {
    name: 'victoria-day',
    english: 'Victoria Day',
    french: 'la Journée nationale des patriotes',
    day: mondayFrom(`${year}-05-18`),
  },
  {
    name: 'fete-nationale',
    english: 'Fête nationale',
    french: 'la fête nationale du Québec',
    day: `${year}-06-24`,
    provinces: ['QC'],
  },
  {
    name: 'canada-day',
    english: 'Canada Day',
    french: 'la fête du Canada',
    day: `${year}-07-01`,
  },
  {
    name: 'labour-day',
    english: 'Labour Day',
    french: 'la fête du Travail',
    day: mondayFrom(`${year}-09-01`),
  },
  {
    name: 'thanksgiving',
    english: 'Thanksgiving',
    french: 'l’Action de grâce',
    day: mondayFrom(`${year}-10-08`),
  },
  { name: 'christmas', english: 'Christmas', french: 'Noël', day: `${year}-12-25` },
];

const weekAround = (day: Day) => ({
  startDate: `${weekOf(day)}T00:00:00.000Z`,
  endDate: `${addDays(weekOf(day), 6)}T00:00:00.000Z`,
});

/** Deliveries in the week of a holiday may move by a day. */
const holidayNotice = ({ name, english, french, day, provinces = EVERYWHERE }: Holiday): Entry => ({
  sys: { id: `notice-${name}-${day}` },
  title: `${english} ${day}`,
  messageType: 'Holiday',
  ...weekAround(day),
  message: text(
    `This is the week of ${english}: your delivery date takes it into account.`,
    `C’est la semaine de ${french} : votre date de livraison en tient compte.`,
  ),
  changeMessage: text(
    `This week, because of ${english}, your box arrives on {deliveryDate}.`,
    `Cette semaine, en raison de ${french}, nouvelle date de livraison : {deliveryDate}.`,
  ),
  messageIcon: icon('calendar'),
  provinces,
  dateIcon: icon('calendar'),
  // A word here would take the place of "Scheduled" on the week's card.
  dateTitle: null,
  disableUnskip: false,
});

/** In this week nobody cooks, packs or delivers. */
const closureNotice = (day: Day): Entry => ({
  sys: { id: `notice-closure-${day}` },
  title: `Kitchen closed ${day}`,
  messageType: 'Generic',
  ...weekAround(day),
  message: text(
    'Our kitchen is getting new ovens this week. No boxes go out, and nothing is charged.',
    'Notre cuisine reçoit de nouveaux fours cette semaine. Aucune boîte ne part et rien ne vous est facturé.',
  ),
  changeMessage: null,
  messageIcon: icon('calendar'),
  provinces: EVERYWHERE,
  dateIcon: icon('calendar'),
  dateTitle: text('Closed', 'Fermé'),
  disableUnskip: true,
});

/** What a scenario announces for the week of a delivery day, whatever the calendar says. */
export type Announcement = { day: Day; notice?: WeekStory['notice'] };

function announce({ day, notice }: Announcement): Entry[] {
  if (notice === 'closure') return [closureNotice(day)];
  const names = { english: 'the town festival', french: 'la fête de la ville' };
  return notice ? [holidayNotice({ name: 'town-holiday', ...names, day })] : [];
}

/** The next notices that are not over yet. Of two for one day the app shows the first. */
export function noticesAt(now: Date, announced: Announcement[]): Entry[] {
  const today = dayOf(now);
  const year = Number(today.slice(0, 4));
  const holidays = [year - 1, year, year + 1].flatMap(holidaysOf).map(holidayNotice);
  return [...announced.flatMap(announce), ...holidays]
    .filter(({ endDate }) => String(endDate).slice(0, 10) >= today)
    .slice(0, 6);
}
