/*
 * Lays out what a customer can do with one delivery: use credit for it, change it, chat, or skip
 * it. It keeps no state and does nothing by itself; each press goes to a handler from the props.
 * The credit offer depends on the amount, and the reason against skipping decides between an alert
 * near the top and a skip button at the bottom. The rows in between come from two constants and
 * are there in either case.
 */
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import Package from 'lucide-react-native/icons/package';
import Truck from 'lucide-react-native/icons/truck';
import Utensils from 'lucide-react-native/icons/utensils';
import { View } from 'react-native';
import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { TouchableDebounce } from '@/components/kit/buttons/TouchableDebounce';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { writeDate } from '@/formatting/dates';
import { formatCurrency } from '@/formatting/money';
import { readISODate } from '@/formatting/readDates';
import translate from '@/i18n';

/**
 * `credit` and `whyNotSkipped` choose which blocks appear; the handlers don't. Leaving out
 * `onChange` therefore takes none of the rows away.
 */
interface Props {
  /** "yyyy-MM-dd" */
  date: string;
  /** Decimal dollars that go towards this order. */
  credit?: string;
  /** Why the week can't be skipped. Without a reason it can. */
  whyNotSkipped?: string;
  /**
   * Can only be called with a credit above zero: "12.50" shows the offer, while "0.00" or no
   * credit at all hides it together with its button.
   */
  onUseCredit: () => void;
  /** For day, box size and plan alike. */
  onChange?: () => void;
  /**
   * Has a row of its own after the changes, and stays within reach when the week can't be skipped.
   */
  onChat: () => void;
  /**
   * Can't be called while `whyNotSkipped` holds a reason, as the button is then not drawn.
   */
  onSkip: () => void;
}

/**
 * The texts are translation keys, translated when the rows are drawn, so that this list holds no
 * wording of its own. Each testID also serves as the React key of its row and must stay unique,
 * also against the one in `CHAT`. The order here is the order on screen.
 */
const CHANGES = [
  { Icon: CalendarDays, text: 'skipWeek.changeDate', testID: 'skip-week-modal-change-date' },
  { Icon: Package, text: 'skipWeek.changeBoxSize', testID: 'skip-week-modal-change-box-size' },
  { Icon: Utensils, text: 'skipWeek.changePlan', testID: 'skip-week-modal-change-plan' },
] as const;
/**
 * Kept out of `CHANGES` because every entry there is given `onChange`, while this one gets
 * `onChat`. It has the same three fields, so that a single map can draw them all, with the chat
 * last.
 */
const CHAT = {
  Icon: MessageCircle,
  text: 'skipWeek.chatWithUs',
  testID: 'skip-week-modal-chat',
} as const;

/** The body of "Manage your delivery". */
export const DeliveryChoices = ({
  date,
  credit,
  whyNotSkipped,
  onUseCredit,
  onChange,
  onChat,
  onSkip,
}: Props) => (
  <View style={tailwind('gap-6')}>
    {Number(credit) > 0 && (
      <View style={tailwind('gap-3 p-4 bg-teal-lightest rounded-md')}>
        <BaseText
          text={translate('skipWeek.subTitle', { credits: formatCurrency({ amount: credit }) })}
          classes="text-sm text-center"
        />
        <ButtonWithLogAnalyticsOnPress
          testID="skip-week-modal-use-credit"
          isFullLength
          onPress={onUseCredit}
        >
          {translate('skipWeek.creditButton')}
        </ButtonWithLogAnalyticsOnPress>
      </View>
    )}
    {whyNotSkipped && (
      <View role="alert" style={tailwind('p-4 bg-golden-light rounded-md')}>
        <BaseText text={whyNotSkipped} classes="text-sm text-center" />
      </View>
    )}
    <View style={tailwind('flex-row items-center gap-4')}>
      <Truck size={32} color={getColor('teal')} />
      <View style={tailwind('flex-1')}>
        <BaseText text={translate('skipWeek.deliveryDate')} classes="text-sm" />
        <TitleText
          text={writeDate(readISODate(date), translate('common.dateFormatWithYear'))}
          classes="text-base"
        />
      </View>
    </View>
    <View style={tailwind('gap-3')}>
      {[
        ...CHANGES.map((change) => ({ ...change, onPress: onChange })),
        { ...CHAT, onPress: onChat },
      ].map(({ Icon, text, testID, onPress }) => (
        <TouchableDebounce
          key={testID}
          testID={testID}
          onPress={onPress}
          classes="flex-row items-center gap-3 p-4 bg-white border border-gray-300 rounded-md"
        >
          <Icon size={22} color={getColor('teal')} />
          <BaseText text={translate(text)} classes="flex-1 text-md" />
          <ChevronRight size={20} color={getColor('grey-dark')} />
        </TouchableDebounce>
      ))}
    </View>
    {!whyNotSkipped && (
      <View style={tailwind('gap-3')}>
        <BaseText text={translate('skipWeek.cantMakeWeek')} classes="text-sm text-center" />
        <ButtonWithLogAnalyticsOnPress
          testID="skip-week-modal-skip-week"
          variant="SECONDARY"
          isFullLength
          onPress={onSkip}
        >
          {translate('skipWeek.skipWeek')}
        </ButtonWithLogAnalyticsOnPress>
      </View>
    )}
  </View>
);
