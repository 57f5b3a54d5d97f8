/*
 * Checks the two things the settings page does by itself: it opens the phone's settings, and it
 * sends a customer who was never asked to the permission page, once.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import { BackHandler } from 'react-native';

import { device } from '@/services/device';
import { NOTIFICATION_PERMISSIONS, notifications } from '@/services/permissions';
import { openScreen } from '@/testing/openScreen';
import { SettingsScreen } from './SettingsScreen';

const open = () => openScreen('Login', SettingsScreen, { leadsTo: ['EnablePermissions'] });

/**
 * The user events wait between steps. With fake timers that wait would never end, so they move the
 * fake clock themselves.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
beforeEach(() => void jest.useFakeTimers());
afterEach(() => jest.restoreAllMocks());

test('leads to the phone’s settings, and to no deletion while that is switched off', async () => {
  const openSettings = jest.spyOn(device, 'openSettings');
  await open();
  await user.press(screen.getByText('Push Notifications'));
  expect(openSettings).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Privacy')).toBeNull();
});

test('somebody who was never asked about notifications is asked, and not again on return', async () => {
  jest.spyOn(notifications, 'check').mockResolvedValue(NOTIFICATION_PERMISSIONS.NOT_DETERMINED);
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  await open();
  await screen.findByText('Page EnablePermissions');

  // Calls the back handler that was registered last, as the hardware button would.
  await act(async () => listen.mock.calls.at(-1)?.[1]({ type: 'hardwareBackPress', timeStamp: 0 }));
  expect(screen.getByText('Push Notifications')).toBeOnTheScreen();
  // The mocked check still answers NOT_DETERMINED after the return, so this shows that the same
  // answer doesn't open the page twice.
  expect(screen.queryByText('Page EnablePermissions')).toBeNull();
});
