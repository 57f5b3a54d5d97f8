/*
 * Offers province and residence type as drop-downs bound to a form field. Each wrapper turns a
 * stored code into the name shown in its list, and Choice writes that name into the form and draws
 * the box with its message. The form therefore holds names, not codes.
 */
import { useEffect, useEffectEvent, useId } from 'react';

import { DropDown } from '@/components/kit/inputs/DropDown';
import type { FieldInput, FieldMeta } from '@/components/kit/inputs/Input/fieldTypes';
import translate from '@/i18n';
import { PROVINCE_LIST, PROVINCE_LIST_NAME } from '@/state/location/provinces';
import { FieldMessage } from './FieldMessage';
import { RESIDENCE_NAMES, RESIDENCE_TYPES } from '../residenceTypes';

interface Props {
  input: FieldInput;
  meta: FieldMeta;
  /** The code of the stored answer. */
  autoFillCode?: string;
  classes?: string;
}

export const ProvinceField = ({ autoFillCode = '', ...field }: Props) => (
  <Choice
    {...field}
    name="province"
    title={translate('deliveryAddress.placeholders.province')}
    prompt={translate('deliveryAddress.defaultProvinceValue')}
    answers={Object.values(PROVINCE_LIST)}
    stored={PROVINCE_LIST_NAME[autoFillCode]}
  />
);

/**
 * A missing or unknown code falls back to the name for house, so the form gets an answer here even
 * when nothing was stored. The province has no such fallback.
 */
export const ResidenceField = ({ autoFillCode = '', ...field }: Props) => (
  <Choice
    {...field}
    name="residenceType"
    title={translate('deliveryAddress.placeholders.residenceType')}
    prompt={translate('deliveryAddress.defaultResidenceType')}
    answers={Object.keys(RESIDENCE_TYPES)}
    stored={RESIDENCE_NAMES[autoFillCode] ?? RESIDENCE_NAMES.house}
  />
);

interface ChoiceProps extends Omit<Props, 'autoFillCode'> {
  name: string;
  title: string;
  /** Stands in the box while nothing is chosen. */
  prompt: string;
  answers: readonly string[];
  stored: string | undefined;
}

function Choice({ input, meta, classes = '', name, title, prompt, answers, stored }: ChoiceProps) {
  // Shared by the box and its message, so that the two can be linked.
  const messageId = useId();
  // An effect event calls the latest input without being a dependency. If input were one, a new
  // input object could run the effect again and overwrite what the customer has chosen.
  const fill = useEffectEvent((answer: string) => input.onChange(answer));
  // Runs after mounting and when the stored name changes. If that becomes undefined, as when a
  // place is picked, nothing is written and the form keeps its value.
  useEffect(() => {
    if (stored) fill(stored);
  }, [stored]);

  return (
    <>
      <DropDown
        testID={`address-${name}-input`}
        titleText={title}
        defaultText={input.value || prompt}
        values={answers}
        onValueSelected={(answer) => input.onChange(answer)}
        onBlur={() => input.onBlur()}
        error={meta.error}
        messageId={messageId}
        touched={meta.touched}
        classes={`mb-0 justify-center ${classes}`}
      />
      <FieldMessage id={messageId} name={name} meta={meta} />
    </>
  );
}
