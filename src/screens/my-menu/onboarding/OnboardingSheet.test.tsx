/*
 * Drives the sheet as a guest would, pressing buttons and links found by role and name. Each test
 * starts with open, which mounts the sheet closed for an anonymous user and then presents it
 * through its ref. What open returns lets a test present the sheet again or change the user in the
 * store.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import { createRef } from 'react';

import { setUserAnonymous } from '@/state/user/actions';
import { openScreen } from '@/testing/openScreen';
import type { SheetHandle } from '@/components/kit/sheets/BottomSheetWrapper';
import { OnboardingSheet } from './OnboardingSheet';

jest.mock('@gorhom/bottom-sheet', () => jest.requireActual('../../../../jest/bottomSheet'));
// Jest lifts its mock calls above the imports, so the factory loads its helper itself instead of
// using an imported name.
jest.mock('@/services/identity', () => jest.requireActual('@/testing/mockIdentity').mockIdentity());

/**
 * The tests run on fake timers, so the waits between user events have to move that clock, or a
 * press would never finish.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
const press = (name: string) => user.press(screen.getByRole('button', { name }));
const isOpen = () => screen.queryByRole('button', { name: 'Close' }) !== null;

async function open(onDismiss?: () => void) {
  const sheet = createRef<SheetHandle>();
  const store = await openScreen(
    'Cart',
    () => <OnboardingSheet ref={sheet} onDismiss={onDismiss} />,
    { after: [setUserAnonymous(true)], leadsTo: ['Upsell'] },
  );
  expect(isOpen()).toBe(false);
  await act(async () => sheet.current?.present());
  return { sheet, store };
}

beforeEach(() => void jest.useFakeTimers());

test('a guest can log in right there, or go back', async () => {
  const { sheet } = await open();
  await press('Log in');
  expect(screen.getByLabelText('Enter your password')).toBeOnTheScreen();
  await press('Back');
  expect(screen.getByText('Your weekly meal kit, made easy')).toBeOnTheScreen();

  // Closed half-way, it begins anew.
  await press('Log in');
  await press('Close');
  expect(isOpen()).toBe(false);
  await act(async () => sheet.current?.present());
  expect(screen.getByText('Your weekly meal kit, made easy')).toBeOnTheScreen();
});

test('signing up closes the sheet', async () => {
  await open();
  await press('Sign up');
  expect(await screen.findByText('Page Upsell')).toBeOnTheScreen();
  expect(isOpen()).toBe(false);
});

test('"Skip for now" closes it, and its owner hears of it', async () => {
  const onDismiss = jest.fn();
  await open(onDismiss);
  await user.press(screen.getByRole('link', { name: 'Skip for now' }));
  expect(isOpen()).toBe(false);
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

test('it does not stay open behind somebody who has signed in', async () => {
  const { store } = await open();
  // Nothing is pressed here: the change in the store alone has to close the sheet.
  await act(async () => store.dispatch(setUserAnonymous(false)));
  expect(isOpen()).toBe(false);
});
