/*
 * Shows the invitation text from the content service, with a button under it that opens the
 * upsell. One hook supplies both the text and the link, a second turns the text into blocks, and a
 * third supplies what a press does. The button is drawn only when the link has words.
 */
import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { COLUMN } from '@/components/kit/layout/column';
import { tailwind } from '@/components/kit/style';
import { useSelectUpsellScreen } from '@/hooks/plan/upsell';
import { RichTextTypes, useContentfulRichText } from './richText';
import { useContentfulPDPATCModalData } from './useContentfulPDPATCModalData';

interface Props {
  testID?: string;
  classes?: string;
}

/** Invites a customer without a plan to choose one, or to take hers up again. */
export function ContentfulPlanUpsell({ testID = '', classes = '' }: Props) {
  const { content, primaryLink } = useContentfulPDPATCModalData();
  const blocks = useContentfulRichText(content, RichTextTypes.UPSELL_CONTENT);
  // The content's link lends the button its words alone. Where a press leads is decided by this
  // hook, so another address in the content changes nothing here.
  const { pushUpsellModal } = useSelectUpsellScreen();
  return (
    <View testID={testID} style={[COLUMN, tailwind(`flex-grow justify-center ${classes}`)]}>
      {blocks}
      {!!primaryLink?.text && (
        <ButtonWithLogAnalyticsOnPress
          testID={`${testID}__rewards-activation`}
          onPress={() => pushUpsellModal()}
          isFullLength
          buttonClasses="mt-4"
        >
          {primaryLink.text}
        </ButtonWithLogAnalyticsOnPress>
      )}
    </View>
  );
}
