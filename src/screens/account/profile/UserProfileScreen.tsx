/*
 * Shows the signed-in customer's details in two cards, one for delivery that leads to the editor
 * and one for the email that can't be edited here. User and address come from the store through
 * hooks, are turned into plain texts, and go to UserProfileCard, which words the missing ones.
 * KnownCustomer surrounds the cards and stands in for them until there is a record to show.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';

import {
  getEditButtonText,
  validateAddress,
  validateFullName,
} from '@/components/address/completeness';
import { RESIDENCE_NAMES } from '@/components/address/residenceTypes';
import { KnownCustomer } from '@/components/content/KnownCustomer';
import { GrowingPart } from '@/components/frames/GrowingPart';
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { ChangeNeedsCard } from '@/components/payment/ChangeNeedsCard';
import { formatContact } from '@/formatting/phoneNumbers';
import { useCurrentAddress, useCurrentUser } from '@/hooks/user';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { capitalizeFirstLetter, formatAddress, withUnit } from '@/state/user/address';
import { BoxesSentElsewhere } from '../address/BoxesSentElsewhere';
import { UserProfileCard } from './UserProfileCard';

/** The customer's contact details and address. */
export function UserProfileScreen() {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const user = useCurrentUser();
  const address = useCurrentAddress();
  // One result decides both the address line and the word on the button, so that an address shown
  // as missing comes with "Add" and not "Edit".
  const isComplete = validateAddress(address);
  // Without an address each part is undefined, and the card is still drawn.
  const { street, unit, city, provinceCode, postalCode, residenceType, deliveryInstructions } =
    address ?? {};

  // A half-filled name becomes an empty text, since the template would otherwise print "undefined"
  // for the missing half. A residence type that RESIDENCE_NAMES doesn't list falls back to its own
  // capitalized code.
  return (
    <SecondaryPage
      testID="user-profile-screen"
      title={translate('userProfileScreen.title')}
      hasTabs
    >
      <KnownCustomer height={480}>
        <GrowingPart>
          <BoxesSentElsewhere />
          <ChangeNeedsCard leadsToCard classes="mt-3 rounded-md" />
        </GrowingPart>
        <UserProfileCard
          title={translate('userProfileScreen.card.title.deliveryAddress')}
          data={{
            fullName: validateFullName(user) ? `${user?.first_name} ${user?.last_name}` : '',
            phone: formatContact(user?.phone),
            address: isComplete
              ? formatAddress(withUnit(street, unit), city, provinceCode, postalCode)
              : '',
            typeOfResidence:
              RESIDENCE_NAMES[residenceType ?? ''] ?? capitalizeFirstLetter(residenceType),
            deliveryInstructions,
          }}
          buttonText={getEditButtonText(isComplete)}
          onButtonPress={() => navigation.navigate('EditDelivery')}
        />
        <UserProfileCard
          title={translate('userProfileScreen.card.title.email')}
          data={{ email: user?.email }}
          isEditable={false}
        />
      </KnownCustomer>
    </SecondaryPage>
  );
}
