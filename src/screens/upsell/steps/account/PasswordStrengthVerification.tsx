/*
 * Lists the rules for a password with a mark for each: a circle while nothing is typed, then a
 * check or a cross. The verdicts come from `passwordRules`, which the form uses as well, so the
 * list and the refusal can't disagree.
 */
import Check from 'lucide-react-native/icons/check';
import Circle from 'lucide-react-native/icons/circle';
import X from 'lucide-react-native/icons/x';
import { View } from 'react-native';

import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';
import { passwordRules } from './passwordRules';

interface Props {
  /**
   * Missing and empty are treated alike: no rule is judged, although an empty password would fail
   * them.
   */
  password?: string;
  /**
   * The password field refers to the list by this id while the password is weak.
   */
  id?: string;
}

/** What a password needs, ticked off while it is typed. */
export const PasswordStrengthVerification = ({ password = '', id }: Props) => (
  <View id={id} role="list" style={tailwind('mt-3 gap-1')}>
    {passwordRules(password).map(({ name, holds }) => (
      <PasswordRuleRow
        key={name}
        rule={translate(`passwordStrengh.${name}`)}
        holds={password === '' ? undefined : holds}
      />
    ))}
  </View>
);

/** Without `holds` there is nothing to judge yet. */
function PasswordRuleRow({ rule, holds }: { rule: string; holds?: boolean }) {
  // Without a verdict this holds the text for a missed rule, but the label then falls back to the
  // bare rule. The icons say nothing to a screen reader, so the label has to carry the result, as
  // in "At least one number: missing".
  const verdict = translate(holds ? 'signUpSteps.ruleMet' : 'signUpSteps.ruleMissed', { rule });
  return (
    <View
      accessible
      role="listitem"
      aria-label={holds === undefined ? rule : verdict}
      style={tailwind('flex-row items-center gap-2')}
    >
      {holds === undefined && <Circle size={16} color={getColor('grey-medium')} />}
      {holds === true && <Check size={16} strokeWidth={3} color={getColor('teal')} />}
      {holds === false && <X size={16} strokeWidth={3} color={getColor('red-500')} />}
      <BaseText text={rule} classes="flex-1 text-grey-dark" />
    </View>
  );
}
