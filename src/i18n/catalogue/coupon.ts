/*
 * Holds the wording for entering a promo code or gift card, with the messages for a code that is
 * refused. Each specific refusal has its error code as the key and a block with one text, so a
 * code leads straight to its message without a separate mapping.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * Different codes may share one message: coupon-consumed-by-user and dual-count-above-threshold
 * both say that the coupon has been used. The codes contain hyphens and no dots, so each stays one
 * part of a dotted key such as coupon.errors.coupon-expired.text.
 */
const en = {
  enterPromo: 'Enter a promo code',
  applyCoupon: 'Apply a coupon',
  apply: 'Apply',
  useAnotherGiftCard: 'Redeem another gift card',
  giftCardApplied: '{{creditAmount}} credits have been added to your account!',
  giftCardPlaceholder: 'Enter your code',
  isApplied: 'This code has been applied.',
  errors: {
    generic: {
      text: 'Please enter valid coupon code.',
    },
    'coupon-not-found': {
      text: 'Coupon does not apply.',
    },
    'coupon-expired': {
      text: 'Coupon has expired.',
    },
    'single-use-coupon-consumed': {
      text: 'Coupon has already been used.',
    },
    'coupon-not-applicable-to-cart-origin': {
      text: 'Coupon does not apply.',
    },
    'coupon-consumed-by-user': {
      text: 'Coupon has already been used.',
    },
    'dual-count-above-threshold': {
      text: 'Coupon has already been used.',
    },
  },
} as const;

const fr: Translation<typeof en> = {
  enterPromo: 'Entrez un code promo',
  applyCoupon: 'Appliquer un coupon',
  apply: 'Valider',
  useAnotherGiftCard: 'Utiliser une autre carte-cadeau',
  giftCardApplied: '{{creditAmount}} de crédits ont été ajoutés à votre compte!',
  giftCardPlaceholder: 'Entrez votre code',
  isApplied: 'Ce code a été appliqué.',
  errors: {
    generic: {
      text: 'Veuillez entrer un code promo valide.',
    },
    'coupon-not-found': {
      text: "Ce coupon n'est pas applicable.",
    },
    'coupon-expired': {
      text: 'Ce coupon est expiré.',
    },
    'single-use-coupon-consumed': {
      text: 'Ce coupon a déjà été utilisé',
    },
    'coupon-not-applicable-to-cart-origin': {
      text: "Ce coupon n'est pas applicable.",
    },
    'coupon-consumed-by-user': {
      text: 'Ce coupon a déjà été utilisé.',
    },
    'dual-count-above-threshold': {
      text: 'Ce coupon a déjà été utilisé.',
    },
  },
};

export const texts: Texts<typeof en> = { en, fr };
