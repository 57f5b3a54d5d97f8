// Of Expo's runtime the first script needs what fetches the others. The rest comes with the screens.
import 'expo/build/async-require/index';
