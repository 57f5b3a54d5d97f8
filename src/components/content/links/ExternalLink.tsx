import type { StyleProp, TextStyle } from 'react-native';

import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';
import { openContentLink } from '@/navigation/openLink';

interface Looks {
  classes?: string;
  styles?: StyleProp<TextStyle>;
  testID?: string;
}

/** A link that the phone opens outside the app. */
export const ExternalLink = ({
  text,
  url = '',
  classes = '',
  ...looks
}: Looks & { text: string; url: string }) => (
  <BaseText
    {...looks}
    text={text}
    // With a limit the browser draws it as a block, also inside a sentence.
    numberOfLines={0}
    classes={`text-teal underline text-center ${classes}`}
    onPress={() => openContentLink(url)}
  />
);

/** Its last word never stands alone on the next line. */
const inASentence = (label: string) => label.replace(/ (?=\S+$)/, '\u00a0');

export const TermsOfServiceLink = (looks: Looks) => (
  <ExternalLink
    {...looks}
    text={inASentence(translate('policies.termsOfService.label'))}
    url={translate('policies.termsOfService.url')}
  />
);

export const PrivacyPolicyLink = (looks: Looks) => (
  <ExternalLink
    {...looks}
    text={inASentence(translate('policies.privacyPolicy.label'))}
    url={translate('policies.privacyPolicy.url')}
  />
);

export const PurchasePolicyLink = (looks: Looks) => (
  <ExternalLink
    {...looks}
    text={inASentence(translate('policies.purchasePolicy.label'))}
    url={translate('policies.purchasePolicy.url')}
  />
);
