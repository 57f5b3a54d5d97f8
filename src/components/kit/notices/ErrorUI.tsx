import { View } from 'react-native';

import translate from '@/i18n';
import { BaseText } from '../text/BaseText';
import { Button } from '../buttons/Button';
import { tailwind } from '../style';
import { TitleText } from '../text/TitleText';

/** Shown in place of the app after a crash; it can rely on nothing that the app provides. */
export function ErrorUI({ onReload }: { onReload?: () => void }) {
  return (
    <View style={tailwind('flex-1 flex-col items-center justify-center mx-4')}>
      <TitleText
        text={translate('errors.appCrash.title')}
        classes="text-base text-center"
        role="heading"
      />
      <BaseText
        text={translate('errors.appCrash.description')}
        classes="text-xs text-center mt-1 mb-4"
        numberOfLines={2}
      />
      <Button testID="reload-app" onPress={() => onReload?.()} buttonClasses="self-center px-8">
        Reload
      </Button>
    </View>
  );
}

/** @public */
export default ErrorUI;
