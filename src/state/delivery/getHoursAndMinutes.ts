import translate from '@/i18n';

/** About how long a delivery takes: "~45 mins", "~1.5 hours", "~2 hours and 10 mins". */
export function getHoursAndMinutes(duration = 0): string {
  const total = Math.round(duration);
  const hours = Math.floor(total / 60);
  const minutes = total % 60;
  const values = { hours, minutes };
  if (hours < 1) return minutes > 0 ? text('minutes', values) : '';
  if (minutes === 0) return text(hours === 1 ? 'hour' : 'hours', values);
  if (hours > 1) return text('hours-minutes', values);
  return text(minutes === 30 ? 'one-halfHour' : 'hour-minutes', values);
}

type Form = 'minutes' | 'hour' | 'hours' | 'hour-minutes' | 'hours-minutes' | 'one-halfHour';

const text = (form: Form, values: { hours: number; minutes: number }) =>
  translate(`tooltip.delivery.description.cloud.${form}`, values);
