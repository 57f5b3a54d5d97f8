/*
 * Gathers the texts of the app into two parallel objects, one for English and one for French, in
 * which each namespace holds the table of one catalogue module. The namespace is the first part of
 * the path to a text, so the key chosen here is what the rest of the app has to use, down to its
 * spelling, as in `passwordStrengh`. Keys equal the import names, except that `errors` is a second
 * key for `error`. Nothing is computed or copied: the objects only refer to the modules' tables. A
 * new namespace needs three edits: its import, a line in `en` and a line in `fr`.
 */
import * as accessibility from './accessibility';
import * as addressValidation from './addressValidation';
import * as alcoholDelivery from './alcoholDelivery';
import * as availabilityCheck from './availabilityCheck';
import * as bottomTab from './bottomTab';
import * as buttons from './buttons';
import * as cancellationConfirmation from './cancellationConfirmation';
import * as cancelSubscriptionBenefitsScreen from './cancelSubscriptionBenefitsScreen';
import * as cancelSubscriptionReasonsScreen from './cancelSubscriptionReasonsScreen';
import * as cartScreen from './cartScreen';
import * as checkoutScreen from './checkoutScreen';
import * as common from './common';
import * as confirmationModal from './confirmationModal';
import * as contactInformation from './contactInformation';
import * as coupon from './coupon';
import * as couponBanner from './couponBanner';
import * as createAccountPrompt from './createAccountPrompt';
import * as createAccountScreen from './createAccountScreen';
import * as creditBanner from './creditBanner';
import * as creditCardStatus from './creditCardStatus';
import * as dates from './dates';
import * as dateSelectionModal from './dateSelectionModal';
import * as deeplinkErrorModal from './deeplinkErrorModal';
import * as deleteAccountConfirmationModal from './deleteAccountConfirmationModal';
import * as deleteAccountModal from './deleteAccountModal';
import * as deliveryAddress from './deliveryAddress';
import * as deliveryDateSelectorModal from './deliveryDateSelectorModal';
import * as deliveryScreen from './deliveryScreen';
import * as discountInfo from './discountInfo';
import * as editFlexSubscriptionScreen from './editFlexSubscriptionScreen';
import * as error from './error';
import * as failure from './failure';
import * as filterScreen from './filterScreen';
import * as flexSubscriptionDetails from './flexSubscriptionDetails';
import * as flexSubscriptionDetailsEdit from './flexSubscriptionDetailsEdit';
import * as flexUpsellLink from './flexUpsellLink';
import * as forgotPassword from './forgotPassword';
import * as header from './header';
import * as homeScreen from './homeScreen';
import * as l1List from './l1List';
import * as loginModal from './loginModal';
import * as manageFutureDeliveriesScreen from './manageFutureDeliveriesScreen';
import * as managePlan from './managePlan';
import * as myMenuScreen from './myMenuScreen';
import * as onboarding from './onboarding';
import * as onDemandToggle from './onDemandToggle';
import * as passwordStrengh from './passwordStrengh';
import * as paymentForm from './paymentForm';
import * as permissionsScreen from './permissionsScreen';
import * as policies from './policies';
import * as pricePerception from './pricePerception';
import * as privacySettingsScreen from './privacySettingsScreen';
import * as productAttributes from './productAttributes';
import * as productCard from './productCard';
import * as productDetail from './productDetail';
import * as profileScreen from './profileScreen';
import * as proteinCustomization from './proteinCustomization';
import * as proteinCustomizationModal from './proteinCustomizationModal';
import * as provinces from './provinces';
import * as purchasePolicy from './purchasePolicy';
import * as ratings from './ratings';
import * as reactivation from './reactivation';
import * as recipes from './recipes';
import * as residenceType from './residenceType';
import * as rollingRock from './rollingRock';
import * as searchScreen from './searchScreen';
import * as securedPayments from './securedPayments';
import * as servingTypes from './servingTypes';
import * as settings from './settings';
import * as shareField from './shareField';
import * as shareWithFriendsScreen from './shareWithFriendsScreen';
import * as signupScreen from './signupScreen';
import * as skipReasonsModal from './skipReasonsModal';
import * as skipWeek from './skipWeek';
import * as subscriptions from './subscriptions';
import * as toast from './toast';
import * as tooltip from './tooltip';
import * as unifiedRewardsScreen from './unifiedRewardsScreen';
import * as unskipModal from './unskipModal';
import * as updateAppScreen from './updateAppScreen';
import * as upsellModal from './upsellModal';
import * as upsellScreen from './upsellScreen';
import * as upsellSubscribedStep from './upsellSubscribedStep';
import * as userPaymentScreen from './userPaymentScreen';
import * as userProfileScreen from './userProfileScreen';
import * as userSubscriptionsScreen from './userSubscriptionsScreen';
import * as walkTheStore from './walkTheStore';
import * as walletScreen from './walletScreen';
import * as weeklySummary from './weeklySummary';
import * as welcomeScreen from './welcomeScreen';

