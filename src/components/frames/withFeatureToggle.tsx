import type { ComponentType } from 'react';
import { useRemoteConfigValue } from '@/hooks/remoteConfig';
import type { RemoteConfigKey } from '@/state/remoteConfig/keys';

/** Draws the component, with the remote value as `configValue`, only while that value is on. */
export function withFeatureToggle<Props extends object>(
  key: RemoteConfigKey,
  Component: ComponentType<Props & { configValue: number }>,
) {
  return function FeatureToggle(props: Props) {
    const configValue = useRemoteConfigValue(key);
    return configValue ? <Component {...props} configValue={configValue} /> : null;
  };
}
