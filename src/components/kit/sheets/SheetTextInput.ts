/** Browsers make room for a keyboard by themselves, and the sheet's own field fails there. */
export { TextInput as SheetTextInput } from 'react-native';
