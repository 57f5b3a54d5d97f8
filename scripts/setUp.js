import { installPackages } from './packages.js';
import { Problem } from './problem.js';

/** Brings the packages if they are missing. Takes a moment when all is in place. */
export async function setUp() {
  if (process.platform === 'win32') {
    throw new Problem('On Windows this runs inside WSL, from a clone made there.');
  }
  const major = Number(process.versions.node.split('.')[0]);
  if (major < 20) throw new Problem(`This needs Node 20 or later; here is ${process.version}.`);
  await installPackages();
}
