import { UnbuiltPage } from '@/screens/Unbuilt';

export function RecipeScreen() {
  return <UnbuiltPage />;
}
