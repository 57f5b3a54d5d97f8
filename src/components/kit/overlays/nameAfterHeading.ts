import translate from '@/i18n';

/**
 * In the browser a dialog is announced by its name. This keeps that the words of its first heading,
 * or its first line where it has none, until the function that it gives is called. One without a word
 * is still loading.
 */
export function nameAfterHeading(dialog: HTMLElement): () => void {
  const name = () => {
    const heading = dialog.querySelector<HTMLElement>('[role="heading"]') ?? dialog;
    const [firstLine = ''] = heading.innerText.trim().split('\n');
    dialog.setAttribute('aria-label', firstLine || translate('accessibility.loading'));
  };
  const changes = new MutationObserver(name);
  changes.observe(dialog, { childList: true, characterData: true, subtree: true });
  name();
  return () => changes.disconnect();
}
