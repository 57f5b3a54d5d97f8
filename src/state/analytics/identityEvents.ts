import { safeParseDate } from '@/formatting/readDates';
import { analytics } from '@/services/analytics';
import {
  initializeAlgoliaAnalytics,
  setAlgoliaAnalyticsUser,
} from '@/services/analytics/searchEvents';
import { device } from '@/services/device';
import { PLATFORM, PLATFORM_VERSION } from '@/services/device/platform';
import { marketing } from '@/services/marketing';
import { sessionReplay } from '@/services/sessionReplay';
import type { RootState, StoreAccess } from '../contract';
import { getFlexSubscription, membershipCodeForUser } from '../delivery/subscriber';
import { getLatestUserAddress } from '../user/address';
import type { ApiUser } from '../user/types';
import type { Handlers } from './types';

/** The label of each trial, by its remote key and the value that puts somebody into it. */
const userProperties: Readonly<Record<string, string>> = {
  rewards_program_1: 'b-new-referral',
  incremental_price_per_serving_1: 'b-incremental-price-perception',
};

export const userTokenOf = (state: RootState): string => String(state.userReducer.user?.id ?? '');

const setContactKey = async (contactKey: string) =>
  marketing.isAvailable ? marketing.setContactKey(contactKey) : undefined;

/** The calls that say who this is, in their order. */
function introductionOf(user: ApiUser): (() => unknown)[] {
  const property = (properties: Record<string, string>) => () =>
    analytics.setUserProperties(properties);
  const startDate = safeParseDate(getFlexSubscription(user)?.started_at);
  const address = getLatestUserAddress(user.addresses);
  const userId = String(user.id);
  return [
    ...(startDate ? [property({ subscriptionStartDate: String(startDate.getTime()) })] : []),
    ...(user.id
      ? [
          () => analytics.setUserId(userId),
          property({ userId }),
          () => setContactKey(userId),
          () => sessionReplay.identify(userId, { Email: user.email }),
        ]
      : []),
    property({ membershipCode: membershipCodeForUser(user) }),
    // The first half of a postal code names a district, not a door.
    property({ postalCode: address?.postal_code.slice(0, 3).toUpperCase() ?? '' }),
    property({ provinceCode: address?.province_code ?? '' }),
    property({ platform: `${PLATFORM} ${PLATFORM_VERSION}`, dpi: String(device.getPixelRatio()) }),
  ];
}

export function setFacilityProperties({ getState }: StoreAccess): Promise<void> {
  const { facility } = getState().deliveryReducer;
  return analytics.setUserProperties({
    facility: facility?.facility_label ?? null,
    facilityType: facility?.facilityPrimaryType ?? null,
  });
}

const NOBODY = {
  subscriptionStartDate: null,
  userId: null,
  membershipCode: null,
  postalCode: null,
  provinceCode: null,
  facility: null,
  facilityType: null,
};

export const identityEvents: Handlers = {
  'user/SET': async ({ user }, { getState }) => {
    const who = userTokenOf(getState());
    for (const call of introductionOf(user)) {
      // A slow service must not be told of somebody who has signed out meanwhile.
      if (userTokenOf(getState()) !== who) return;
      await call();
    }
  },

  // Each by itself: a service that fails keeps no other from forgetting.
  'login/CLEAR': () =>
    Promise.all(
      [
        () => analytics.setUserId(null),
        () => analytics.setUserProperties(NOBODY),
        // A contact key can't be taken away, only replaced: by one that names no customer.
        async () => setContactKey(await device.getUniqueDeviceId()),
        () => sessionReplay.anonymize(),
        () => setAlgoliaAnalyticsUser(''),
      ].map(async (forget) => forget()),
    ),

  'remoteConfig/SET_REMOTE_CONFIG_PARAMS': ({ params }) => {
    const labels = Object.entries(params).flatMap(
      ([key, { _value }]) => userProperties[`${key}_${_value}`] ?? [],
    );
    return analytics.setUserProperties({ abTestData: labels.join('|') || 'a' });
  },

  'delivery/SET_FROM_USER': (_, store) => setFacilityProperties(store),

  'search/SET_KEY': async ({ key }, { getState }) => {
    await initializeAlgoliaAnalytics(key);
    await setAlgoliaAnalyticsUser(userTokenOf(getState()));
  },
};
