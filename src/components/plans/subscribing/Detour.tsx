/*
 * Lays out a notice with a title, an optional text and one button. It knows nothing about
 * navigation: the caller's `onPress` decides where the button leads.
 */
import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { News } from '@/components/kit/notices/News';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';

interface Props {
  title: string;
  /**
   * Left out when undefined or empty. The `!!` matters, since React Native doesn't allow a bare
   * string inside a view.
   */
  text?: string;
  button: string;
  onPress: () => void;
}

/** Says why the sign-up can't go on from here, and leads to where it can. */
export const Detour = ({ title, text, button, onPress }: Props) => (
  <News says={title} style={tailwind('items-center px-6 py-10')}>
    <TitleText text={title} classes="text-lg text-center" />
    {!!text && <BaseText text={text} classes="text-sm text-center mt-2" />}
    <ButtonWithLogAnalyticsOnPress testID="sign-up-detour" buttonClasses="mt-6" onPress={onPress}>
      {button}
    </ButtonWithLogAnalyticsOnPress>
  </News>
);
