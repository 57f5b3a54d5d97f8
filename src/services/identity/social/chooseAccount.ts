import { config } from '../../config';
import type { SocialProvider } from './types';

type SocialAccount = { name: string; email: string; token: string };

const providerNames: Record<SocialProvider, string> = {
  google: 'Google',
  facebook: 'Facebook',
  apple: 'Apple',
};

async function fetchAccounts(provider: SocialProvider): Promise<SocialAccount[]> {
  const response = await fetch(`${config.localService}/identity/social/${provider}/accounts`);
  if (!response.ok) throw new Error(`${providerNames[provider]} answered ${response.status}`);
  return response.json();
}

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

/**
 * Stands for the provider's own dialog, which only a phone has: offers the accounts that the local
 * service knows and gives the chosen one's token, or undefined when the person breaks off.
 */
export async function chooseAccount(provider: SocialProvider): Promise<string | undefined> {
  const accounts = await fetchAccounts(provider);
  const title = `Sign in with ${providerNames[provider]}`;
  const dialog = document.createElement('dialog');
  dialog.setAttribute('aria-label', title);
  dialog.style.cssText = dialogStyle;
  const heading = document.createElement('strong');
  heading.textContent = title;
  dialog.append(heading);

  return new Promise((resolve) => {
    let chosen: string | undefined;
    for (const { name, email, token } of accounts) {
      addButton(dialog, `${name} · ${email}`, () => {
        chosen = token;
        dialog.close();
      });
    }
    addButton(dialog, 'Cancel', () => dialog.close());
    dialog.addEventListener('close', () => {
      dialog.remove();
      resolve(chosen);
    });
    document.body.append(dialog);
    dialog.showModal();
  });
}
