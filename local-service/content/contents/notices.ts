import { addDays, dayOf, weekdayOf, weekOf, type Day } from '../../calendar.ts';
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
];

/** Deliveries in the week of a holiday may move by a day. */
const holidayNotice = ({ name, english, french, day, provinces = EVERYWHERE }: Holiday): Entry => ({
  sys: { id: `notice-${name}-${day}` },
  title: `${english} ${day}`,
  messageType: 'Holiday',
  startDate: `${weekOf(day)}T00:00:00.000Z`,
  endDate: `${addDays(weekOf(day), 6)}T00:00:00.000Z`,
  message: text(
    `This is the week of ${english}: your delivery may come a day later.`,
    `C’est la semaine de ${french} : votre livraison pourrait arriver un jour plus tard.`,
  ),
  changeMessage: text(
    `This week, because of ${english}, your box arrives on {deliveryDate}.`,
    `Cette semaine, en raison de ${french}, nouvelle date de livraison : {deliveryDate}.`,
  ),
  messageIcon: icon('calendar'),
  provinces,
  dateIcon: icon('calendar'),
  dateTitle: text('Holiday', 'Férié'),
  disableUnskip: false,
});

/** Between the holidays nobody cooks, packs or delivers. */
const winterBreak = (year: number): Entry => ({
  sys: { id: `notice-winter-break-${year}` },
  title: `Winter break ${year}`,
  messageType: 'Generic',
  startDate: `${year}-12-25T00:00:00.000Z`,
  endDate: `${year + 1}-01-02T00:00:00.000Z`,
  message: text(
    'Our kitchens take a break from December 25 to January 2. No boxes go out these days.',
    'Nos cuisines font une pause du 25 décembre au 2 janvier. Aucune boîte ne part ces jours-là.',
  ),
  changeMessage: null,
  messageIcon: icon('snowflake'),
  provinces: EVERYWHERE,
  dateIcon: icon('snowflake'),
  dateTitle: text('Closed', 'Fermé'),
  disableUnskip: true,
});

/** The notices that are not over yet, for the year to come. */
export function noticesAt(now: Date): Entry[] {
  const today = dayOf(now);
  const year = Number(today.slice(0, 4));
  const upcoming = [year - 1, year, year + 1].flatMap((each) => [
    ...holidaysOf(each).map(holidayNotice),
    winterBreak(each),
  ]);
  return upcoming.filter(({ endDate }) => String(endDate).slice(0, 10) >= today).slice(0, 6);
}
