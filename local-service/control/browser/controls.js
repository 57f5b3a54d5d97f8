// Each form says where it goes; its buttons and lists hold their part of the message as JSON.
const others = new BroadcastChannel('controls');

document.addEventListener('submit', async (event) => {
  event.preventDefault();
  const { action, dataset } = event.target;
  const sent = new FormData(event.target, event.submitter);
  const parts = sent.getAll('json').map((text) => JSON.parse(text));
  sent.delete('json');
  const isEnd = event.submitter.dataset.method === 'DELETE';
  const answer = await fetch(action, {
    method: isEnd ? 'DELETE' : 'POST',
    body: isEnd ? undefined : JSON.stringify(Object.assign(Object.fromEntries(sent), ...parts)),
  });
  if (!answer.ok) alert('The local service did not take that.');
  // The frame around the app shows the new world at once.
  if (dataset.tells) others.postMessage(dataset.tells);
  await refresh();
});

/** Takes over what has changed, and leaves alone what the person is filling in. */
async function refresh() {
  const page = await (await fetch('/control')).text();
  const fresh = new DOMParser().parseFromString(page, 'text/html');
  for (const part of document.querySelectorAll('[data-live]')) {
    const now = fresh.getElementById(part.id);
    if (now && now.innerHTML !== part.innerHTML) part.replaceWith(now);
  }
}

setInterval(() => document.hidden || refresh().catch(() => {}), 2000);
