// The page around the phone. It lives on the same address as the app and the local service, and tells
// the app everything through the app's own address: "/?language=fr&platform=ios&fontScale=1.5".

const form = document.querySelector('#switches');
const phone = document.querySelector('iframe');
const scenarios = document.querySelector('#scenarios');
const people = document.querySelector('#people');

const SWITCHES = ['language', 'platform', 'fontScale'];

const asked = new URLSearchParams(location.search);
for (const name of SWITCHES) {
  if (asked.has(name)) form.elements[name].value = asked.get(name);
}

function openApp() {
  // What else the address says about the phone stays as it is.
  for (const name of SWITCHES) asked.set(name, form.elements[name].value);
  history.replaceState(null, '', `?${asked}`);
  phone.src = `/?${asked}`;
}

/** Takes the app off the phone with all that it saved, as when somebody installs it anew. */
async function forgetApp() {
  phone.src = 'about:blank';
  await new Promise((resolve) => phone.addEventListener('load', resolve, { once: true }));
  localStorage.clear();
  for (const { name } of await indexedDB.databases()) indexedDB.deleteDatabase(name);
}

async function control(path, body) {
  const answer = await fetch(
    `/control/${path}`,
    body && { method: 'POST', body: JSON.stringify(body) },
  );
  if (!answer.ok) throw new Error(`The local service answered ${answer.status}.`);
  return answer.json();
}

async function begin(scenario) {
  await forgetApp();
  await control('scenario', { name: scenario });
  await showPeople();
  openApp();
}

const element = (tag, content = {}, ...children) => {
  const made = Object.assign(document.createElement(tag), content);
  made.append(...children);
  return made;
};

async function showScenarios() {
  const { name: current, all } = await control('scenario');
  for (const { name, about } of all) {
    const choice = {
      type: 'radio',
      name: 'scenario',
      value: name,
      defaultChecked: name === current,
    };
    scenarios.append(
      element(
        'label',
        {},
        element('input', choice),
        element('b', { textContent: name }),
        element('small', { textContent: about }),
      ),
    );
  }
  scenarios.hidden = false;
}

async function showPeople() {
  const known = (await control('customers')).filter(({ password }) => password);
  const copyButton = (text) => {
    const button = element('button', { type: 'button', textContent: text, title: 'Copy' });
    button.addEventListener('click', async () => {
      await navigator.clipboard.writeText(text);
      button.textContent = 'Copied';
      setTimeout(() => (button.textContent = text), 900);
    });
    return button;
  };
  people
    .querySelector('ul')
    .replaceChildren(
      ...known.map(({ email, password }) =>
        element('li', {}, copyButton(email), copyButton(password)),
      ),
    );
  people.hidden = known.length === 0;
}

form.addEventListener('change', ({ target }) => {
  if (target.name === 'scenario') void begin(target.value);
  else openApp();
});
document.querySelector('#restart').addEventListener('click', async () => {
  void begin((await control('scenario')).name);
});

const fit = () =>
  document.body.style.setProperty('--fit', Math.min(1, (innerHeight - 48) / 868).toFixed(3));
addEventListener('resize', fit);
fit();

openApp();
await showScenarios();
await showPeople();
