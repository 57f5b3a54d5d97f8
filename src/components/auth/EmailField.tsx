import { Field } from 'react-final-form';

import translate from '@/i18n';
import { Input, type InputProps } from '@/components/kit/inputs/Input';

type Props = Pick<InputProps, 'classes' | 'useBottomSheetInput'>;

/** The address that its owner signs in with: password managers know it by its kind. */
export const EmailField = (props: Props) => (
  <Field<string> name="email">
    {({ input, meta }) => (
      <Input
        {...props}
        input={input}
        meta={meta}
        InputTestID="email"
        placeholder={translate('loginModal.emailPlaceholder')}
        keyboardType="email-address"
        inputContentType="username"
      />
    )}
  </Field>
);
