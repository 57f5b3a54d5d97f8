import { Poppins_400Regular } from '@expo-google-fonts/poppins/400Regular';
import { Poppins_500Medium } from '@expo-google-fonts/poppins/500Medium';
import { Poppins_700Bold } from '@expo-google-fonts/poppins/700Bold';
import { loadAsync } from 'expo-font';

import { FACES } from './typeScale';

/** Loads the three faces. Texts drawn before that show in the system's font. */
export const loadFonts = () =>
  loadAsync({
    [FACES.regular]: Poppins_400Regular,
    [FACES.link]: Poppins_500Medium,
    [FACES.bold]: Poppins_700Bold,
  });
