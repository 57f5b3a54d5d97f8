import { ActivityIndicator } from 'react-native';

import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { Busy } from '@/components/kit/placeholders/Busy';
import { getColor, tailwind } from '@/components/kit/style';
import translate from '@/i18n';

interface Props {
  isLoading: boolean;
  onRetry: () => void;
  title?: string;
  text?: string;
}

/** Replaces a question that has not loaded: first a spinner, then a button to try again. */
export function Unavailable({
  isLoading,
  title = translate('questionnaire.questionFailed'),
  ...failure
}: Props) {
  if (!isLoading) return <LoadFailure title={title} {...failure} />;
  return (
    <Busy style={tailwind('flex-1 justify-center py-10')}>
      <ActivityIndicator aria-hidden size="large" color={getColor('teal')} />
    </Busy>
  );
}
