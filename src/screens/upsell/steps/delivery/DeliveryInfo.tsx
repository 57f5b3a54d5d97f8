/*
 * Shows the form for contact details and address, and sends what was typed through
 * useDeliverySave. The same form serves the first entry, which also asks for the first date, and a
 * later correction, which leaves the date alone and can be cancelled. While the customer types,
 * FormWatcher passes the values to the draft, if there is one, so that the form can begin with
 * them when it is mounted again. A finished save drops the draft and then calls onSaved.
 */
import type { FormApi } from 'final-form';
import { useState } from 'react';
import { Form } from 'react-final-form';
import { Keyboard, View } from 'react-native';

import { AddressFields } from '@/components/address/AddressFields';
import { validateDeliveryInfo } from '@/components/address/profile/validateDeliveryInfo';
import { defaultsOf, toSubmittedAddress } from '@/components/address/submittedAddress';
import { FormErrorBanner } from '@/components/address/FormErrorBanner';
import type { AddressDefaults, AddressFormValues } from '@/components/address/types';
import { useRefusals } from '@/components/address/useDeliveryArea';
import { useWrongFields } from '@/components/frames/useWrongFields';
import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { ButtontWithLoader } from '@/components/kit/buttons/ButtontWithLoader';
import { Fieldset } from '@/components/kit/inputs/Fieldset';
import { Alert } from '@/components/kit/notices/Alert';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import type { DeliveryStepProps } from '../../types';
import { Section } from '../Section';
import { FormWatcher } from './FormWatcher';
import { PROBLEMS, useDeliverySave } from './useDeliverySave';
import { UserContactInfoFields } from './UserContactInfoFields';

interface Props extends Pick<DeliveryStepProps, 'formDraft'> {
  /** Only read once, because a newer record must not replace what is being typed. */
  defaultData: AddressDefaults;
  /** Changes the stored address and leaves the date alone. */
  isEditing: boolean;
  /**
   * isDateKept is false as well when the save gives no answer about the date, so a caller must
   * treat false as "may have changed".
   */
  onSaved: (isDateKept: boolean) => void;
  onCancel?: () => void;
}

/** Contact details, address and, at the first entry, the first date. */
export function DeliveryInfo({ defaultData, isEditing, formDraft, onSaved, onCancel }: Props) {
  // The draft goes first, because onSaved may leave this step and the form would otherwise begin
  // with saved input next time.
  const { save, sentBefore, isSaving, problem, clearProblem } = useDeliverySave((result) => {
    formDraft?.keep(undefined);
    onSaved(!!result.isDateKept);
  });
  // Worked out at the first render and then fixed. Details that were already sent win over a
  // draft, and a draft wins over defaultData. Both are brought into the submitted shape first, so
  // that defaultsOf can turn either of them into defaults.
  const [defaults] = useState(() => {
    const draft = formDraft?.read();
    const typed = sentBefore ?? (draft && toSubmittedAddress(draft));
    return typed ? defaultsOf(typed) : defaultData;
  });
  const refusalOf = useRefusals();
  const { fields, leadToWrongField } = useWrongFields();

  // Runs once when the form mounts and then after each change of its values. The draft gets a
  // copy, not the form's own object.
  const follow = (values: AddressFormValues) => {
    formDraft?.keep({ ...values });
    // Both of these depend on the address, so a change may have settled them. Other problems, such
    // as a failed request, stay on screen while the customer types.
    if (problem === 'notServed' || problem === 'noDate') clearProblem();
  };

  // Without an id the address is saved as a new one, even if a stored address filled the form.
  // With the id of address 31, a correction becomes a PATCH of that address.
  const submit = (values: AddressFormValues) =>
    save(toSubmittedAddress(values, isEditing ? defaults.id : undefined));

  // Shared by the button and by submitting from the keyboard in either fieldset. The submit comes
  // first, because it makes the form report its errors, and only then is there a wrong field to
  // lead to. Its promise is not awaited: isSaving and problem tell how the save went.
  const pressButton = (form: FormApi<AddressFormValues>) => {
    void form.submit();
    leadToWrongField();
  };

  // The refusal is looked up for the postal code in the form at that moment. It goes into the
  // validation, and it also decides whether the error of that field is repeated in an alert at the
  // top.
  return (
    <Form<AddressFormValues>
      validate={(values) => validateDeliveryInfo(values, refusalOf(values.postalCode))}
      onSubmit={submit}
    >
      {({ form, values, errors = {}, submitFailed }) => (
        <>
          <FormWatcher values={values} onChange={follow} />
          {refusalOf(values.postalCode) && !!errors.postalCode && (
            <Alert type="error" desc={errors.postalCode} />
          )}
          <Section>
            <TitleText
              role="heading"
              text={translate('upsellScreen.form.delivery.contactInformation.title')}
              classes="text-lg"
            />
            <Fieldset isSaving={isSaving} fields={fields} onSubmit={() => pressButton(form)}>
              <UserContactInfoFields defaultData={defaults} />
            </Fieldset>
          </Section>
          <Section>
            <TitleText
              role="heading"
              text={translate('deliveryAddress.labels.address')}
              classes="text-lg"
            />
            <Fieldset isSaving={isSaving} fields={fields} onSubmit={() => pressButton(form)}>
              <AddressFields
                isAddressFieldsOnly
                showDeliveryDay={!isEditing}
                defaultData={defaults}
                address={values}
                errors={errors}
                submitFailed={submitFailed}
              />
            </Fieldset>
            <View style={tailwind('mt-4 gap-3')}>
              {/* The date field has its own message about dates. */}
              {problem === 'noDate' && <FormErrorBanner />}
              {problem && problem !== 'noDate' && problem !== 'dateClosed' && (
                <Alert type="error" desc={translate(PROBLEMS[problem])} />
              )}
              <ButtontWithLoader
                testID="delivery-continue"
                isLoading={isSaving}
                onPress={() => {
                  // An open keyboard could cover the messages and the wrong field.
                  Keyboard.dismiss();
                  pressButton(form);
                }}
              >
                {translate(isEditing ? 'buttons.update' : 'buttons.continue')}
              </ButtontWithLoader>
              {isEditing && (
                <ButtonWithLogAnalyticsOnPress
                  variant="SECONDARY"
                  isFullLength
                  isDisabled={isSaving}
                  testID="delivery-cancel"
                  onPress={() => onCancel?.()}
                >
                  {translate('buttons.cancel')}
                </ButtonWithLogAnalyticsOnPress>
              )}
            </View>
          </Section>
        </>
      )}
    </Form>
  );
}
