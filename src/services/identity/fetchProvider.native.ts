import { provider } from './provider';

/** A phone has it at hand. */
export const fetchProvider = async () => provider;
