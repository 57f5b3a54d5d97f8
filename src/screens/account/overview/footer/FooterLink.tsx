/*
 * Draws one footer link with an optional icon and picks how a press is handled. targetOf sorts the
 * address into three cases: a page of our own site goes to OpenWebViewTextButton with its
 * completed address, an outside address is passed to openContentLink on press, and a link that
 * leads nowhere still shows its text, but pressing it does nothing.
 */
import { Image } from 'expo-image';
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { openContentLink } from '@/navigation/openLink';
import type { Link } from '@/services/content';
import { withScheme } from '@/services/images';
import { OpenWebViewTextButton } from '@/components/content/links/OpenWebViewButton';
import { TextLink } from '@/components/content/links/TextLink';
import { targetOf } from './footerLinks';

export function FooterLink({ url, text, icon }: Link) {
  // Without a text nothing is drawn, not even the icon, which is hidden from screen readers and so
  // couldn't name the link.
  if (!text) return null;
  // A missing url becomes an empty string, which targetOf answers with "nowhere".
  const target = targetOf(url ?? '');
  // Aligns a second line with the first, beside the icon.
  const textClasses = icon?.url ? '' : 'text-center';
  return (
    <View style={tailwind('flex-row items-center justify-center gap-2')}>
      {!!icon?.url && (
        <Image
          // An SVG, which is sharp in any size.
          source={withScheme(icon.url)}
          accessibilityLabel=""
          aria-hidden
          contentFit="contain"
          style={tailwind('w-5 h-5')}
        />
      )}
      {target.opens === 'in the app' ? (
        <OpenWebViewTextButton
          testID={`footer-${text}__webview-pressable-text`}
          URL={target.address}
          pageTitle={text}
          text={text}
          textClasses={textClasses}
        />
      ) : (
        <TextLink
          testID={`footer-${text}__external-link-pressable-text`}
          text={text}
          textClasses={textClasses}
          onPress={() => target.opens === 'outside' && openContentLink(target.address)}
        />
      )}
    </View>
  );
}
