/*
 * Turns the description of a web page into a press that navigates to the route "WebView". The
 * button component works out the route's parameters and passes its open function to its own
 * button, or to a control that the caller renders. The text link is such a control, so both forms
 * share one check of the address.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useContext, type ReactNode } from 'react';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { TextLink } from './TextLink';
import { webViewParamsOf, type WebPage } from './webPage';

interface Props extends WebPage {
  classes?: string;
  /** Another control than the "View Invoice" button. */
  renderButtonComponent?: (open: () => void) => ReactNode;
}

/** Opens a web page inside the app. */
export function OpenWebViewButton({ classes, renderButtonComponent, ...page }: Props) {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const { hasActiveZoomText } = useContext(DeviceInfoContext);
  // Undefined without an http or https address. With no URL, the body "redirect_uri=/en/orders"
  // gives the client area's address followed by "/en/orders".
  const params = webViewParamsOf(page);
  const open = () => {
    // A control of the caller's is not told that there is no page, so its press has to end here
    // without effect.
    if (params) navigation.navigate('WebView', params);
  };
  // The standard button also appears when the caller's function returns null or undefined.
  return (
    renderButtonComponent?.(open) ?? (
      <ButtonWithLogAnalyticsOnPress
        testID="open-webview-button"
        isSmall={!hasActiveZoomText}
        isDisabled={!params}
        buttonClasses={classes}
        onPress={open}
      >
        {translate('buttons.viewInvoice')}
      </ButtonWithLogAnalyticsOnPress>
    )
  );
}

interface TextProps extends WebPage {
  text?: string;
  accessibilityLabel?: string;
  classes?: string;
  textClasses?: string;
  testID?: string;
}

/** The same as an underlined text. */
export function OpenWebViewTextButton({
  text,
  accessibilityLabel,
  classes,
  textClasses,
  testID,
  ...page
}: TextProps) {
  const link = (open: () => void) => (
    <TextLink
      text={text}
      accessibilityLabel={accessibilityLabel}
      classes={classes}
      textClasses={textClasses}
      testID={testID}
      onPress={open}
    />
  );
  return <OpenWebViewButton {...page} renderButtonComponent={link} />;
}
