/*
 * Draws the delivery part of a subscription's summary. The address comes from the store, while the
 * day, the flags and the handlers come from the parent. `disableSubmitButton`, called `isReview`
 * inside, switches the card to a shorter form: another heading for the day, and no skip note,
 * button, policy or footer. The failure banner does not depend on that switch, so a review can
 * show it too.
 */
import { useContext } from 'react';
import { View } from 'react-native';

import { FormErrorBanner } from '@/components/address/FormErrorBanner';
import { PurchasePolicyLink } from '@/components/content/links/ExternalLink';
import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { ChangeNeedsCard } from '@/components/payment/ChangeNeedsCard';
import { formatPostalCode } from '@/formatting/postalCodes';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { hasLongTexts } from '@/i18n/language';
import { withUnit } from '@/state/user/address';
import type { AddressModel } from '@/state/user/types';
import { MealsDetailsFooter } from './MealsDetailsFooter';
import { SkipWeekTextSection } from './SkipWeekTextSection';
import { SummaryCard } from './SummaryCard';
import { SummaryHeader } from './SummaryHeader';

interface Props {
  /** Hides the button and the notes around it. */
  disableSubmitButton?: boolean;
  /**
   * Goes straight to the button as its press handler, so it matters only when the button is drawn.
   */
  handleSubmit?: () => void;
  /**
   * Turns on the button's loader. It changes nothing else on the card.
   */
  isSubmitting?: boolean;
  showSubmitErrorBanner?: boolean;
  /**
   * Already formatted for the reader. Without it the heading stays, with an empty text below.
   */
  formattedDeliveryDay?: string;
  /**
   * The header gets a function that wraps this one, so the edit link is drawn whether or not a
   * handler is passed.
   */
  handleAddressEdit?: () => void;
  classes?: string;
}

/** Where and when the first box arrives, and the "Subscribe" button. */
export function DeliveryInformation({
  disableSubmitButton: isReview = false,
  handleSubmit,
  isSubmitting = false,
  showSubmitErrorBanner = false,
  formattedDeliveryDay = '',
  handleAddressEdit,
  classes,
}: Props) {
  // May be missing. The card then takes it as `{}`, which `inOneLine` turns into an empty text,
  // and "not available" is shown instead.
  const address = useAppSelector((state) => state.userReducer.address);
  // Enlarged text leaves too little width for the title and the link side by side, so the header
  // stacks them, as it does for languages with long texts.
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  return (
    <SummaryCard classes={classes}>
      <SummaryHeader
        title={translate('upsellScreen.payment.delivery.title')}
        editText={translate('buttons.edit')}
        onEditPress={() => handleAddressEdit?.()}
        isStacked={hasActiveZoomText || hasLongTexts}
      />
      <Fact
        heading={translate('upsellScreen.payment.delivery.deliveryAddress')}
        text={inOneLine(address ?? {}) || translate('userProfileScreen.card.value.notAvailable')}
      />
      <ChangeNeedsCard />
      <Fact
        heading={translate(
          isReview ? 'reactivation.deliveryDay' : 'upsellScreen.payment.delivery.firstDelivery',
        )}
        text={formattedDeliveryDay}
      />
      {!isReview && <SkipWeekTextSection />}
      {showSubmitErrorBanner && (
        <FormErrorBanner text={translate('errors.formErrorBanner.subscriptionFailed')} />
      )}
      {!isReview && (
        <>
          <ButtontWithLoader testID="subscribe" isLoading={isSubmitting} onPress={handleSubmit}>
            {translate('buttons.subscribe')}
          </ButtontWithLoader>
          <BaseText
            classes="text-center text-grey-dark"
            text={
              <>
                {translate('upsellScreen.payment.delivery.purchasePolicySubscribe')}
                <PurchasePolicyLink />
              </>
            }
          />
          <MealsDetailsFooter classes="mt-3" />
        </>
      )}
    </SummaryCard>
  );
}

const Fact = ({ heading, text }: { heading: string; text: string }) => (
  <View>
    <TitleText text={heading} classes="text-sm" />
    <BaseText text={text} classes="text-sm" />
  </View>
);

/** "12 Main St, Toronto ON M5V 2T6", without the missing parts. */
function inOneLine({ street, unit, city, provinceCode, postalCode }: AddressModel): string {
  // `filter(Boolean)` drops both undefined and empty parts, so no double spaces are left. With a
  // city and a province but no postal code this gives "Toronto ON".
  const place = [city, provinceCode, formatPostalCode(postalCode)].filter(Boolean).join(' ');
  // The comma appears only when both halves exist. With neither, the result is an empty text, and
  // the caller's `||` relies on that.
  return [withUnit(street, unit), place].filter(Boolean).join(', ');
}
