import { createContext } from 'react';

/** The week for whose box the prices on a page are told; without one, the selected week. */
export const BoxDateContext = createContext('');
