/** A toast that is asked for where no component is at hand: in a middleware, after a failed request. */
export interface ToastOrder {
  /** "spoken" is for what the screen shows by itself: only a screen reader says it. */
  type: 'success' | 'error' | 'info' | 'spoken';
  /** Without a text, an error toast says that something went wrong. */
  text?: string;
  position?: 'top' | 'bottom';
}

type ToastHost = (order: ToastOrder) => void;

let host: ToastHost | undefined;

export const toast = {
  show(order: ToastOrder): void {
    host?.(order);
  },
  /** The host that draws toasts gets the orders until it calls the function that it gets back. */
  takeOrders(newHost: ToastHost): () => void {
    host = newHost;
    return () => {
      if (host === newHost) host = undefined;
    };
  },
};
