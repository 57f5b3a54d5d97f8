// Plays the chat provider's embed, as far as the app's page calls it. This runs in the browser.
(() => {
  // Has to be read at once: `document.currentScript` is null by the time a callback runs. Paths in
  // `post` are resolved against it, so `start` is looked for beside the script.
  const script = document.currentScript.src;

  const LABELS = {
    en: { message: 'Your message', send: 'Send', end: 'End chat', failed: 'Not sent. Try again.' },
    fr: {
      message: 'Votre message',
      send: 'Envoyer',
      end: 'Terminer le clavardage',
      failed: 'Message non envoyé. Réessayez.',
    },
  };

  const LOOK = `
    .chat { display: flex; flex-direction: column; height: 100%; color: #333; font: 15px/1.4 system-ui, sans-serif; }
    .chat [role=log] { display: flex; flex: 1; flex-direction: column; gap: 8px; padding: 16px; overflow-y: auto; }
    .chat p { align-self: start; max-width: 80%; margin: 0; padding: 10px 14px; border-radius: 16px; background: #f1efec; overflow-wrap: anywhere; }
    .chat .own { align-self: end; background: #00838d; color: white; }
    .chat .failed { align-self: end; padding: 0; background: none; color: #c81e46; }
    .chat form, .chat .offers { display: flex; gap: 8px; padding: 4px 16px; }
    .chat .offers { flex-wrap: wrap; }
    .chat input { flex: 1; min-width: 0; padding: 0 14px; border: 1px solid #b9b5af; border-radius: 22px; font: inherit; }
    .chat button { min-height: 44px; padding: 0 16px; border: 1px solid; border-radius: 22px; background: white; color: #00757e; font: inherit; cursor: pointer; }
    .chat .end { border: 0; text-decoration: underline; }
  `;

  // Sets properties, not attributes, so handlers can be given too. Texts go in as `textContent`,
  // which keeps markup in a message from being run.
  const make = (tag, fields) => Object.assign(document.createElement(tag), fields);

  // Empty until `start` is called, which the two setters and `post` rely on.
  let settings;

  async function post(path, text) {
    const { handle, language, metaFields, sensitiveMetaFields } = settings;
    const body = JSON.stringify({ handle, language, metaFields, sensitiveMetaFields, text });
    // A text body without a content type is sent as text/plain, which needs no preflight from a
    // page of another origin.
    const answer = await fetch(new URL(path, script), { method: 'POST', body });
    // `fetch` rejects for a failed connection but not for an error status; throwing here lets
    // `send` show both as not sent.
    if (!answer.ok) throw new Error(`The chat answered ${answer.status}`);
    return answer.json();
  }

  function draw(greeting) {
    const labels = LABELS[settings.language];
    const log = make('div', { role: 'log' });
    const offers = make('div', { className: 'offers' });
    const field = make('input', { ariaLabel: labels.message, placeholder: labels.message });
    const form = make('form');
    const end = make('button', { className: 'end', textContent: labels.end });

    const write = (textContent, className = '') => {
      log.append(make('p', { textContent, className }));
      log.scrollTop = log.scrollHeight;
    };
    const show = (reply) => {
      // Replaces the earlier offers, so a reply with an empty list leaves no buttons.
      offers.replaceChildren(
        ...reply.offers.map((text) =>
          make('button', { textContent: text, onclick: () => send(text) }),
        ),
      );
      write(reply.text);
    };
    const send = (text) => {
      write(text, 'own');
      // The writer's text is already in the log. On failure the offers stay in place and can be
      // pressed again.
      post('messages', text).then(show, () => write(labels.failed, 'failed'));
    };

    form.append(field, make('button', { textContent: labels.send }));
    // Both Enter and the send button end up here, as a button in a form submits it by default.
    // Without `preventDefault` the page would be loaded anew.
    form.onsubmit = (event) => {
      event.preventDefault();
      if (field.value.trim()) send(field.value);
      field.value = '';
    };
    end.onclick = () => settings.conversationEndCallback?.();

    const chat = make('div', { className: 'chat' });
    chat.append(make('style', { textContent: LOOK }), log, offers, form, end);
    // `parentElement` is the id of an element, which must exist by now.
    document.getElementById(settings.parentElement).append(chat);
    show(greeting);
  }

  window.adaEmbed = {
    async start(given) {
      // A copy, so that the setters don't change the page's own object.
      settings = { ...given };
      // Nothing is drawn before the greeting arrives. If that request fails, `start` rejects and
      // the ready callback isn't called.
      draw(await post('start'));
      settings.adaReadyCallback?.();
    },
    async setMetaFields(fields) {
      // Replaces the whole set without merging, and goes out with the next message.
      settings.metaFields = fields;
    },
    async setSensitiveMetaFields(fields) {
      settings.sensitiveMetaFields = fields;
    },
  };
})();
