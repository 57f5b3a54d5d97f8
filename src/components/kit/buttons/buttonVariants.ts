/**
 * Gives the classes of a button and of its text by variant and by whether it is pressed. Both maps
 * are records over the keys of `VARIANTS`, so a new variant does not compile until each has an
 * entry for it.
 */
export const VARIANTS = {
  PRIMARY: 'PRIMARY',
  SECONDARY: 'SECONDARY',
  GREY: 'GREY',
  DISABLED: 'DISABLED',
} as const;

export type ButtonVariant = keyof typeof VARIANTS;

type ClassesByPress = Record<ButtonVariant, (isPressed: boolean) => string>;

export const variantsToStylesButtonMap: ClassesByPress = {
  PRIMARY: (isPressed) =>
    isPressed
      ? 'bg-teal-dark border border-teal-dark text-center'
      : 'bg-teal border border-teal text-center',
  SECONDARY: (isPressed) =>
    isPressed ? 'bg-white border border-teal-dark' : 'bg-white border border-teal',
  // Looks the same pressed or not.
  GREY: () => 'bg-grey',
  DISABLED: () => 'bg-gray-400',
};

export const variantsToStylesTextMap: ClassesByPress = {
  PRIMARY: () => 'text-white',
  SECONDARY: (isPressed) => (isPressed ? 'text-teal-dark' : 'text-teal'),
  GREY: (isPressed) => (isPressed ? 'text-grey' : 'text-grey-dark'),
  DISABLED: () => 'text-grey-dark',
};
