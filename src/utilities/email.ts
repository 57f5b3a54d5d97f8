const word = "[a-z0-9!#$%&'*+/=?^_`{|}~-]+";
const label = '[a-z0-9](?:[a-z0-9-]*[a-z0-9])?';
const escaped = '\\\\[^\\r\\n\\u0080-\\uffff]';
const quoted = `"(?:[^\\t\\n\\r "\\\\\\u0080-\\uffff]|${escaped})*"`;

const byte = '(?:25[0-5]|2[0-4]\\d|1\\d\\d|[1-9]?\\d)';
const tagged = `[a-z0-9-]*[a-z0-9]:(?:[^\\t\\n\\r \\]\\\\\\u0080-\\uffff]|${escaped})+`;
const literal = `\\[(?:${byte}\\.){3}(?:${byte}|${tagged})\\]`;

const pattern = `(?:${word}(?:\\.${word})*|${quoted})@(?:(?:${label}\\.)+${label}|${literal})`;
const address = new RegExp(pattern, 'i');
const wholeAddress = new RegExp(`^${pattern}$`, 'i');

/** Whether an e-mail address stands anywhere in the text. */
export const isValidEmail = (text = ''): boolean => address.test(text);

/** Whether the text is one e-mail address and nothing else: for what mail is sent to. */
export const isWholeEmail = (text: string): boolean => wholeAddress.test(text);
