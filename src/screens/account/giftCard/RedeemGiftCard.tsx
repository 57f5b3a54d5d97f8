import { View } from 'react-native';
import { Field, Form } from 'react-final-form';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { Input } from '@/components/kit/inputs/Input';
import { Card } from '@/components/kit/layout/Card';
import { NewsText } from '@/components/kit/notices/News';
import { Loading } from '@/components/kit/overlays/Loading';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAppStore } from '@/hooks/store';
import translate from '@/i18n';
import { mayHaveArrived } from '@/state/apiErrors';
import { STATES, type Failure, type RequestState } from '@/state/contract';
import { clearGiftCardError, fetchGiftCard, setGiftCardError } from '@/state/giftCard/actions';

interface Props {
  giftCardError?: Failure | null;
  formState: RequestState;
}

interface Values {
  giftCardCode?: string;
}

const validate = ({ giftCardCode }: Values): Values =>
  giftCardCode?.trim() ? {} : { giftCardCode: translate('errors.giftCardError') };

/** Only a refusal says something about the code: nobody should throw a good card away. */
const explain = (failure: Failure): string =>
  translate(mayHaveArrived(failure) ? 'errors.generic-error.title' : 'errors.giftCardError');

export function RedeemGiftCard({ giftCardError, formState }: Props) {
  const { dispatch, getState } = useAppStore();

  const redeem = ({ giftCardCode }: Values) => {
    const { giftCardReducer, userReducer } = getState();
    // The keyboard's own key is not covered by the spinner.
    if (giftCardReducer.state === STATES.FETCHING) return;
    const userId = userReducer.user?.id;
    dispatch(clearGiftCardError());
    dispatch(
      userId ? fetchGiftCard(giftCardCode, userId) : setGiftCardError({ hasRequiredParams: false }),
    );
  };

  return (
    <Form<Values> onSubmit={redeem} validate={validate}>
      {({ handleSubmit, valid }) => (
        <Card classes="py-5">
          <TitleText
            role="heading"
            text={translate('profileScreen.title.giftcard')}
            classes="text-lg mb-2"
          />
          <Field<string> name="giftCardCode">
            {(field) => (
              <Input
                {...field}
                placeholder={translate('coupon.giftCardPlaceholder')}
                onSubmitEditing={() => void handleSubmit()}
              />
            )}
          </Field>
          {giftCardError && valid && (
            <NewsText text={explain(giftCardError)} classes="text-red-500 mt-1" />
          )}
          <View style={tailwind('flex-row mt-5')}>
            <Loading status={formState} loaderSize="small" classes="rounded-full">
              <ButtonWithLogAnalyticsOnPress
                testID="redeem-giftcard"
                isFullLength
                onPress={() => void handleSubmit()}
              >
                {translate('buttons.redeem')}
              </ButtonWithLogAnalyticsOnPress>
            </Loading>
          </View>
        </Card>
      )}
    </Form>
  );
}
