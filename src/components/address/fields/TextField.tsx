import { Field } from 'react-final-form';

import { Input, type InputProps } from '@/components/kit/inputs/Input';
import type { AddressFieldName } from '../types';

interface Props extends InputProps {
  name: AddressFieldName;
  /** A wrong value is marked at once, not only when the field is left. */
  isMarkedAtOnce?: boolean;
  /** In place of the library's own, which drops a field that is emptied. */
  parse?: (text: string) => string;
}

/** A text input, bound to the form that it stands in. */
export const TextField = ({ name, isMarkedAtOnce = false, parse, ...props }: Props) => (
  <Field<string> name={name} parse={parse}>
    {({ input, meta }) => (
      <Input
        {...props}
        input={input}
        meta={{ ...meta, touched: meta.touched || (isMarkedAtOnce && meta.modified) }}
        InputTestID={name}
      />
    )}
  </Field>
);
