/*
 * Draws a cancel and a confirm button and leaves both actions to the caller. The two states work
 * separately: isBusy disables Cancel and turns on the Loading wrapper around the confirm button,
 * while canConfirm alone sets whether the confirm button is disabled.
 */
import { View } from 'react-native';

import { Button } from '@/components/kit/buttons/Button';
import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { Loading } from '@/components/kit/overlays/Loading';
import { tailwind } from '@/components/kit/style';
import translate from '@/i18n';

interface Props {
  confirmText: string;
  /**
   * Concerns the confirm button only, so an incomplete form can still be cancelled.
   */
  canConfirm?: boolean;
  /**
   * Keeps the customer from cancelling while the confirmed action is still running.
   */
  isBusy?: boolean;
  onCancel: () => void;
  onConfirm: () => void;
  testID: string;
}

/** Two buttons side by side. */
export function CancelOrConfirm({
  confirmText,
  canConfirm = true,
  isBusy = false,
  onCancel,
  onConfirm,
  testID,
}: Props) {
  // Shared by both buttons so that they stay alike. It is spread first, so a prop written on a
  // button itself would win.
  const look = { isFullLength: true, hitSlop: NO_SLOP, buttonClasses: 'flex-grow px-1' };
  return (
    <View style={tailwind('flex-row gap-3')}>
      <View style={tailwind('flex-1')}>
        <Button
          {...look}
          testID={`${testID}__cancel`}
          variant="SECONDARY"
          isDisabled={isBusy}
          onPress={() => onCancel()}
        >
          {translate('buttons.cancel')}
        </Button>
      </View>
      <Loading isLoading={isBusy} classes="rounded-full" loaderSize="small">
        <Button
          {...look}
          testID={`${testID}__confirm`}
          isDisabled={!canConfirm}
          onPress={() => onConfirm()}
        >
          {confirmText}
        </Button>
      </Loading>
    </View>
  );
}
