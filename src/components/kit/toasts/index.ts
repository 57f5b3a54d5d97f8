export {
  hideToast,
  showErrorToast,
  showInfoToast,
  showSuccessToast,
  showToast,
  tostOffsetValues,
  type ErrorToastOptions,
  type ToastType,
} from './showToast';
