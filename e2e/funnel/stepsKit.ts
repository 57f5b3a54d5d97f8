/*
 * Brings a journey to the funnel step that it is about. The steps are nested: reachesPayment runs
 * reachesDelivery, which runs passesQuestions, so a journey calls only the furthest one it needs.
 * The last two functions look at the service's record of requests instead of the screen.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import type { Person } from '../kit/person.ts';
import type { Service } from '../kit/service.ts';
import { answerForMealKit, openQuestionnaire } from './answers.ts';
import { createsAccount, givesDelivery } from './forms.ts';

type Tools = Person & { page: Page; service: Service };

/** A Monday: the first boxes can come on Sunday, May 10. */
export const clock = '2026-05-04T09:00-04:00';

export const CONTACT = 'Your contact information';
export const HOW_TO_PAY = 'How would you like to pay?';
export const NOT_SUBSCRIBED = 'An error has occurred. Please resubscribe.';

export async function passesQuestions(tools: Tools) {
  await openQuestionnaire(tools);
  await answerForMealKit(tools);
}

export async function reachesDelivery(tools: Tools) {
  await passesQuestions(tools);
  await createsAccount(tools.page);
  await tools.sees(CONTACT);
}

export async function reachesPayment(tools: Tools) {
  await reachesDelivery(tools);
  await givesDelivery(tools.page);
  await tools.sees(HOW_TO_PAY);
}

/**
 * A path is recorded for whatever method was used, so a read of the same path would be counted too
 * if the method were not compared here.
 */
export const sentTo = async (service: Service, method: string, path: string) =>
  (await service.requests(path)).filter((request) => request.method === method);

/** Waits for the confirmation, and gives what the one subscription was created with. */
export async function isSubscribedOnce({ sees, service }: Tools) {
  await sees('Bon Appetit!');
  const sent = await sentTo(service, 'POST', '/api/subscription');
  // Attempts that were made to fail are recorded as well. After one 503 and one 201 there are two
  // entries in `sent`, and one in `created`.
  const created = sent.filter(({ status }) => status === 201);
  assert.equal(created.length, 1);
  return created[0]?.body as Record<string, unknown>;
}
