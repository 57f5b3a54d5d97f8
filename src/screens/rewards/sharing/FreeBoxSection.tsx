import { useEffectEvent, useLayoutEffect } from 'react';

import { BaseText } from '@/components/kit/text/BaseText';
import { PressableText } from '@/components/kit/text/PressableText';
import { useUserPromotions } from '@/hooks/promotions';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { Congratulations } from './Congratulations';
import { ShareField } from './ShareField';
import { useGiving, type GivingPlace } from './useGiving';

const FREE_BOXES: GivingPlace = new WeakMap();

/** Gives away the customer's free boxes, for as long as there are any. */
export function FreeBoxSection() {
  const {
    userPromotions,
    fetchUserPromotions,
    sendFreeBox,
    freeBoxFetchState,
    freeBoxError,
    freeBoxClearState,
    freeBoxClearError,
  } = useUserPromotions();
  const giving = useGiving(sendFreeBox, FREE_BOXES);
  const remaining = userPromotions?.freebox?.remaining ?? 0;

  const begin = useEffectEvent(() => {
    // Also an answer that came after the last visit was over.
    freeBoxClearError();
    fetchUserPromotions();
  });
  useLayoutEffect(() => begin(), []);

  if (freeBoxFetchState === STATES.SUCCESS) {
    return (
      <Congratulations>
        <PressableText
          text={translate('shareField.freeBoxes.sendMore')}
          onPress={freeBoxClearState}
          numberOfLines={2}
          classes="py-3 -mb-2"
          textClasses="text-sm text-teal text-center underline"
        />
      </Congratulations>
    );
  }
  if (remaining <= 0) {
    // The last one arrived although its answer was lost: the form must not vanish without a word.
    const words = translate('shareField.freeBoxes.errors.insufficientFreeBoxes');
    return freeBoxError ? <BaseText text={words} classes="text-sm" /> : null;
  }
  return (
    <ShareField
      title={translate('shareField.freeBoxes.title')}
      description={translate('shareField.freeBoxes.description', { remaining, count: remaining })}
      inputPlaceholder={translate('shareField.freeBoxes.emailAddress')}
      inputButtonText={translate('buttons.send')}
      inputErrorMessage={freeBoxError}
      {...giving}
    />
  );
}
