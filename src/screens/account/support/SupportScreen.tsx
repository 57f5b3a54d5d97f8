import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { ModalCloseButton } from '@/components/kit/buttons/ModalCloseButton';
import { useAppStore } from '@/hooks/store';
import translate from '@/i18n';
import { fetchExtraUserInfo } from '@/state/user/actions';
import { fetchUserAtHome } from '@/state/user/fetchUserAtHome';
import { Conversation } from './Conversation';

/** The chat with the support team. */
export function SupportScreen() {
  const navigation = useNavigation();
  const { dispatch, getState } = useAppStore();
  const [attempt, setAttempt] = useState(0);
  const [hasEnded, setHasEnded] = useState(false);

  useEffect(() => {
    if (hasEnded) navigation.goBack();
  }, [hasEnded, navigation]);

  // The support team sees details from the record, such as the credit, so load it again.
  useEffect(() => {
    const userId = getState().userReducer.user?.id;
    if (userId) dispatch(fetchExtraUserInfo(userId));
  }, [dispatch, getState]);

  // The support team may have changed the account, for example cancelled the subscription.
  useEffect(
    () => () => {
      if (getState().userReducer.user?.id) dispatch(fetchUserAtHome(getState()));
    },
    [dispatch, getState],
  );

  return (
    <SecondaryPage
      title={translate('profileScreen.title.support')}
      headerProps={{ isBackButtonVisible: false, topRowRightButton: <ModalCloseButton /> }}
      isScrollView={false}
      isFullWidth
      hasTabs
    >
      <Conversation
        key={attempt}
        onEnd={() => setHasEnded(true)}
        onRetry={() => setAttempt(attempt + 1)}
      />
    </SecondaryPage>
  );
}
