import { spawn, type ChildProcess } from 'node:child_process';
import { stripVTControlCharacters } from 'node:util';

// Programs always write in colour, so that what we read is the same in a window as in a pipe. Beside
// NO_COLOR, Node would warn.
const COLOURS = { FORCE_COLOR: '1', NO_COLOR: undefined };

/** What a program wrote, for people to read: its colours are for a window that shows them. */
export const readable = (output = ''): string =>
  process.stdout.isTTY && process.stdout.hasColors() ? output : stripVTControlCharacters(output);

const running = new Set<ChildProcess>();

/** Ends a program with us, also when we are stopped before our time. */
export function endWithUs(child: ChildProcess): void {
  running.add(child);
  child.once('exit', () => running.delete(child));
}
process.once('exit', () => running.forEach((child) => child.kill()));
process.once('SIGTERM', () => process.exit(1));

export type Outcome = { succeeded: boolean; output: string };

/** Runs a program to its end and keeps what it prints. */
export function run(
  program: string,
  args: readonly string[],
  settings: Readonly<Record<string, string>> = {},
): Promise<Outcome> {
  return new Promise((resolve) => {
    let output = '';
    const child = spawn(program, args, {
      env: { ...process.env, ...COLOURS, ...settings },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    endWithUs(child);
    const keep = (text: string) => {
      output += text;
    };
    child.stdout.setEncoding('utf8').on('data', keep);
    child.stderr.setEncoding('utf8').on('data', keep);
    child.on('error', (error) => keep(`${error.message}\n`));
    child.on('close', (code) => resolve({ succeeded: code === 0, output }));
  });
}
