import translate from '@/i18n';

/**
 * In the browser a dialog is announced by its name. This takes the name from its first heading, or from its
 * first line if it has none, and keeps it up to date until the function that it gives is called. A dialog
 * without a word is still loading.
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
