import { GrowingPart } from '@/components/frames/GrowingPart';
import { TouchableDebounce } from '@/components/kit/buttons/TouchableDebounce';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { nonBreaking } from '@/formatting/nonBreaking';
import { useIsFilledAnew } from '@/hooks/delivery/useIsFilledAnew';
import { useMyMenuNavigation } from '@/hooks/navigation';
import { useAppDispatch } from '@/hooks/store';
import translate from '@/i18n';
import { setDeliveryDate } from '@/state/delivery/actions';

interface Props {
  deliveryDate: string;
  classes?: string;
}

/** Where what was in the box before is gone. Leads to where meals are chosen. */
export function FilledAnew({ deliveryDate, classes = '' }: Props) {
  const dispatch = useAppDispatch();
  const openInMyMenu = useMyMenuNavigation();
  const isFilledAnew = useIsFilledAnew(deliveryDate);
  const changeMeals = () => {
    dispatch(setDeliveryDate(deliveryDate));
    openInMyMenu('MyMenuProductSelection');
  };
  return (
    <GrowingPart>
      {isFilledAnew && (
        <TouchableDebounce
          testID="filled-anew"
          role="link"
          onPress={changeMeals}
          classes={`min-h-11 justify-center px-4 py-2 bg-teal-lightest ${classes}`}
        >
          <BaseText
            text={
              <>
                {translate('deliveryScreen.filledAnew')}{' '}
                <TitleText
                  text={nonBreaking(translate('weeklySummary.cta'))}
                  classes="text-sm text-teal underline"
                />
              </>
            }
            classes="text-sm"
            numberOfLines={0}
          />
        </TouchableDebounce>
      )}
    </GrowingPart>
  );
}
