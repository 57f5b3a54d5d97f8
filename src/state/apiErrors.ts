import translate, { translateCode } from '@/i18n';
import { isRecord } from '@/utilities/records';
import type { ApiError } from './contract';
import { CARD_REFUSALS, ERROR_CODES } from './errorCodes';

/** Title and text of the alert that tells the customer of a failure. */
export interface ErrorAlert {
  title: string;
  description: string;
}

/** The service answered, if only to refuse. */
export const isApiResponse = (failure: unknown): failure is Required<ApiError> =>
  isRecord(failure) && isRecord(failure.response);

/** Only a refusal says that nothing was done. A server that broke down may have done it before. */
export const mayHaveArrived = (failure: unknown): boolean =>
  !isApiResponse(failure) || failure.response.status >= 500 || failure.response.status === 408;

/** The service's own record of what went wrong; without one the failure itself. */
export const getEntityError = (failure: unknown): unknown => {
  const data = isApiResponse(failure) ? failure.response.data : undefined;
  return (isRecord(data) && data.entityError) || failure;
};

/** A text for display or lookup out of an entity error, however deep the service has wrapped it. */
export const getStringFromEntityError = (entityError: unknown): string | undefined => {
  if (!entityError) return undefined;
  const { error, errors, message } = isRecord(entityError) ? entityError : {};
  let value: unknown = error || errors || message;
  for (let depth = 0; depth < 2 && Array.isArray(value); depth++) value = value[0];
  return typeof value === 'string' ? value : String(entityError);
};

/** The first code that the service gives, else the fallback. */
export const getErrorFromResponse = (failure: unknown, fallback?: string): string | undefined => {
  const entityError = isApiResponse(failure) ? getEntityError(failure) : undefined;
  const errors = isRecord(entityError) ? entityError.errors : undefined;
  const code: unknown = Array.isArray(errors) ? errors[0] : undefined;
  return typeof code === 'string' && code ? code : fallback;
};

/** The codes that have an alert of their own; any other is told with the generic one. */
const ALERTS: ReadonlySet<string> = new Set([
  ...CARD_REFUSALS,
  ERROR_CODES.DELIVERY_DATE_UNAVAILABLE,
  ERROR_CODES.ITEM_UNAVAILABLE,
  ERROR_CODES.COUPON_ALREADY_USED,
]);

/** The texts are looked up when they are needed: one of them names a date. */
function alertOf(code: string, firstAvailableDate: string | undefined): ErrorAlert {
  if (code === ERROR_CODES.DELIVERY_DATE_UNAVAILABLE_FOR_TODAY) {
    return {
      title: translate('error.delivery_date_unavailable-for-today.title', { firstAvailableDate }),
      description: translate('error.delivery_date_unavailable-for-today.description'),
    };
  }
  const known = ALERTS.has(code) ? code : ERROR_CODES.GENERIC;
  return {
    title: translateCode('error', `${known}.title`, translate('error.generic.title')),
    description: translateCode('error', `${known}.description`, ''),
  };
}

export interface ErrorInfo {
  alert: ErrorAlert;
  code: string;
}

/** The alert of a failure, or the failure itself when the service named no code. */
export const getError = <Other>(failure: Other, firstAvailableDate?: string): ErrorInfo | Other => {
  const code = getErrorFromResponse(failure)?.toLowerCase().replace(' ', '_');
  return code ? { alert: alertOf(code, firstAvailableDate), code } : failure;
};
