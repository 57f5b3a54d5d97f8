/** Takes away what Node has and the phones' engine lacks, so that a use of it fails here first. */
const LACKING = [
  [global, ['localStorage']],
  [Array.prototype, ['toSorted']],
  [Array, ['fromAsync']],
  [RegExp, ['escape']],
  [
    Intl,
    ['PluralRules', 'RelativeTimeFormat', 'ListFormat', 'Segmenter', 'DisplayNames', 'Locale'],
  ],
  // It is there, but on iPhones it gives its parts the wrong names.
  [Intl.DateTimeFormat.prototype, ['formatToParts']],
  [Intl.NumberFormat.prototype, ['formatToParts']],
];

for (const [owner, names] of LACKING) {
  for (const name of names) delete owner[name];
}

const FLAGS_OF_HERMES = /^[dgimsuy]*$/;

global.RegExp = new Proxy(RegExp, {
  construct(target, [pattern, flags], kind) {
    if (!FLAGS_OF_HERMES.test(flags ?? '')) throw new SyntaxError(`Invalid flags: ${flags}`);
    return Reflect.construct(target, [pattern, flags], kind);
  },
});
