import { act, render } from '@testing-library/react-native';

import { startLocalService } from '@/testing/localService';

declare global {
  /** Whether the build under test has the settings of the vendors. */
  var hasVendors: boolean;
  var compiledCalls: { call: string; args: unknown[] }[];
  var compiledEvents: Record<string, (event: object) => void>;
}

/** The app goes on by itself between the steps of a test, as it does on a phone. */
const IS_ABOUT_THE_TEST = /not wrapped in act|overlapping act|not configured to support act/;

/** A busy machine can take longer to draw the first page than the app waits for this answer. */
const IS_ABOUT_THE_MACHINE = /The version service did not answer in time/;

/** The payment library warns of its own imports, and a build without it reports that it can't start it. */
const IS_ABOUT_THE_PAYMENT_LIBRARY = hasVendors
  ? /^Deep imports .* Source: \S*\/stripe-react-native\//
  : /^Starting the payment provider Error: This build was made without/;

const NO_PROBLEMS = [IS_ABOUT_THE_TEST, IS_ABOUT_THE_MACHINE, IS_ABOUT_THE_PAYMENT_LIBRARY];

/** Other content services than the local one give the addresses of their pictures without "https:". */
async function withBareAddresses(answer: Response): Promise<Response> {
  if (!answer.url.includes('/content/')) return answer;
  const text = (await answer.text()).replace(/"http:(?=[^"]+\/images\/)/g, '"');
  return new Response(text, answer);
}

/** Starts the app as a phone does, against a local service of its own. */
export async function openApp(scenario: string) {
  const service = await startLocalService(scenario);
  process.env.EXPO_PUBLIC_LOCAL_SERVICE_PORT = service.port;

  const problems: string[] = [];
  const note = (...words: unknown[]) => {
    const problem = words.map((each) => (each instanceof Error && each.stack) || each).join(' ');
    if (NO_PROBLEMS.some((pattern) => pattern.test(problem))) return;
    problems.push(problem.slice(0, 800));
  };
  jest.spyOn(console, 'error').mockImplementation(note);
  jest.spyOn(console, 'warn').mockImplementation(note);

  let requestsUnderWay = 0;
  let requestsMade = 0;
  const { fetch: send } = global;
  global.fetch = (...request) => {
    requestsMade += 1;
    requestsUnderWay += 1;
    return send(...request)
      .then(withBareAddresses)
      .finally(() => (requestsUnderWay -= 1));
  };

  // Only now: the app reads its settings when it is loaded.
  const {
    crashReporter,
  }: typeof import('@/services/crashReporter') = require('@/services/crashReporter');
  jest.spyOn(crashReporter, 'recordError').mockImplementation((error, name) => note(name, error));
  require('@/app/entry');
  const { App }: typeof import('@/app/App') = require('@/app/App');
  const { store }: typeof import('@/store/store') = require('@/store/store');
  const {
    navigationRef,
  }: typeof import('@/navigation/navigationRef') = require('@/navigation/navigationRef');
  let { unmount } = await render(<App />);

  return {
    store,
    navigationRef,
    address: `http://localhost:${service.port}`,
    /** The errors, warnings and crash reports since the last look. */
    takeProblems: () => problems.splice(0),
    /** Until all that was asked for has come and been drawn, and nothing more is asked for. */
    async comeToRest() {
      for (let before = -1; requestsUnderWay > 0 || requestsMade > before;) {
        before = requestsMade;
        await letRun(100);
      }
    },
    /** As Android does: what has been loaded goes on, and the new window comes before the old one ends. */
    async drawAnew() {
      const endOldWindow = unmount;
      ({ unmount } = await render(<App />));
      await endOldWindow();
    },
    async close() {
      // What is under way comes to rest while the tests still stand; nothing new is answered.
      global.fetch = () => new Promise(() => {});
      await letRun(1_500);
      await unmount();
      service.stop();
    },
  };
}

export type OpenApp = Awaited<ReturnType<typeof openApp>>;

/** Lets the app do what it does by itself. */
export const letRun = (milliseconds: number) =>
  act(() => new Promise<void>((resolve) => setTimeout(resolve, milliseconds)));
