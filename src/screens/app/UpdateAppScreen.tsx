import { useContext, useEffect } from 'react';
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Celebration } from '@/components/kit/drawings/Celebration';
import { VXLogo } from '@/components/kit/drawings/VXLogo';
import { BaseText } from '@/components/kit/text/BaseText';
import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { ModalPage } from '@/components/frames/ModalPage';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import { openExternalLink } from '@/navigation/openLink';
import { config } from '@/services/config';
import { device } from '@/services/device';
import { IS_IOS } from '@/services/device/platform';

/** Shown when the service no longer supports this version. The only way on is the store. */
export function UpdateAppScreen() {
  const { isShort } = useContext(DeviceInfoContext);
  // It stays for the rest of the run, and so does its hold on the back button.
  useEffect(() => {
    device.onBackPress(() => true);
  }, []);

  return (
    <SafeAreaView edges={['bottom']} style={tailwind('flex-1 bg-white')}>
      {/* As above tabs, the bar below is what keeps clear of the bottom edge. */}
      <ModalPage closeEnabled={false} isFullWidth scrollEnabled isReadOnly={isShort} hasTabs>
        <View style={tailwind('flex-grow items-center justify-center px-6')}>
          <VXLogo />
          <View style={tailwind(isShort ? '' : 'mt-4')}>
            <Celebration width={isShort ? 150 : undefined} />
          </View>
          <TitleText
            text={translate('updateAppScreen.title')}
            classes="text-2xl text-center mt-4"
          />
          <BaseText
            text={translate('updateAppScreen.description')}
            classes="text-base text-center mt-3"
            numberOfLines={0}
          />
        </View>
      </ModalPage>
      <View style={tailwind('border-t-1 border-separator px-4 py-4')}>
        <ButtonWithLogAnalyticsOnPress
          testID="update-app"
          isFullLength
          onPress={() => openExternalLink(IS_IOS ? config.appStoreLink : config.playStoreLink)}
        >
          {translate('updateAppScreen.btnTxt')}
        </ButtonWithLogAnalyticsOnPress>
      </View>
    </SafeAreaView>
  );
}
