/*
 * Puts a field for an address and the link's options into one card. `useGiving` takes `sendLead`
 * and returns props that are spread over the field. How the sending went comes back through
 * `useUserPromotions`: a success swaps the heading for thanks and hides the link. That state lies
 * outside the component, so it is cleared at each mounting.
 */
import { useEffectEvent, useLayoutEffect } from 'react';

import { useShareWithFriends } from '@/components/content/useShareWithFriends';
import { Card } from '@/components/kit/layout/Card';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useUserPromotions } from '@/hooks/promotions';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { Congratulations } from '../sharing/Congratulations';
import { ShareField } from '../sharing/ShareField';
import { useGiving, type GivingPlace } from '../sharing/useGiving';
import { OtherOptions } from './OtherOptions';

/**
 * Lives as long as the module, so it is the same map at the next visit; being weak, it doesn't
 * keep its keys alive.
 */
const INVITATIONS: GivingPlace = new WeakMap();

/** Invites by e-mail or by link. The field stays through a success, and with it a refused address. */
export function UnifiedReferralSection({ onSent }: { onSent: () => void }) {
  const { title, description } = useShareWithFriends();
  const { sendLead, sendLeadFetchState, sendLeadError, leadClearState } = useUserPromotions();
  const giving = useGiving(sendLead, INVITATIONS, onSent);
  // Before the first picture, or the last visit's congratulations would flash up.
  const forgetLastVisit = useEffectEvent(leadClearState);
  useLayoutEffect(() => forgetLastVisit(), []);

  const isSent = sendLeadFetchState === STATES.SUCCESS;
  // `ShareField` has the same place in the tree before and after a success, so React keeps it
  // mounted. Moving it into the branches would reset what it holds.
  return (
    <Card classes="gap-4 py-5" classesContainer="border border-grey">
      {isSent ? (
        <UnifiedReferralSendLeadSuccessSection />
      ) : (
        title && <TitleText role="heading" text={title} classes="text-xl text-teal" />
      )}
      <ShareField
        title={description}
        description={translate('unifiedRewardsScreen.quantity')}
        inputPlaceholder={translate('unifiedRewardsScreen.label')}
        inputButtonText={translate('buttons.send')}
        inputErrorMessage={sendLeadError}
        {...giving}
      />
      {!isSent && <OtherOptions />}
    </Card>
  );
}

const UnifiedReferralSendLeadSuccessSection = () => (
  <Congratulations>
    <BaseText
      text={translate('shareField.freeBoxes.sendMore')}
      classes="text-grey-dark text-center"
    />
  </Congratulations>
);
