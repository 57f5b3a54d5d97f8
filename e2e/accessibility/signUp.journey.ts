/*
 * Two journeys lead a newcomer through the sign-up, one to meal kits and one to ready meals on a
 * small screen, and inspect the pages on the way, error states included. The helpers of the funnel
 * fill in and send the forms; `inspects` takes a text or locator of the state just reached, and
 * findsNoBarrier ends the journey. Mistakes are made on purpose before the right entry, because
 * the form can't be left in its faulty state once it has gone through.
 */
import { addressField } from '../address/form.ts';
import {
  answers,
  continues,
  openQuestionnaire,
  QUESTIONS,
  READY_MEALS,
} from '../funnel/answers.ts';
import {
  confirmsDelivery,
  createsAccount,
  entersDelivery,
  savesCard,
  subscribes,
} from '../funnel/forms.ts';
import { clock, CONTACT, HOW_TO_PAY } from '../funnel/stepsKit.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { CARDS } from '../payment/card.ts';
import { inspectionOf } from './inspection.ts';

journey(
  'no barrier meets a newcomer on the way to meal kits',
  { clock, phone: { hasWallet: 'true' } },
  async (tools) => {
    const { page, press } = tools;
    const { inspects, findsNoBarrier } = inspectionOf(page);
    const { kind, tastes, diet, goals, servings, recipes, plan } = QUESTIONS;
    await openQuestionnaire(tools);
    const mealOfTheWeek = page.getByRole('dialog').getByRole('link');
    for (const question of [kind, tastes, diet, goals, servings, recipes, plan]) {
      // At the tastes the page is ready for inspection only when a meal is shown in the dialog,
      // which comes after the question itself.
      await inspects(question === tastes ? mealOfTheWeek : question);
      await continues(tools);
    }
    await createsAccount(page, 'kim@');
    await inspects('Invalid email address');
    await createsAccount(page);

    // Part of a street is enough to bring up the suggestions, which are inspected before the full
    // address is entered.
    await addressField(page, 'street').fill('4200 Saint');
    await inspects(page.getByTestId('address-suggestions').getByRole('button'));
    await entersDelivery(page);
    await press(/Sunday \(May 10\)/);
    await inspects('June');
    // The chosen day opened the calendar; the phone's back button closes it and leaves the
    // delivery form for the next step.
    await phoneOf(page).pressBack();
    await confirmsDelivery(page);
    await inspects(HOW_TO_PAY);
    await press('Back');
    await inspects(CONTACT);
    // Going back showed the contact page again, so the delivery has to be confirmed a second time
    // to return to the payment.
    await confirmsDelivery(page);

    await press(/^Credit Card/);
    // The declined card comes first, for its message; the one saved after it is accepted and shown
    // by its last digits, 4444.
    await savesCard(page, CARDS.declined);
    await inspects('Please update your payment information and try again.');
    await savesCard(page);
    await inspects('**** **** **** 4444');
    await subscribes(page);
    await inspects('Good to know');
    findsNoBarrier();
  },
);

journey(
  'no barrier meets a newcomer on the way to ready meals, on the smallest phone',
  { clock, window: { width: 320, height: 568 } },
  async (tools) => {
    const { page, press, types } = tools;
    const { inspects, findsNoBarrier } = inspectionOf(page);
    const { kind, readyGoals, people, mealsADay, days, mealsAWeek } = QUESTIONS;
    const postalCode = page.getByLabel('Postal code');
    await openQuestionnaire(tools);
    await answers(tools, kind, READY_MEALS);
    // Three postal codes give three outcomes: this one is not supported, V6B1A1 leads to the
    // waitlist, and H2X1Y4 further down gets the good news and can go on.
    await postalCode.fill('Y1A1A1');
    await inspects('Unsupported postal code');
    await postalCode.fill('V6B1A1');
    await inspects('View plans');
    await press('Join the waitlist');
    await inspects('Get Notified First');
    await types('Email address', 'kim@example.com');
    await press('Join the waitlist');
    await inspects('Got it');
    await press('Got it');

    await continues(tools);
    await postalCode.fill('H2X1Y4');
    await inspects('Good news!');
    await press(page.getByTestId('availability-continue'));
    for (const question of [readyGoals, people, mealsADay, days, mealsAWeek]) {
      await inspects(question);
      await continues(tools);
    }
    await inspects('Sign up');
    // Opened by name, as nothing on this newcomer's way leads to it.
    await phoneOf(page).opens('DualAccountModal');
    await inspects(page.getByTestId('dual-account-continue'));
    findsNoBarrier();
  },
);
