/*
 * Lets the customer pick one reason, or write their own words under 'OTHER', and hands the result
 * to onCancel. The request is the parent's: busy, failed and the reason being sent come in as
 * props, while the choice and the text are kept here. Because that state lives in the form and not
 * in the fields, it survives a failed attempt.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { Button } from '@/components/kit/buttons/Button';
import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { CheckBox } from '@/components/kit/inputs/CheckBox';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { Input } from '@/components/kit/inputs/Input';
import { NO_INPUT } from '@/components/kit/inputs/Input/fieldTypes';
import { Alert, TYPES } from '@/components/kit/notices/Alert';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { Headingtext } from '@/components/kit/text/Headingtext';
import translate from '@/i18n';
import { PageEnding } from '../PageEnding';
import { REASONS, type Reason } from './reasons';

interface Props {
  isBusy: boolean;
  /** The reason, or the customer's own words, that was still being sent when the page opened. */
  reasonSent?: string;
  /**
   * Adds the alert above the buttons, and makes PageEnding scroll to them if they stand in the
   * page.
   */
  hasFailed: boolean;
  /**
   * Gets the code of a listed reason, or the customer's text if 'OTHER' is chosen.
   */
  onCancel: (reason: string) => void;
  onStay: () => void;
}

export function ReasonsForm({ isBusy, reasonSent, hasFailed, onCancel, onStay }: Props) {
  // Works out what was chosen from the one string that was sent. A listed code is chosen again; a
  // text such as 'I am moving' is not in the list, so it selects 'OTHER' and fills the text field.
  const listed = REASONS.find(([reason]) => reason === reasonSent)?.[0];
  // Compared with undefined, because own words that were left blank have been sent too and must
  // lead back to 'OTHER'.
  const sent = reasonSent === undefined ? undefined : (listed ?? 'OTHER');
  // Just a starting value: a later change of reasonSent doesn't replace what the customer has
  // chosen since.
  const [chosen, setChosen] = useState<Reason | undefined>(sent);
  const [ownWords, setOwnWords] = useState(listed ? '' : (reasonSent ?? ''));
  const question = translate('cancelSubscriptionReasonsScreen.other.description');
  const hasOwnWords = chosen === 'OTHER';

  // Built once for two places, the bar at the bottom or the end of the page. The alert belongs to
  // them and moves along. Both buttons are disabled while the request runs, so it can't be sent
  // twice or left by the first button.
  const buttons = (
    <>
      {hasFailed && (
        <Alert type={TYPES.ERROR} desc={translate('cancelSubscriptionReasonsScreen.failure')} />
      )}
      <Button
        testID="cancellation__stay"
        variant="SECONDARY"
        isFullLength
        isDisabled={isBusy}
        hitSlop={NO_SLOP}
        onPress={onStay}
      >
        {translate('cancelSubscriptionReasonsScreen.cancelButton')}
      </Button>
      <ButtontWithLoader
        testID="cancellation__continue"
        isLoading={isBusy}
        isDisabled={!chosen || isBusy}
        onPress={() => chosen && onCancel(hasOwnWords ? ownWords : chosen)}
      >
        {translate('cancelSubscriptionReasonsScreen.continueButton')}
      </ButtontWithLoader>
    </>
  );

  // The boxes act as a single choice: pressing another one moves the mark, and pressing the marked
  // one removes it, which disables the button to continue. Text already written is kept when
  // another reason is chosen and comes back with 'OTHER'.
  return (
    <SecondaryPage hasTabs footer={!hasOwnWords && buttons}>
      <Headingtext text={translate('cancelSubscriptionReasonsScreen.title')} />
      <Fieldset
        isSaving={isBusy}
        classes="mt-4 px-4 py-1 bg-white border border-gray-300 rounded-md"
      >
        {REASONS.map(([reason, label]) => (
          <CheckBox
            key={reason}
            label={translate(`cancelSubscriptionReasonsScreen.reasons.${label}`)}
            isChecked={chosen === reason}
            onPress={() => setChosen(chosen === reason ? undefined : reason)}
            iconClasses="rounded-full"
            checkboxClasses="flex-1 py-3"
            hitSlop={NO_SLOP}
          />
        ))}
        {hasOwnWords && (
          <View style={tailwind('mb-3')}>
            <BaseText text={question} classes="text-sm text-grey-dark" />
            <Input
              input={{ ...NO_INPUT, value: ownWords, onChange: setOwnWords }}
              accessibilityLabel={question}
              multiline
              numberOfLines={10}
              textInputHeight={220}
              textInputClasses="pt-2 font-normal"
            />
          </View>
        )}
      </Fieldset>
      {/* A phone's keyboard would cover them in the bar, and a text of several lines can't put it away. */}
      {hasOwnWords && (
        <PageEnding isNew hasFailed={hasFailed} classes="gap-3 mt-4">
          {buttons}
        </PageEnding>
      )}
    </SecondaryPage>
  );
}
