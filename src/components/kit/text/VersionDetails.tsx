/*
 * Shows the app's name with its version, which is fetched once after mounting; until then the
 * version is empty.
 */
import { useEffect, useState } from 'react';

import translate from '@/i18n';
import { device } from '@/services/device';
import { BaseText } from './BaseText';

/** Says which version is installed, for people who write to support. */
export function VersionDetails() {
  const [version, setVersion] = useState('');

  useEffect(() => {
    // Keeps an answer that comes after unmounting from setting state.
    let isShown = true;
    // Version 2.4 with build 17 reads "2.4.17".
    void Promise.all([device.getVersion(), device.getBuildNumber()]).then((parts) => {
      if (isShown) setVersion(parts.join('.'));
    });
    return () => {
      isShown = false;
    };
  }, []);

  return (
    <BaseText
      text={`${translate('profileScreen.appName')} ${version} `}
      classes="text-xs text-grey-dark text-center"
    />
  );
}
