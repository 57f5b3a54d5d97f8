import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import { View } from 'react-native';

import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';

/** Reassures the customer before they commit to a plan. */
export const SkipWeekTextSection = ({ classes = '' }: { classes?: string }) => (
  <View style={tailwind(`flex-row items-center gap-2 ${classes}`)}>
    <View>
      <CalendarCheck size={20} color={getColor('teal')} />
    </View>
    <BaseText
      text={translate('upsellScreen.plan.summary.skipOrCancelWeek')}
      classes="text-sm flex-shrink"
    />
  </View>
);
