import { readable, run } from './command.ts';

const contentTypes = run('jest', ['services/content/queries', '-t', 'the types hold'], {
  WRITE_CONTENT_TYPES: '1',
});
// One after the other: both write the same files.
const fixed = await run('oxlint', ['--fix', '--deny-warnings']);
const formatted = await run('prettier', ['--write', '--log-level=warn', '.']);

// What no tool can mend is told as `npm test format` tells it.
for (const { succeeded, output } of [await contentTypes, fixed, formatted]) {
  if (succeeded) continue;
  console.error(readable(output));
  process.exitCode = 1;
}
