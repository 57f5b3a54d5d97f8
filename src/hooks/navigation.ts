import { goToMain } from '@/navigation/goToMain';
import { openInAccount, openInMyMenu, openInRewards } from '@/navigation/openInTab';
import { useThrottledCallback } from './timing/useThrottledCallback';

export const useAccountNavigation = () => openInAccount;
export const useRewardsNavigation = () => openInRewards;
export const useMyMenuNavigation = () => openInMyMenu;

/** Goes home once, however often the button is pressed within two seconds. */
export const useGoToMain = () => useThrottledCallback(goToMain, { timeout: 2_000 });
