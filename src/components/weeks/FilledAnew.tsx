/*
 * Shows a pressable notice for a week whose box was filled anew. A hook decides whether it is due
 * and is handed a way to learn when the notice has been seen, which ties the drawn view to the
 * watcher from the sight context. A press selects the week and opens the choice of meals.
 */
import { useCallback, useContext, useRef } from 'react';
import { View } from 'react-native';

import { GrowingPart } from '@/components/frames/GrowingPart';
import type { PagePart } from '@/components/frames/pageScrolling';
import { SightContext } from '@/components/frames/sight';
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

/** Says that the service has filled the box anew, and leads to where meals are chosen. */
export function FilledAnew({ deliveryDate, classes = '' }: Props) {
  const dispatch = useAppDispatch();
  const openInMyMenu = useMyMenuNavigation();
  // Empty until the notice is drawn, as the view that fills it exists only while `isFilledAnew`
  // holds.
  const part = useRef<PagePart>(null);
  const watch = useContext(SightContext);
  // Memoized so that the hook gets the same function until the watcher changes. Without a drawn
  // view there is nothing to watch, and it returns undefined; otherwise it passes on what `watch`
  // returns.
  const whenSeen = useCallback(
    (onSeen: () => void) => (part.current ? watch(part.current, onSeen) : undefined),
    [watch],
  );
  const isFilledAnew = useIsFilledAnew(deliveryDate, whenSeen);
  const changeMeals = () => {
    // The week is set before the screen opens, so that the meals shown there are those of this
    // notice's week.
    dispatch(setDeliveryDate(deliveryDate));
    openInMyMenu('MyMenuProductSelection');
  };
  // Stays in place around the condition, so the notice appears inside a frame that is already
  // mounted.
  return (
    <GrowingPart>
      {isFilledAnew && (
        <View ref={part}>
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
        </View>
      )}
    </GrowingPart>
  );
}
