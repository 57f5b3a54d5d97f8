import { useNavigation, useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { DeliveryTruck } from '@/components/kit/drawings/DeliveryTruck';
import { BackButton } from '@/components/kit/buttons/BackButton';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';

/** Stands in for a page that is not built yet: it says which route it is and leads back. */
export function UnbuiltPage() {
  return (
    <View style={tailwind('flex-1 items-center justify-center bg-white')}>
      <RouteName />
    </View>
  );
}

/** The same for a modal, which leaves the page beneath in sight. */
export function UnbuiltModal() {
  return (
    <View style={[tailwind('flex-1 items-center justify-center'), SHADE]}>
      <View style={tailwind('items-center bg-white rounded-xl p-6')}>
        <RouteName />
      </View>
    </View>
  );
}

function RouteName() {
  const { name } = useRoute();
  const navigation = useNavigation();
  return (
    <>
      <DeliveryTruck />
      <TitleText text={name} classes="text-lg mt-4 mb-2" role="heading" />
      {navigation.canGoBack() && <BackButton />}
    </>
  );
}

const SHADE = { backgroundColor: 'rgba(0, 0, 0, 0.5)' };
