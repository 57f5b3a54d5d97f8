import { useThrottledCallback } from '@/hooks/timing/useThrottledCallback';
import translate from '@/i18n';
import { crashReporter } from '@/services/crashReporter';
import { shareSheet } from '@/services/shareSheet';
import { toast } from '@/services/toast';
import { toError } from '@/utilities/toError';

function share(link: string): void {
  try {
    shareSheet.share(link).then(
      (how) => {
        if (how === 'copied')
          toast.show({ type: 'success', text: translate('shareField.linkCopied') });
      },
      // Closing the sheet looks like a failure too.
      () => undefined,
    );
  } catch (error) {
    crashReporter.recordError(toError(error), 'share-sheet');
  }
}

/** Opens the share sheet with the link, once within `timeout`. Without a link it does nothing. */
export const useShareLink = (link: string | null | undefined, timeout: number) =>
  useThrottledCallback(
    () => {
      if (link) share(link);
    },
    { timeout, dependencies: [link] },
  );
