/*
 * Shows who is signed in, the store credit and, for subscribers with the rewards switched on, a
 * link to the referral page. StoreCredit hands the amount to the function inside it, which puts it
 * into the translated line.
 */
import { BaseText } from '@/components/kit/text/BaseText';
import { LinkText } from '@/components/kit/text/LinkText';
import { TitleText } from '@/components/kit/text/TitleText';
import { StoreCredit } from '@/components/payment/StoreCredit';
import { useRewardsNavigation } from '@/hooks/navigation';
import { useRemoteConfigValue } from '@/hooks/remoteConfig';
import { useHasActiveSubscription } from '@/hooks/user';
import translate from '@/i18n';
import { remoteConfigKeys } from '@/state/remoteConfig/keys';

interface Props {
  /**
   * A missing or empty name leaves out its line, while the email's text is rendered either way.
   */
  name?: string;
  email?: string;
}

/** The customer's name and credit. */
export function UserInfo({ name, email }: Props) {
  const openInRewards = useRewardsNavigation();
  const isSubscriber = useHasActiveSubscription();
  // For a config value of "0" the hook must return something falsy, because the text "0" itself
  // would become true here.
  const hasRewards = Boolean(useRemoteConfigValue(remoteConfigKeys.REWARDS_PROGRAM));
  return (
    <>
      {!!name && <TitleText text={name} classes="text-lg text-center" />}
      <BaseText text={email} classes="text-sm text-grey-dark text-center" />
      <StoreCredit>
        {(amount) => (
          <BaseText
            text={translate('profileScreen.storeCredit', { amount })}
            classes="text-sm text-center mt-2"
          />
        )}
      </StoreCredit>
      {isSubscriber && hasRewards && (
        <LinkText
          testID="earn-credits"
          text={translate('profileScreen.earnCredits')}
          classes="self-center text-sm text-teal underline p-3 -my-2"
          onPress={() => openInRewards('UnifiedReferral')}
        />
      )}
    </>
  );
}
