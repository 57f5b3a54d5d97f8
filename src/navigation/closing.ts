import { CommonActions, type NavigationState } from '@react-navigation/native';

/** Takes these screens off their stack. Going back would close whatever has opened above them. */
export const closing =
  (...names: readonly string[]) =>
  (stack: NavigationState) => {
    const routes = stack.routes.filter(({ name }) => !names.includes(name));
    return CommonActions.reset({ ...stack, routes, index: routes.length - 1 });
  };
