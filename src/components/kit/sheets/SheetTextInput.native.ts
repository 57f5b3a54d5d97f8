/** A field inside a sheet: the sheet makes room for the keyboard. */
export { BottomSheetTextInput as SheetTextInput } from '@gorhom/bottom-sheet';
