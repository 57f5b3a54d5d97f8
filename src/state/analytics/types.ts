import type { ActionOf, ActionType, StoreAccess } from '../contract';

/** What is sent for an action, once the slices have taken it. A type has one handler in all. */
export type Handlers = {
  readonly [T in ActionType]?: (
    action: ActionOf<T>,
    store: StoreAccess,
  ) => Promise<unknown> | undefined;
};