/**
 * Every text of the app by namespace. `error` and `errors` are two names for one table: the service's
 * messages are stored under both.
 */
export const en = {
  accessibility: accessibility.en,
  failure: failure.en,
  common: common.en,
  dates: dates.en,
  buttons: buttons.en,
  bottomTab: bottomTab.en,
  header: header.en,
  toast: toast.en,
  provinces: provinces.en,
  residenceType: residenceType.en,
  contactInformation: contactInformation.en,
  servingTypes: servingTypes.en,
  policies: policies.en,
  purchasePolicy: purchasePolicy.en,
  error: error.en,
  errors: error.en,
  loginModal: loginModal.en,
  forgotPassword: forgotPassword.en,
  onboarding: onboarding.en,
  createAccountPrompt: createAccountPrompt.en,
  createAccountScreen: createAccountScreen.en,
  passwordStrengh: passwordStrengh.en,
  welcomeScreen: welcomeScreen.en,
  updateAppScreen: updateAppScreen.en,
  permissionsScreen: permissionsScreen.en,
  deeplinkErrorModal: deeplinkErrorModal.en,
  deliveryScreen: deliveryScreen.en,
  skipWeek: skipWeek.en,
  skipReasonsModal: skipReasonsModal.en,
  unskipModal: unskipModal.en,
  manageFutureDeliveriesScreen: manageFutureDeliveriesScreen.en,
  dateSelectionModal: dateSelectionModal.en,
  deliveryDateSelectorModal: deliveryDateSelectorModal.en,
  confirmationModal: confirmationModal.en,
  rollingRock: rollingRock.en,
  tooltip: tooltip.en,
  couponBanner: couponBanner.en,
  creditBanner: creditBanner.en,
  myMenuScreen: myMenuScreen.en,
  l1List: l1List.en,
  onDemandToggle: onDemandToggle.en,
  alcoholDelivery: alcoholDelivery.en,
  productCard: productCard.en,
  productAttributes: productAttributes.en,
  pricePerception: pricePerception.en,
  productDetail: productDetail.en,
  proteinCustomization: proteinCustomization.en,
  proteinCustomizationModal: proteinCustomizationModal.en,
  recipes: recipes.en,
  searchScreen: searchScreen.en,
  filterScreen: filterScreen.en,
  walkTheStore: walkTheStore.en,
  cartScreen: cartScreen.en,
  checkoutScreen: checkoutScreen.en,
  weeklySummary: weeklySummary.en,
  flexUpsellLink: flexUpsellLink.en,
  coupon: coupon.en,
  paymentForm: paymentForm.en,
  securedPayments: securedPayments.en,
  creditCardStatus: creditCardStatus.en,
  discountInfo: discountInfo.en,
  walletScreen: walletScreen.en,
  userPaymentScreen: userPaymentScreen.en,
  addressValidation: addressValidation.en,
  deliveryAddress: deliveryAddress.en,
  signupScreen: signupScreen.en,
  availabilityCheck: availabilityCheck.en,
  upsellScreen: upsellScreen.en,
  upsellModal: upsellModal.en,
  upsellSubscribedStep: upsellSubscribedStep.en,
  flexSubscriptionDetails: flexSubscriptionDetails.en,
  flexSubscriptionDetailsEdit: flexSubscriptionDetailsEdit.en,
  editFlexSubscriptionScreen: editFlexSubscriptionScreen.en,
  managePlan: managePlan.en,
  subscriptions: subscriptions.en,
  userSubscriptionsScreen: userSubscriptionsScreen.en,
  reactivation: reactivation.en,
  profileScreen: profileScreen.en,
  userProfileScreen: userProfileScreen.en,
  settings: settings.en,
  privacySettingsScreen: privacySettingsScreen.en,
  deleteAccountModal: deleteAccountModal.en,
  deleteAccountConfirmationModal: deleteAccountConfirmationModal.en,
  cancelSubscriptionBenefitsScreen: cancelSubscriptionBenefitsScreen.en,
  cancelSubscriptionReasonsScreen: cancelSubscriptionReasonsScreen.en,
  cancellationConfirmation: cancellationConfirmation.en,
  homeScreen: homeScreen.en,
  ratings: ratings.en,
  shareField: shareField.en,
  shareWithFriendsScreen: shareWithFriendsScreen.en,
  unifiedRewardsScreen: unifiedRewardsScreen.en,
};

