/** The page beneath stays drawn, and the modal fades in over it. */
export const transparentModal = {
  presentation: 'transparentModal',
  animation: 'fade',
} as const;
