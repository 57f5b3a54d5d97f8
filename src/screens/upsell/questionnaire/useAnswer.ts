/*
 * Reads the chosen codes of one question from the store, and renders again when they change.
 */
import { useAppSelector } from '@/hooks/store';
import type { SelectedOptions } from '@/state/upsell/answers';

export const useAnswer = (question: keyof SelectedOptions): readonly string[] =>
  useAppSelector(({ upsellReducer }) => upsellReducer.selectedOptions[question]);
