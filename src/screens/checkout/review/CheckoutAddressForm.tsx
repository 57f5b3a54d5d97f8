/*
 * Fills the address form with what is known of the customer and hands its submit to the profile
 * update. The values come from the store's address, the user's contact, the changes that still
 * wait for a card, and what was last sent. `useProfileUpdate` supplies the save, its progress and
 * the call to `onAddressSubmit` when it is done.
 */
import { Address } from '@/components/address/Address';
import { useProfileUpdate } from '@/components/address/profile/useProfileUpdate';
import { Card } from '@/components/kit/layout/Card';
import { TitleText } from '@/components/kit/text/TitleText';
import { WithWaitingDetails } from '@/components/payment/WithWaitingDetails';
import { useAppSelector } from '@/hooks/store';
import { useCurrentUser } from '@/hooks/user';
import translate from '@/i18n';
import { contactOf } from '@/state/user/profileFields';

interface Props {
  buttonText?: string;
  /** The change is saved, or was cancelled on the card's page. */
  onAddressSubmit?: () => void;
  /** Shows the button. */
  isAddressEditing?: boolean;
  isAddressFieldsOnly?: boolean;
}

/** The customer's own address and contact, to fill in or change. */
export function CheckoutAddressForm({
  buttonText = '',
  onAddressSubmit,
  isAddressEditing = true,
  isAddressFieldsOnly = false,
}: Props) {
  const address = useAppSelector((state) => state.userReducer.address);
  const contact = contactOf(useCurrentUser());
  const { save, isSaving, defaultsSent } = useProfileUpdate({ onDone: onAddressSubmit });
  // In `defaultData` the later spread wins: a waiting phone number covers the one on file, and
  // `defaultsSent` covers both. In another order the form would show old values over newer ones.
  return (
    <Card testID="checkout__address-form" classes="pb-4">
      <TitleText
        role="heading"
        text={translate('checkoutScreen.cards.title_1')}
        classes="text-base -mx-4 px-4 py-3 mb-1 bg-grey rounded-t-md"
      />
      <WithWaitingDetails>
        {(waiting) => (
          <Address
            {...{ buttonText, isAddressEditing, isAddressFieldsOnly }}
            defaultData={{ ...address, ...contact, ...waiting, ...defaultsSent }}
            showDeliveryDay={false}
            enableErrorBanner={false}
            isLoading={isSaving}
            handleFormSubmit={save}
          />
        )}
      </WithWaitingDetails>
    </Card>
  );
}
