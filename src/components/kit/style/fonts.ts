import regular from '@fontsource/poppins/files/poppins-latin-400-normal.woff2';
import medium from '@fontsource/poppins/files/poppins-latin-500-normal.woff2';
import bold from '@fontsource/poppins/files/poppins-latin-700-normal.woff2';

import { FACES } from './typeScale';

/**
 * The Latin letters alone: the phones' files are twenty times their size, and reading them would hold
 * up the first screen.
 */
const FILES = { [FACES.regular]: regular, [FACES.link]: medium, [FACES.bold]: bold };

/** Loads the three faces. Texts drawn before that show in the system's font. */
export async function loadFonts(): Promise<void> {
  const faces = Object.entries(FILES).map(
    ([family, address]) => new FontFace(family, `url("${address}")`, { display: 'swap' }),
  );
  for (const face of faces) document.fonts.add(face);
  await Promise.all(faces.map((face) => face.load()));
}
