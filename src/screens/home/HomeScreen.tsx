import { View } from 'react-native';

import { DynamicSignupScreen } from '@/components/auth/DynamicSignupScreen';
import { MainPage } from '@/components/frames/MainPage';
import { tailwind } from '@/components/kit/style';
import { useIsEligibleForReactivation } from '@/hooks/upsell';
import { useUserAnonymous } from '@/hooks/user';
import { UnbuiltPage } from '@/screens/Unbuilt';
import { RatingPrompt } from './rating/RatingPrompt';
import { OneClickReactivation } from './reactivation/OneClickReactivation';

/** Guests are invited to a plan; former subscribers to theirs; what others see here is not built yet. */
export function HomeScreen() {
  const isEligibleForReactivation = useIsEligibleForReactivation();
  if (useUserAnonymous() !== false) return <DynamicSignupScreen code="shop" />;
  return (
    <>
      {isEligibleForReactivation ? (
        <MainPage testID="home-screen" headerVisible={false}>
          <View style={tailwind('p-4')}>
            <OneClickReactivation testID="reactivation-upsell" />
          </View>
        </MainPage>
      ) : (
        <UnbuiltPage />
      )}
      <RatingPrompt />
    </>
  );
}
