/*
 * Draws the browser's wallet button, a black `Pressable` that bears the wallet's name. The name is
 * settled once from `IS_IOS`, when the module loads, and is exported too. The caller decides the
 * corner radius, whether it is disabled and what a press does.
 */
import { Pressable, StyleSheet, Text } from 'react-native';

import { IS_IOS } from '../../device/platform';
import type { WalletButtonProps } from '../types';

export const WALLET_NAME = IS_IOS ? 'Apple Pay' : 'Google Pay';

export const WalletButton = ({ borderRadius, isDisabled, onPress }: WalletButtonProps) => (
  <Pressable
    role="button"
    testID="wallet-button"
    disabled={isDisabled}
    onPress={onPress}
    style={[styles.button, { borderRadius }]}
  >
    <Text style={styles.label}>{WALLET_NAME}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: { height: 50, alignItems: 'center', justifyContent: 'center', backgroundColor: 'black' },
  label: { color: 'white', fontSize: 18, fontWeight: '600' },
});
