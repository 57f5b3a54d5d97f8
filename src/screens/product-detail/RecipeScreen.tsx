import { UnbuiltPage } from '../Unbuilt';

export function RecipeScreen() {
  return <UnbuiltPage />;
}
