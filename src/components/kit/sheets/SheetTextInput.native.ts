import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import type { TextInput } from 'react-native';

/**
 * A field inside a sheet: the sheet makes room for the keyboard. Its library types the reference to it
 * as if that were the component, and hands over the field.
 */
export const SheetTextInput = BottomSheetTextInput as unknown as typeof TextInput;
