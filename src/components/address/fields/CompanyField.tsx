import { Field } from 'react-final-form';

import { Input } from '@/components/kit/inputs/Input';
import translate from '@/i18n';

interface Props {
  isOffice: boolean;
  autoFillValue?: string;
  height?: string;
}

/** Only an office has one. A customer who looks at another kind of building and comes back finds it again. */
export const CompanyField = ({ isOffice, autoFillValue, height }: Props) => (
  <Field<string> name="company">
    {({ input, meta }) => (
      <Input
        input={
          isOffice
            ? input
            : // Switched off, the input empties itself, and the form keeps what was typed.
              { ...input, value: '', onChange: (text) => text && input.onChange(text) }
        }
        meta={meta}
        InputTestID="company"
        placeholder={translate('deliveryAddress.placeholders.company')}
        height={height}
        editable={isOffice}
        textInputClasses={isOffice ? '' : 'bg-gray-100 border-gray-300'}
        autoFillValue={autoFillValue}
      />
    )}
  </Field>
);
