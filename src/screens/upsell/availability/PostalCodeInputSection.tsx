/*
 * Draws the postal code field and turns an `Availability` value into the message, error, buttons
 * and busy overlay around it. There is no local state: the text and the outcome of the check come
 * in as props, and typing, confirming, retrying and joining the waitlist go out through callbacks.
 * `canContinue` guards both ways forward, the button and the return key, while `problemWith` picks
 * the error under the field.
 */
import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { DeliveryTruck } from '@/components/kit/drawings/DeliveryTruck';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { Input } from '@/components/kit/inputs/Input';
import { NO_INPUT } from '@/components/kit/inputs/Input/fieldTypes';
import { tailwind } from '@/components/kit/style';
import translate from '@/i18n';
import { Busy, Message, Problem } from './sectionParts';
import type { Availability } from './useAvailability';

/**
 * A shorter text counts as still being typed, so `problemWith` doesn't complain about it yet.
 */
export const POSTAL_CODE_LENGTH = 6;

interface Props {
  postalCode: string;
  availability: Availability;
  /**
   * Gets the text as typed. The field then shows whatever comes back as `postalCode`, so the
   * parent can clean it up: in the tests "h2x 1y4" is displayed as "h2x1y4".
   */
  onChange: (text: string) => void;
  onConfirm: () => void;
  onRetry: () => void;
  onJoinWaitlist: () => void;
}

export function PostalCodeInputSection({
  postalCode,
  availability,
  onChange,
  onConfirm,
  onRetry,
  onJoinWaitlist,
}: Props) {
  // Just this outcome changes the title and description. The others keep the wording that asks for
  // a postal code.
  const isAvailable = availability === 'available';
  // If the check fails, the visitor can go on. The funnel checks again later.
  const canContinue = isAvailable || availability === 'failed';
  return (
    <View style={tailwind('gap-3')}>
      <Message
        picture={<DeliveryTruck width={112} />}
        title={translate(
          isAvailable
            ? 'availabilityCheck.is_available.title'
            : 'availabilityCheck.section_1.title',
        )}
        description={translate(
          isAvailable
            ? 'availabilityCheck.is_available.description'
            : 'availabilityCheck.section_1.enterPostalCode',
        )}
      />
      <Fieldset onSubmit={() => canContinue && onConfirm()}>
        <Input
          InputTestID="availability-postal-code"
          placeholder={translate('availabilityCheck.section_1.postalCode')}
          inputContentType="postalCode"
          selectTextOnFocus
          input={{ ...NO_INPUT, value: postalCode, onChange }}
          meta={{ touched: true, error: problemWith(postalCode, availability) }}
        />
      </Fieldset>
      {availability === 'failed' && <Problem text={translate('availabilityCheck.failed')} />}
      <ButtonWithLogAnalyticsOnPress
        testID="availability-continue"
        isFullLength
        isDisabled={!canContinue}
        onPress={onConfirm}
      >
        {translate('availabilityCheck.section_1.button')}
      </ButtonWithLogAnalyticsOnPress>
      {availability === 'failed' && (
        <ButtonWithLogAnalyticsOnPress
          testID="availability-try-again"
          variant="SECONDARY"
          isFullLength
          onPress={onRetry}
        >
          {translate('failure.tryAgain')}
        </ButtonWithLogAnalyticsOnPress>
      )}
      {availability === 'unserved' && (
        <ButtonWithLogAnalyticsOnPress
          testID="open-waitlist"
          variant="SECONDARY"
          isFullLength
          onPress={onJoinWaitlist}
        >
          {translate('availabilityCheck.not_available.button')}
        </ButtonWithLogAnalyticsOnPress>
      )}
      {availability === 'checking' && <Busy />}
    </View>
  );
}

/**
 * An unserved area has its own message and is handled first. A failed check returns undefined
 * here, because it is reported below the field instead.
 */
function problemWith(postalCode: string, availability: Availability): string | undefined {
  if (availability === 'unserved') {
    return translate('errors.postal-code-provided-unsupported-for-delivery.description');
  }
  // A full-length text that is still 'unasked' was not accepted as a postal code. "123456" has 6
  // characters and gets the error, while "H2X" has 3 and gets none.
  const isMistyped = availability === 'unasked' && postalCode.length === POSTAL_CODE_LENGTH;
  return isMistyped ? translate('errors.inputValidation.invalidPostalCode') : undefined;
}
