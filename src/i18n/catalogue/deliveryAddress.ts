/*
 * Holds the English and French wording of a delivery address form and exports both by language. It
 * covers the field prompts, the address lookup, the choice of a delivery date, and the messages
 * for rejected input. Outcomes that call for different actions have separate texts, so a failed
 * request is not worded like an empty result.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * The default… texts are prompts such as "Select your province", not values to store as a
 * province, day or building type. Under dates, failed means the dates could not be loaded, none
 * that there are none for the address, and closed that the chosen date was replaced, as it asks
 * the customer to check the new one. Under search, noMatch asks for a corrected address, while
 * failed blames the lookup.
 */
const en = {
  placeholders: {
    street: 'Street address',
    unit: 'Unit/suite/apt. (optional)',
    city: 'City',
    postal: 'Postal code',
    province: 'Province',
    company: 'Company',
    deliveryDay: 'Delivery Day',
    deliveryDate: 'Pick the date for your delivery',
    residenceType: 'Building type',
    deliveryInstructions:
      'Delivery instructions (optional, we may not accommodate all instructions)',
    characters: 'characters',
  },
  labels: {
    address: 'Your address',
    deliveryDay: 'What delivery day works best for you?',
  },
  alert: {
    title: 'Your information has been updated.',
  },
  defaultProvinceValue: 'Select your province',
  defaultDeliveryDayValue: 'Select your delivery day',
  defaultResidenceType: 'Select your building type',
  dates: {
    loading: 'Loading the dates…',
    failed: 'We couldn’t load the delivery dates.',
    closed: 'That date isn’t available for your address. Please check the new one.',
    none: 'There’s no delivery date for your address at the moment. Please try again later.',
    selected: 'selected',
    unavailable: 'not available',
  },
  errors: {
    genericFieldError: 'This field is required',
    validPostal: 'Please enter a valid postal code',
    validProvincePostalCode: 'Please enter a valid postal code matching your province',
  },
  search: {
    chooseFromList: 'Please choose your address from the list',
    noMatch: 'No address found. Check the number and the spelling of the street.',
    failed: 'We couldn’t look up this address.',
  },
  buttonCTA: 'Save',
} as const;

/**
 * The short dates words agree with the feminine "date": "date choisie" and "non offerte". Reusing
 * them for a masculine noun would need other forms.
 */
const fr: Translation<typeof en> = {
  placeholders: {
    street: 'Adresse',
    unit: 'Unité/bureau/app. (optionnel)',
    city: 'Ville',
    postal: 'Code postal',
    province: 'Province',
    company: 'Entreprise',
    deliveryDay: 'Jour de livraison',
    deliveryDate: 'Choisissez la date de votre livraison',
    residenceType: 'Type de résidence',
    deliveryInstructions:
      'Instructions de livraison (optionnel, nous ne pouvons pas accommoder toutes les instructions)',
    characters: 'caractères',
  },
  labels: {
    address: 'Votre adresse',
    deliveryDay: 'Quel jour de livraison vous convient le mieux?',
  },
  alert: {
    title: 'Vos informations ont été mises à jour.',
  },
  defaultProvinceValue: 'Sélectionnez votre province',
  defaultDeliveryDayValue: 'Sélectionnez votre jour de livraison',
  defaultResidenceType: 'Sélectionnez votre type de résidence',
  dates: {
    loading: 'Chargement des dates…',
    failed: 'Impossible de charger les dates de livraison.',
    closed: 'Cette date n’est pas offerte à votre adresse. Veuillez vérifier la nouvelle date.',
    none: 'Aucune date de livraison n’est offerte à votre adresse pour le moment. Veuillez réessayer plus tard.',
    selected: 'date choisie',
    unavailable: 'non offerte',
  },
  errors: {
    genericFieldError: 'Ce champ est requis',
    validPostal: 'Veuillez entrer un code postal valide',
    validProvincePostalCode: 'Veuillez entrer un code postal valide pour votre province',
  },
  search: {
    chooseFromList: 'Veuillez choisir votre adresse dans la liste',
    noMatch: 'Aucune adresse trouvée. Vérifiez le numéro et le nom de la rue.',
    failed: 'Impossible de rechercher cette adresse.',
  },
  buttonCTA: 'Enregistrer',
};

/**
 * The annotation checks both languages against the shape of the English object, so a new key is
 * added to en first and then to fr.
 */
export const texts: Texts<typeof en> = { en, fr };
