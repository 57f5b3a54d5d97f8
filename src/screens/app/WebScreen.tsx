import { useRoute, type RouteProp } from '@react-navigation/native';
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import type { RootParams } from '@/navigation/routes';
import { Web } from './Web';

/** A page of the service's web site, inside the app. */
export function WebScreen() {
  const { params = {} } = useRoute<RouteProp<RootParams, 'WebView'>>();
  return (
    <SecondaryPage title={params.title} isScrollView={false} isFullWidth>
      <Web {...params} />
    </SecondaryPage>
  );
}
