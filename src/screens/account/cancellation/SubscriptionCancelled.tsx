import { useNavigation } from '@react-navigation/native';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { useEffect } from 'react';
import { View } from 'react-native';

import { Button } from '@/components/kit/buttons/Button';
import { Card } from '@/components/kit/layout/Card';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import { closing } from '@/navigation/closing';

/** Says that it is done. */
export function SubscriptionCancelled() {
  const navigation = useNavigation();

  // The way back no longer leads through the reasons to stay.
  useEffect(() => {
    navigation.dispatch(closing('CancelSubscriptionBenefits'));
  }, [navigation]);

  const close = () => {
    if (navigation.isFocused()) navigation.goBack();
  };

  return (
    <Card classes="py-6">
      <View role="alert" style={tailwind('items-center mb-6')}>
        <CircleCheck size={44} color={getColor('green')} />
        <TitleText
          role="heading"
          text={translate('cancelSubscriptionReasonsScreen.done.title')}
          classes="text-xl text-center mt-3"
        />
        <BaseText
          text={translate('cancelSubscriptionReasonsScreen.done.description')}
          classes="text-sm text-center mt-2"
        />
      </View>
      <Button testID="cancellation__close" isFullLength onPress={close}>
        {translate('buttons.close')}
      </Button>
    </Card>
  );
}
