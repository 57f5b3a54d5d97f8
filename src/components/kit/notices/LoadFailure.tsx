/*
 * Joins a title, a text and a button into one announced notice; trying again is left to the
 * caller.
 */
import translate from '@/i18n';
import { BaseText } from '../text/BaseText';
import { ButtonWithLogAnalyticsOnPress } from '../buttons/Button';
import { News } from './News';
import { tailwind } from '../style';
import { TitleText } from '../text/TitleText';

interface Props {
  /**
   * Has to start the load anew and take this notice away, as `lazyModule` does by clearing its
   * failure.
   */
  onRetry: () => void;
  /**
   * Left out, the general wording is translated at each render.
   */
  title?: string;
  text?: string;
}

/** Stands where something could not be loaded: says so and offers to try again. */
export function LoadFailure({
  onRetry,
  title = translate('failure.pageTitle'),
  text = translate('failure.pageText'),
}: Props) {
  return (
    <News
      says={`${title}\n${text}`}
      style={tailwind('flex-1 items-center justify-center px-4 py-8')}
    >
      <TitleText text={title} classes="text-lg text-center" />
      <BaseText text={text} classes="text-sm text-center mt-2 mb-6" />
      <ButtonWithLogAnalyticsOnPress testID="try-again" onPress={onRetry}>
        {translate('failure.tryAgain')}
      </ButtonWithLogAnalyticsOnPress>
    </News>
  );
}
