/*
 * Holds the password rules as shown to the user, in English and French, one text for each rule so
 * that each can be displayed on its own.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * These strings only describe the rules and check nothing. The 8 is written into the text, so a
 * change of the minimum length has to be made in the check and in both languages.
 */
const en = {
  uppercase: 'At least one Uppercase letter',
  lowercase: 'At least one Lowercase letter',
  number: 'At least one number',
  length: 'Minimum 8 characters',
} as const;

const fr: Translation<typeof en> = {
  uppercase: 'Au moins une lettre majuscule',
  lowercase: 'Au moins une lettre minuscule',
  number: 'Au moins un chiffre',
  length: 'Minimum de 8 caractères',
};

export const texts: Texts<typeof en> = { en, fr };