/**
 * Mirrors `en` key for key and in the same order, which makes the two easy to compare. Neither
 * object has a type annotation tying it to the other, so a namespace added to one must be added to
 * the other by hand; with only the English line, a French lookup finds undefined at that
 * namespace. `errors` again refers to the same table as `error`, so a French message is edited
 * once, in the `error` module, and changes under both keys.
 */
export const fr = {
  accessibility: accessibility.fr,
  failure: failure.fr,
  common: common.fr,
  dates: dates.fr,
  buttons: buttons.fr,
  bottomTab: bottomTab.fr,
  header: header.fr,
  toast: toast.fr,
  provinces: provinces.fr,
  residenceType: residenceType.fr,
  contactInformation: contactInformation.fr,
  servingTypes: servingTypes.fr,
  policies: policies.fr,
  purchasePolicy: purchasePolicy.fr,
  error: error.fr,
  errors: error.fr,
  loginModal: loginModal.fr,
  forgotPassword: forgotPassword.fr,
  onboarding: onboarding.fr,
  createAccountPrompt: createAccountPrompt.fr,
  createAccountScreen: createAccountScreen.fr,
  passwordStrengh: passwordStrengh.fr,
  welcomeScreen: welcomeScreen.fr,
  updateAppScreen: updateAppScreen.fr,
  permissionsScreen: permissionsScreen.fr,
  deeplinkErrorModal: deeplinkErrorModal.fr,
  deliveryScreen: deliveryScreen.fr,
  skipWeek: skipWeek.fr,
  skipReasonsModal: skipReasonsModal.fr,
  unskipModal: unskipModal.fr,
  manageFutureDeliveriesScreen: manageFutureDeliveriesScreen.fr,
  dateSelectionModal: dateSelectionModal.fr,
  deliveryDateSelectorModal: deliveryDateSelectorModal.fr,
  confirmationModal: confirmationModal.fr,
  rollingRock: rollingRock.fr,
  tooltip: tooltip.fr,
  couponBanner: couponBanner.fr,
  creditBanner: creditBanner.fr,
  myMenuScreen: myMenuScreen.fr,
  l1List: l1List.fr,
  onDemandToggle: onDemandToggle.fr,
  alcoholDelivery: alcoholDelivery.fr,
  productCard: productCard.fr,
  productAttributes: productAttributes.fr,
  pricePerception: pricePerception.fr,
  productDetail: productDetail.fr,
  proteinCustomization: proteinCustomization.fr,
  proteinCustomizationModal: proteinCustomizationModal.fr,
  recipes: recipes.fr,
  searchScreen: searchScreen.fr,
  filterScreen: filterScreen.fr,
  walkTheStore: walkTheStore.fr,
  cartScreen: cartScreen.fr,
  checkoutScreen: checkoutScreen.fr,
  weeklySummary: weeklySummary.fr,
  flexUpsellLink: flexUpsellLink.fr,
  coupon: coupon.fr,
  paymentForm: paymentForm.fr,
  securedPayments: securedPayments.fr,
  creditCardStatus: creditCardStatus.fr,
  discountInfo: discountInfo.fr,
  walletScreen: walletScreen.fr,
  userPaymentScreen: userPaymentScreen.fr,
  addressValidation: addressValidation.fr,
  deliveryAddress: deliveryAddress.fr,
  signupScreen: signupScreen.fr,
  availabilityCheck: availabilityCheck.fr,
  upsellScreen: upsellScreen.fr,
  upsellModal: upsellModal.fr,
  upsellSubscribedStep: upsellSubscribedStep.fr,
  flexSubscriptionDetails: flexSubscriptionDetails.fr,
  flexSubscriptionDetailsEdit: flexSubscriptionDetailsEdit.fr,
  editFlexSubscriptionScreen: editFlexSubscriptionScreen.fr,
  managePlan: managePlan.fr,
  subscriptions: subscriptions.fr,
  userSubscriptionsScreen: userSubscriptionsScreen.fr,
  reactivation: reactivation.fr,
  profileScreen: profileScreen.fr,
  userProfileScreen: userProfileScreen.fr,
  settings: settings.fr,
  privacySettingsScreen: privacySettingsScreen.fr,
  deleteAccountModal: deleteAccountModal.fr,
  deleteAccountConfirmationModal: deleteAccountConfirmationModal.fr,
  cancelSubscriptionBenefitsScreen: cancelSubscriptionBenefitsScreen.fr,
  cancelSubscriptionReasonsScreen: cancelSubscriptionReasonsScreen.fr,
  cancellationConfirmation: cancellationConfirmation.fr,
  homeScreen: homeScreen.fr,
  ratings: ratings.fr,
  shareField: shareField.fr,
  shareWithFriendsScreen: shareWithFriendsScreen.fr,
  unifiedRewardsScreen: unifiedRewardsScreen.fr,
};
