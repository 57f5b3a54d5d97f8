export { showInfoToast, showToast, type ErrorToastOptions, type ToastType } from './showToast';
