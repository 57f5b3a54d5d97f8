/*
 * Prepares the customer for the phone's question about notifications, then has it asked. The
 * button starts the one path through the screen: it waits for the request to end and then closes.
 * The switch has a state of its own that this path doesn't read, while the loading overlay follows
 * the permission state in the store.
 */
import { useContext, useState } from 'react';
import { Switch, View } from 'react-native';
import { VXLogo } from '@/components/kit/drawings/VXLogo';
import { BaseText } from '@/components/kit/text/BaseText';
import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { Card } from '@/components/kit/layout/Card';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Loading } from '@/components/kit/overlays/Loading';
import { Page } from '@/components/frames/Page';
import { getColor, tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useCloseScreen } from '@/hooks/useCloseScreen';
import translate from '@/i18n';
import { askForNotifications } from '@/state/user/notifications/askForNotifications';

/** Asks a subscriber to let us send notifications. */
export function EnablePermissionsScreen() {
  // Handed on to askForNotifications, which is called directly and not dispatched itself.
  const dispatch = useAppDispatch();
  const close = useCloseScreen();
  // Undefined as long as the store holds no permission state. The overlay gets it unchanged.
  const status = useAppSelector((state) => state.userReducer.notificationPermission?.state);
  // When set, the description is one size smaller. It may take as many lines as it needs, so that
  // nothing is cut off.
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  // The switch is controlled, so without this state it would jump back after each touch.
  const [isOn, setIsOn] = useState(true);

  // The wait has to come before closing, or the screen would be gone while the request is still
  // running. What the request returns isn't looked at, so the screen closes after a refusal that
  // is returned as well as after a consent.
  const finish = async () => {
    // Whatever the switch says: it only shows what the phone is about to ask.
    await askForNotifications(dispatch);
    close();
  };

  // THUMB is declared below the component. That works because it is read while rendering, when the
  // whole module has been evaluated.
  return (
    <Loading status={status} classes="rounded-none">
      <Page scrollViewContentContainerStyles="justify-center">
        <View style={tailwind('items-center px-4')}>
          <VXLogo />
          <TitleText
            text={translate('permissionsScreen.title')}
            classes="text-xl text-center mt-8"
          />
          <BaseText
            text={translate('permissionsScreen.description')}
            classes={`${hasActiveZoomText ? 'text-xs' : 'text-sm'} text-center mt-3 mb-6`}
            numberOfLines={0}
          />
        </View>
        <Card classes="flex-row items-center justify-between py-4">
          <BaseText
            text={translate('permissionsScreen.enableNotification')}
            classes="text-base flex-1"
          />
          <Switch
            accessibilityLabel={translate('permissionsScreen.enableNotification')}
            value={isOn}
            onValueChange={setIsOn}
            trackColor={{ true: getColor('teal') }}
            {...THUMB}
          />
        </Card>
        <View style={tailwind('mt-8')}>
          <ButtonWithLogAnalyticsOnPress
            testID="enable-permissions"
            variant="SECONDARY"
            onPress={finish}
            isFullLength
          >
            {translate('permissionsScreen.buttonCTA')}
          </ButtonWithLogAnalyticsOnPress>
        </View>
      </Page>
    </Loading>
  );
}

/** Android and browsers would choose a green of their own; the browser asks for it by another name. */
const THUMB = { thumbColor: getColor('white'), activeThumbColor: getColor('white') };
