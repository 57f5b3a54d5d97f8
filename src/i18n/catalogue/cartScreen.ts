/*
 * Holds the wording of the cart: the empty state, the order summary, the minimum and free delivery
 * prompts, the order status and the checkout button. The status details and the button are keyed
 * by the same five kinds of order (weekly, sameDay, nextDay, laterDay and noCapacity), so one
 * value can choose both texts. Amounts, dates and times are placeholders to be filled in before
 * the text is shown.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * Some sentences are stored in pieces. The two terms texts stand on either side of the name of the
 * terms and carry their own spaces, so trimming them would join the words. The alertDesc parts
 * carry none, so whoever joins them adds the spaces: 'Add', '$12', 'more to your order!'. In
 * orderStatus, ACTIVE and scheduled share one label, as do CANCELLED and skipped, so edit each
 * pair together. The cutOffDate placeholder is the deadline in the weekly detail but the delivery
 * day in the others that use it.
 */
const en = {
  orderSummary: 'Your order summary',
  items: 'items',
  item: 'item',
  removeLine: 'Remove {{name}}',
  termsAndConditionsCloudStore: {
    1: '* Certain conditions apply. See our ',
    2: ' for details.',
  },
  emptyCart: {
    flexAlertDesc: 'Add {{amountNeeded}} more to your order!',
    sameDaySummaryTitle: 'You’re now ordering for today!',
    sameDaySummarySubTitle: 'Get started by adding some products to your same day order.',
    nextDaySummaryTitle: "You're now ordering for tomorrow!",
    nextDaySummarySubTitle: 'Get started by adding some products to your next day order.',
    cloudSameDaySummaryTitle: "You're ordering for now!",
  },
  cart: {
    now: 'ASAP {{time}}',
    title: 'Order for',
    today: 'Today',
    outofStock: 'Sold Out',
    orderTotal: 'Order Total',
    meals: 'Recipes',
    meal: 'Recipe',
    addon: 'Add-on',
    addons: 'Add-ons',
    unlockFreeDelivery: 'You’ve unlocked FREE delivery! 🎉',
    leftToSpend: 'Add {{amount}} more for FREE delivery!',
    flex: {
      alertTitle: 'You’ll need a total of {{cartMinimum}} to schedule your order.',
    },
    alertDesc: {
      alertDesc_part1: 'Add',
      alertDesc_part2: 'more to your order!',
    },
    orderStatus: {
      title: 'Order status:',
      detail: {
        weekly: 'Make changes to this order by\n {{cutOffDate}}',
        sameDay: 'Place your order by {{cutOffTime}} to get your delivery {{cutOffDate}} by 6 pm',
        nextDay: 'Place your order to get your delivery {{cutOffDate}} by 6 pm',
        laterDay: 'Place your order to get your delivery {{cutOffDate}} by 6 pm',
        noCapacity:
          'Due to the current high volume of orders, we are unable to process any additional orders at this time.',
      },
      ACTIVE: 'Scheduled',
      scheduled: 'Scheduled',
      incomplete: 'Incomplete',
      CANCELLED: 'Skipped',
      skipped: 'Skipped',
      noCapacity: 'No Capacity',
      DELIVERED: 'Delivered',
      REFUNDED: 'Refunded',
      ENROUTE: 'In transit',
      outage: 'Unavailable',
    },
    checkoutBtn: {
      sameDay: 'Proceed to checkout',
      nextDay: 'Proceed to checkout',
      weekly: 'Review delivery & payment',
      noCapacity: 'Proceed to checkout',
      laterDay: 'Proceed to checkout',
    },
  },
  recommendationsCarousel: {
    title: 'Essential add-ons',
  },
} as const;

/**
 * The delivery day stands in the sentence with no preposition, as in 'obtenez votre livraison
 * demain avant 18 h', so cutOffDate must bring a wording that reads well there. The hour is
 * written into the text, 6 pm in English and 18 h here, so a new delivery hour means editing
 * sameDay, nextDay and laterDay in both tables.
 */
const fr: Translation<typeof en> = {
  orderSummary: 'Résumé de votre commande',
  items: 'articles',
  item: 'article',
  removeLine: 'Retirer {{name}}',
  termsAndConditionsCloudStore: {
    1: '* Certaines conditions s’appliquent. Voir nos ',
    2: ' pour plus de détails.',
  },
  emptyCart: {
    flexAlertDesc: 'Ajoutez {{amountNeeded}} de plus à votre commande!',
    sameDaySummaryTitle: "Vous commandez maintenant pour aujourd'hui!",
    sameDaySummarySubTitle:
      "Commencez par ajouter quelques produits à votre commande d'aujourd'hui.",
    nextDaySummaryTitle: 'Vous commandez maintenant pour demain!',
    nextDaySummarySubTitle: 'Commencez par ajouter quelques produits à votre commande de demain.',
    cloudSameDaySummaryTitle: 'Vous commandez pour tout de suite!',
  },
  cart: {
    now: 'Au plus vite {{time}}',
    title: 'Commande pour',
    today: "Aujourd'hui",
    outofStock: 'Épuisé',
    orderTotal: 'Total de la commande',
    meals: 'Recettes',
    meal: 'Recette',
    addon: 'Produit complémentaire',
    addons: 'Produits complémentaires',
    unlockFreeDelivery: 'Vous avez obtenu la livraison GRATUITE ! 🎉',
    leftToSpend: 'Ajoutez {{amount}} de plus pour une livraison GRATUITE !',
    flex: {
      alertTitle:
        "Un minimum de {{cartMinimum}} d'achat est nécessaire pour planifier votre commande.",
    },
    alertDesc: {
      alertDesc_part1: 'Ajoutez',
      alertDesc_part2: 'de plus à votre commande!',
    },
    orderStatus: {
      title: 'Statut de la commande :',
      detail: {
        weekly: 'Modifiez cette commande avant\n {{cutOffDate}}',
        sameDay:
          'Passez votre commande avant {{cutOffTime}} et obtenez votre livraison {{cutOffDate}} avant 18 h',
        nextDay: 'Passez votre commande et obtenez votre livraison {{cutOffDate}} avant 18 h',
        laterDay: 'Passez votre commande et obtenez votre livraison {{cutOffDate}} avant 18 h',
        noCapacity:
          'En raison du volume élevé de commandes actuelles, nous ne pouvons traiter aucune commande supplémentaire pour le moment.',
      },
      ACTIVE: 'Planifiée',
      scheduled: 'Planifiée',
      incomplete: 'Incomplète',
      CANCELLED: 'Sautée',
      skipped: 'Sautée',
      noCapacity: 'Capacité maximale atteinte',
      DELIVERED: 'Livré',
      REFUNDED: 'Remboursés',
      ENROUTE: 'En transit',
      outage: 'Non disponible',
    },
    checkoutBtn: {
      sameDay: 'Passez à la caisse',
      nextDay: 'Passez à la caisse',
      weekly: 'Vérifiez les informations',
      noCapacity: 'Passez à la caisse',
      laterDay: 'Passez à la caisse',
    },
  },
  recommendationsCarousel: {
    title: 'Les essentiels à ajouter',
  },
};

/**
 * Nothing in the tables handles plurals: item and items, meal and meals, addon and addons are
 * separate keys, and the caller picks one by the count.
 */
export const texts: Texts<typeof en> = { en, fr };
