/*
 * Asks for the code of a gift card and hands it to onRedeem when it isn't blank. The fieldset and
 * the button share one submit function, so both ways of sending go through the same validation.
 * The request state comes from the parent and drives both the saving state of the field and the
 * loader of the button; the form keeps no result of its own.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Field, Form } from 'react-final-form';

import { useWrongFields } from '@/components/frames/useWrongFields';
import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { Input } from '@/components/kit/inputs/Input';
import { Card } from '@/components/kit/layout/Card';
import { NewsText } from '@/components/kit/notices/News';
import { Loading } from '@/components/kit/overlays/Loading';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import { STATES, type Failure, type RequestState } from '@/state/contract';
import { explainRefusal } from './texts';

interface Props {
  giftCardError?: Failure | null;
  formState: RequestState;
  /** The code that was still being redeemed when the page opened. */
  codeSent?: string;
  onRedeem: (code: string) => void;
}

/**
 * Serves as the errors too: validate puts its message under the name of the field it belongs to.
 */
interface Values {
  giftCardCode?: string;
}

/**
 * An empty object means valid. A code of three spaces trims to an empty text and gets the error,
 * while "GIFT-25" passes.
 */
const validate = ({ giftCardCode }: Values): Values =>
  giftCardCode?.trim() ? {} : { giftCardCode: translate('errors.giftCardError') };

export function RedeemGiftCard({ giftCardError, formState, codeSent, onRedeem }: Props) {
  // Kept from the first render. The form starts over when its initial values change, so following
  // codeSent could wipe what the customer has typed since.
  const [initialValues] = useState<Values>({ giftCardCode: codeSent });
  const { fields, leadToWrongField } = useWrongFields();
  return (
    <Form<Values>
      initialValues={initialValues}
      onSubmit={({ giftCardCode = '' }) => onRedeem(giftCardCode)}
      validate={validate}
    >
      {({ handleSubmit, valid }) => {
        // If validate finds an error, handleSubmit doesn't call onSubmit. leadToWrongField runs
        // after it in either case.
        const submit = () => {
          void handleSubmit();
          leadToWrongField();
        };
        // The refusal below shows only while the field is valid. Once the customer empties it, the
        // message about the last code gives way to the field's own error.
        return (
          <Card classes="py-5">
            <TitleText
              role="heading"
              text={translate('profileScreen.title.giftcard')}
              classes="text-lg mb-2"
            />
            <Fieldset isSaving={formState === STATES.FETCHING} fields={fields} onSubmit={submit}>
              <Field<string> name="giftCardCode">
                {(field) => (
                  <Input
                    {...field}
                    placeholder={translate('coupon.giftCardPlaceholder')}
                    keyboardType="ascii-capable"
                  />
                )}
              </Field>
            </Fieldset>
            {giftCardError && valid && (
              <NewsText text={explainRefusal(giftCardError)} classes="text-red-500 mt-1" />
            )}
            <View style={tailwind('flex-row mt-5')}>
              <Loading status={formState} loaderSize="small" classes="rounded-full">
                <ButtonWithLogAnalyticsOnPress
                  testID="redeem-giftcard"
                  isFullLength
                  onPress={submit}
                >
                  {translate('buttons.redeem')}
                </ButtonWithLogAnalyticsOnPress>
              </Loading>
            </View>
          </Card>
        );
      }}
    </Form>
  );
}
