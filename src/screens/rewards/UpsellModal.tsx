/*
 * Shows a text from the content service in an overlay, with a button that closes it and calls
 * `pushUpsellModal`. The same `invitation` element is rendered bare once the content is there, and
 * inside `AwaitedInvitation` until then. Nothing is kept here; the hooks supply both the words and
 * the ways out.
 */
import { ScrollView } from 'react-native';

import { AwaitedInvitation } from '@/components/content/PlanInvitation';
import { RichTextTypes, useContentfulRichText } from '@/components/content/richText';
import { useContentfulPDPATCModalData } from '@/components/content/useContentfulPDPATCModalData';
import { Button } from '@/components/kit/buttons/Button';
import { READ_BY_KEYBOARD } from '@/components/kit/lists/readByKeyboard';
import { OverlayContentContainer } from '@/components/kit/overlays/OverlayContentContainer';
import { useSelectUpsellScreen } from '@/hooks/plan/upsell';
import { useCloseScreen } from '@/hooks/useCloseScreen';

/**
 * Where the parent is 600 high, 88% gives 528 and the minimum of 550 wins, since a minimum
 * overrides a maximum in layout.
 */
const CARD = { minHeight: 550, maxHeight: '88%' } as const;

/** Tells a customer who wants to add a product that it takes a plan. */
export function UpsellModal() {
  const close = useCloseScreen();
  const { pushUpsellModal } = useSelectUpsellScreen();
  const { content, primaryLink } = useContentfulPDPATCModalData();
  const blocks = useContentfulRichText(content, RichTextTypes.UPSELL_CONTENT);
  const invitation = (
    <>
      <ScrollView {...READ_BY_KEYBOARD}>{blocks}</ScrollView>
      {!!primaryLink?.text && (
        <Button
          testID="upsell-modal-primary-button"
          isFullLength
          onPress={() => {
            // Closing comes first: the other way round, it could take away the screen that was
            // just pushed.
            close();
            pushUpsellModal();
          }}
        >
          {primaryLink.text}
        </Button>
      )}
    </>
  );
  return (
    <OverlayContentContainer
      onOverlayClose={close}
      closeButtonTestID="upsellmodal-modal__close"
      containerStyles="px-4"
      classes="gap-4 px-6 pt-12 pb-6 shadow-lg border border-grey"
      styles={CARD}
    >
      {content ? invitation : <AwaitedInvitation>{invitation}</AwaitedInvitation>}
    </OverlayContentContainer>
  );
}
