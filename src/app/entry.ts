import 'expo';
import { Platform } from 'react-native';
import { start } from './start';

// A browser starts once the script has ended. For a stack trace that leads into the script's top
// level, as developer tools take them, it would read all of the script a second time.
if (Platform.OS === 'web') void Promise.resolve().then(() => start());
else start();
