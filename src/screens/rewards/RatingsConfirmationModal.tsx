/*
 * Thanks the customer in an overlay on top of the page that was open before. The overlay's own
 * closing and the button share one function, which goes back and then clears the ratings in the
 * store.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { Button } from '@/components/kit/buttons/Button';
import { Celebration } from '@/components/kit/drawings/Celebration';
import { OverlayContentContainer } from '@/components/kit/overlays/OverlayContentContainer';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAppDispatch } from '@/hooks/store';
import translate from '@/i18n';
import { resetRatings } from '@/state/rating/actions';

/** Thanks for ratings that the service has taken. */
export function RatingsConfirmationModal() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  // Focus is read at the moment of the press, not when the modal was drawn. The first press finds
  // the modal focused and closes it; one that comes after focus has moved on returns early, so it
  // neither goes back again nor repeats the reset.
  const close = () => {
    // A second press while it fades must not close the page beneath as well.
    if (!navigation.isFocused()) return;
    // The reset stands behind the guard with this call, so only a press that closes the modal
    // clears the ratings.
    navigation.goBack();
    dispatch(resetRatings());
  };
  return (
    <OverlayContentContainer
      showDarkOverlay
      onOverlayClose={close}
      closeButtonTestID="ratings-confirmation-modal__close"
      containerStyles="px-4"
      classes="gap-3 px-6"
    >
      <View style={tailwind('items-center')}>
        <Celebration width={200} />
      </View>
      <TitleText
        role="heading"
        text={translate('ratings.thankYou.title')}
        classes="text-xl text-center"
      />
      <BaseText
        text={translate('ratings.thankYou.subTitle')}
        numberOfLines={10}
        classes="text-sm text-grey-dark text-center"
      />
      <Button
        testID="ratings-confirmation-button"
        isFullLength
        buttonClasses="mt-2"
        onPress={close}
      >
        {translate('confirmationModal.buttonCTA')}
      </Button>
    </OverlayContentContainer>
  );
}
