/*
 * Shows the stored contact details and address as plain rows, and below them the date field for
 * the first box. The stored postal code decides which dates are offered, so changing the address
 * can change the date as well. Continue sends no details to the server: it hands the store to
 * takeFirstDate and moves on. Without a date it asks for the dates again and stays where it is.
 */
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';

import { DateField } from '@/components/address/date/DateField';
import { useOfferedDates } from '@/components/address/date/useOfferedDates';
import { FormErrorBanner } from '@/components/address/FormErrorBanner';
import { RESIDENCE_NAMES } from '@/components/address/residenceTypes';
import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Alert } from '@/components/kit/notices/Alert';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { ChangeNeedsCard } from '@/components/payment/ChangeNeedsCard';
import { SummaryHeader } from '@/components/plans/summary/SummaryHeader';
import { formatContact } from '@/formatting/phoneNumbers';
import { formatPostalCode } from '@/formatting/postalCodes';
import { useFirstDate } from '@/hooks/plan/purchase';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { useCurrentUser } from '@/hooks/user';
import translate from '@/i18n';
import { Section } from '../Section';
import { takeFirstDate } from './takeFirstDate';

interface Props {
  handleAddressEdit: () => void;
  goToNext: () => void;
}

/** For customers whose details are stored: they check them and choose the first date. */
export function DeliveryView({ handleAddressEdit, goToNext }: Props) {
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  const user = useCurrentUser();
  // The store may hold no address, and the empty object keeps the destructuring below from
  // throwing.
  const address = useAppSelector((state) => state.userReducer.address) ?? {};
  // The empty default gives the lookup in RESIDENCE_NAMES a string key. A type that has no name
  // there is shown as it is stored.
  const { street, city, provinceCode, postalCode, residenceType = '' } = address;
  // Stands in for the unit and the instructions when they are missing and also when they are empty
  // strings, hence the || in those rows.
  const none = translate('paymentForm.notAvailable');
  return (
    <>
      <Section classes="gap-3">
        <SummaryHeader
          title={translate('upsellScreen.form.delivery.contactInformation.title')}
          editText={translate('buttons.change')}
          onEditPress={handleAddressEdit}
          isStacked={hasActiveZoomText}
        />
        <ViewFormRow
          title={translate('contactInformation.fullName')}
          description={`${user?.first_name} ${user?.last_name}`}
        />
        <ViewFormRow
          title={translate('contactInformation.phone')}
          description={formatContact(user?.phone)}
        />
        <ViewFormRow
          title={translate('deliveryAddress.placeholders.street')}
          description={`${street}, ${city} ${provinceCode} ${formatPostalCode(postalCode)}`}
        />
        <ViewFormRow
          title={translate('deliveryAddress.placeholders.unit')}
          description={address.unit || none}
        />
        <ViewFormRow
          title={translate('deliveryAddress.placeholders.residenceType')}
          description={RESIDENCE_NAMES[residenceType] ?? residenceType}
        />
        <ViewFormRow
          title={translate('deliveryAddress.placeholders.deliveryInstructions')}
          description={address.deliveryInstructions || none}
        />
      </Section>
      <ChangeNeedsCard />
      <FirstDate postalCode={postalCode} goToNext={goToNext} />
    </>
  );
}

const ViewFormRow = ({ title, description }: { title: string; description: string }) => (
  <View>
    <BaseText text={title} classes="text-grey-dark" />
    <TitleText text={description} classes="text-sm" />
  </View>
);

/**
 * Offers the first date and handles two special cases: an address that is not served, and a chosen
 * date that this address does not have. If May 7 was chosen but only May 6 and May 9 are offered,
 * date is May 6, and the customer is told that May 7 is not possible.
 */
function FirstDate({ postalCode, goToNext }: { postalCode?: string; goToNext: () => void }) {
  const store = useAppStore();
  const { date, missed } = useFirstDate(postalCode);
  const { isAwaited, isNotServed, reload } = useOfferedDates(postalCode);
  // Set by a press on Continue without a date, so the error does not appear before the customer
  // has tried to go on.
  const [isMissed, setMissed] = useState(false);
  const section = useRef<PagePart>(null);
  const reveal = useContext(RevealContext);

  // On a small phone, the message about the other date would be out of sight.
  const show = useEffectEvent(() => section.current && reveal(section.current));
  // A boolean, so the effect scrolls when a replacement appears and not again for each new pair of
  // dates.
  const isReplaced = !!date && !!missed;
  useEffect(() => {
    if (!isReplaced) return undefined;
    // A page that has just opened scrolls to its top first.
    const frame = requestAnimationFrame(() => show());
    // Without this, a section that is removed before the next frame would still ask for a scroll.
    return () => cancelAnimationFrame(frame);
  }, [isReplaced]);

  // Stands below the hooks, which React needs in the same order at every render. There is no
  // button in this case: the way on is to change the address above.
  if (isNotServed) return <Alert type="error" desc={translate('signUpSteps.notServed')} />;

  const submit = () => {
    // The banner also checks for a missing date, so it disappears by itself once the reload brings
    // one.
    setMissed(!date);
    if (!date) return reload();
    // Must come before the step changes, so that the store is settled when the next step opens. A
    // date that was merely offered does not become a choice: after a plain Continue,
    // choices.signup.firstDate is still undefined while the selector gives May 6.
    takeFirstDate(store);
    goToNext();
  };

  return (
    <Section ref={section}>
      <DateField title={translate('deliveryAddress.labels.deliveryDay')} postalCode={postalCode} />
      {isMissed && !date && <FormErrorBanner classes="mt-4" />}
      <View style={tailwind('mt-4')}>
        <ButtontWithLoader
          testID="delivery-continue"
          // Until the dates are known, the field may show one for another address.
          isLoading={isAwaited}
          onPress={submit}
        >
          {translate('buttons.continue')}
        </ButtontWithLoader>
      </View>
    </Section>
  );
}
