/*
 * Shows the delivery days as a dropdown of labels and reports a choice as a weekday. The parent
 * holds the selected day; this component keeps no state.
 */
import { DropDown } from '@/components/kit/inputs/DropDown';
import translate from '@/i18n';
import { findDay, type DayOption } from './dayOptions';

interface Props {
  options: readonly DayOption[];
  /** If it isn't among the options, nothing is selected. */
  weekday?: string;
  onChange: (weekday: string) => void;
}

export function DayField({ options, weekday, onChange }: Props) {
  return (
    <DropDown
      testID="delivery-day-input"
      titleText={translate('deliveryAddress.placeholders.deliveryDay')}
      defaultText={
        findDay(options, weekday)?.label ?? translate('deliveryAddress.defaultDeliveryDayValue')
      }
      values={options.map(({ label }) => label)}
      onValueSelected={(chosen) => {
        // The dropdown knows only labels, so the label is turned back into its weekday. A label
        // without an option is ignored.
        const option = options.find(({ label }) => label === chosen);
        if (option) onChange(option.weekday);
      }}
      touched={false}
      onBlur={() => {}}
    />
  );
}
