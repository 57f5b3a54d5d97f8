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
  // Replaced, or the browser's back button would lead through the phone's earlier pages.
  phone.contentWindow.location.replace(`/?${asked}`);
}

/** Who logs in as soon as the app is there. */
let expected;

/** Takes the app off the phone with all that it saved, as when somebody installs it anew. */
async function forgetApp() {
  expected = undefined;
  phone.contentWindow.location.replace('about:blank');
  await new Promise((resolve) => phone.addEventListener('load', resolve, { once: true }));
  localStorage.clear();
}

async function control(path, body) {
  const answer = await fetch(
    `/control/${path}`,
    body && { method: 'POST', body: JSON.stringify(body) },
  );
  if (!answer.ok) throw new Error(`The local service answered ${answer.status}.`);
  return answer.json();
}

const showWorld = () => Promise.all([showScenarios(), showPeople()]);

/** Opens the app as somebody's who has it for the first time, in the world of the service. */
async function openAnew(scenario) {
  await forgetApp();
  if (scenario) await control('scenario', { name: scenario });
  await showWorld();
  openApp();
}

const element = (tag, content = {}, ...children) => {
  const made = Object.assign(document.createElement(tag), content);
  made.append(...children);
  return made;
};

async function showScenarios() {
  const { name: current, all } = await control('scenario');
  if (scenarios.hidden) {
    const choices = all.map(({ name, about }) =>
      element(
        'label',
        {},
        element('input', { type: 'radio', name: 'scenario', value: name }),
        element('b', { textContent: name }),
        element('small', { textContent: about }),
      ),
    );
    scenarios.querySelector('div').append(...choices);
    scenarios.hidden = false;
  }
  form.elements.scenario.value = current;
  scenarios.querySelector('label:has(:checked)')?.scrollIntoView({ block: 'nearest' });
}

async function showPeople() {
  const known = (await control('customers')).filter(({ password }) => password);
  people.querySelector('ul').replaceChildren(
    ...known.map((person) => {
      const button = element('button', { type: 'button', textContent: person.email });
      button.addEventListener('click', () => void logIn(person));
      return element('li', {}, button, element('small', { textContent: person.password }));
    }),
  );
  people.hidden = known.length === 0;
}

async function logIn(person) {
  // Whoever was logged in is gone with it.
  await forgetApp();
  openApp();
  expected = person;
}

/** Fills in the log-in page. The app sends a password that appears at once, as from a password manager. */
function helpLogIn() {
  if (!expected) return;
  const { document: page, openRoute } = phone.contentWindow;
  const field = page.querySelector('[type=password]');
  if (field) {
    field.setRangeText(expected.password);
    field.dispatchEvent(new Event('input', { bubbles: true }));
    expected = undefined;
  } else if (page.querySelector('[role=tab]')) {
    openRoute('Login', { email: expected.email });
  }
}
setInterval(helpLogIn, 100);

form.addEventListener('change', ({ target }) => {
  if (target.name === 'scenario') void openAnew(target.value);
  else openApp();
});
document.querySelector('#restart').addEventListener('click', () => {
  void openAnew(form.elements.scenario.value);
});

// The page with the controls says what it changed.
new BroadcastChannel('controls').addEventListener('message', ({ data }) => {
  if (data === 'scenario') void openAnew();
  if (data === 'clock') openApp();
});

// Another tab may have chosen a scenario or a new password.
document.addEventListener('visibilitychange', () => document.hidden || void showWorld());

openApp();
await showWorld();
