import { encode } from 'html-entities';

import type { Language } from '@/i18n/language';
import { config } from '../config';

/** The event of the page's window whose `detail` is the app's message. */
export const MESSAGE_EVENT = 'chat-fields';

/**
 * The page that holds the provider's embed. It says "listening" once the embed's script is there,
 * starts the chat with the first fields that it is handed, and then says "ready", "failed" or
 * "ended". Nothing about the customer stands in its text.
 */
export const hostPage = (handle: string, language: Language): string => `<!doctype html>
<html lang="${language}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>html, body, #chat { height: 100%; margin: 0; }</style>
</head>
<body>
<div id="chat"></div>
<script>
  const tell = (word) => (window.ReactNativeWebView || window.parent).postMessage(word);
  const start = (fields) => new Promise((resolve, reject) => {
    const settings = {
      handle: document.getElementById('__ada').dataset.handle,
      language: document.documentElement.lang,
      parentElement: 'chat',
      adaReadyCallback: () => resolve(),
      conversationEndCallback: () => tell('ended'),
    };
    Promise.resolve(window.adaEmbed.start({ ...settings, ...fields })).catch(reject);
  });
  let started;
  window.addEventListener('${MESSAGE_EVENT}', async ({ detail }) => {
    const fields = JSON.parse(detail);
    if (!started) {
      started = start(fields);
      started.then(() => tell('ready'), () => tell('failed'));
      return;
    }
    if (await started.then(() => true, () => false)) {
      window.adaEmbed.setMetaFields(fields.metaFields);
      window.adaEmbed.setSensitiveMetaFields(fields.sensitiveMetaFields);
    }
  });
</script>
<script id="__ada" data-lazy data-handle="${encode(handle)}" src="${encode(config.supportChat.scriptUrl)}"
  onload="tell('listening')" onerror="tell('failed')"></script>
</body>
</html>`;
