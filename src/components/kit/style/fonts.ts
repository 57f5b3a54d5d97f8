import { Poppins_400Regular } from '@expo-google-fonts/poppins/400Regular';
import { Poppins_500Medium } from '@expo-google-fonts/poppins/500Medium';
import { Poppins_700Bold } from '@expo-google-fonts/poppins/700Bold';

import { FACES } from './typeScale';

/** In the browser's build a file stands for its address. */
const FILES = {
  [FACES.regular]: Poppins_400Regular,
  [FACES.link]: Poppins_500Medium,
  [FACES.bold]: Poppins_700Bold,
};

/** Loads the three faces. Texts drawn before that show in the system's font. */
export async function loadFonts(): Promise<void> {
  const faces = Object.entries(FILES).map(
    ([family, address]) => new FontFace(family, `url("${address}")`, { display: 'swap' }),
  );
  for (const face of faces) document.fonts.add(face);
  await Promise.all(faces.map((face) => face.load()));
}
