/*
 * Builds a modal dialog with a button for each choice and one to cancel, and turns its outcome
 * into a promise. Every way of closing ends in the dialog's close event, which removes the element
 * and settles the promise with what a button stored before.
 */
import translate from '@/i18n';

const dialogStyle = `
  width: min(86vw, 320px); padding: 24px 20px 16px; border: 0; border-radius: 16px;
  box-shadow: 0 12px 40px #0004; font: 15px/1.4 system-ui; color: #1f2937;`;

const buttonStyle = `
  display: block; width: 100%; margin: 8px 0; padding: 10px 14px; border: 1px solid #d1d5db;
  border-radius: 10px; background: white; font: inherit; color: inherit;
  text-align: left; cursor: pointer;`;

function addButton(dialog: HTMLDialogElement, label: string, onPress: () => void) {
  const button = document.createElement('button');
  button.textContent = label;
  button.style.cssText = buttonStyle;
  button.addEventListener('click', onPress);
  dialog.append(button);
}

/** Catches the rest of a press, which would choose what comes under the finger. */
function shield(place: HTMLElement) {
  const cover = document.createElement('div');
  cover.style.cssText = 'position: fixed; inset: 0; z-index: 100';
  place.append(cover);
  setTimeout(() => cover.remove(), 400);
}

/** The browser's picture of a sheet that the phone lays over the app. Nothing when it is closed. */
export function chooseInDialog<Choice>(
  title: string,
  choices: readonly Choice[],
  labelOf: (choice: Choice) => string,
): Promise<Choice | undefined> {
  const dialog = document.createElement('dialog');
  dialog.setAttribute('aria-label', title);
  dialog.style.cssText = dialogStyle;
  const heading = document.createElement('strong');
  heading.textContent = title;
  dialog.append(heading);

  return new Promise((resolve) => {
    // Stays undefined when cancel or the Escape key closes the dialog, so the caller gets no
    // choice.
    let chosen: Choice | undefined;
    for (const choice of choices) {
      addButton(dialog, labelOf(choice), () => {
        chosen = choice;
        dialog.close();
      });
    }
    addButton(dialog, translate('buttons.cancel'), () => dialog.close());
    dialog.addEventListener('close', () => {
      dialog.remove();
      shield(document.body);
      resolve(chosen);
    });
    document.body.append(dialog);
    // Works only on a dialog that is already in the document; otherwise it throws.
    dialog.showModal();
    // The cover goes inside the dialog: a modal one lies above any z-index of the page.
    shield(dialog);
  });
}
