import X from 'lucide-react-native/icons/x';

import { Pill } from '@/components/kit/buttons/Pill';
import { getColor } from '@/components/kit/style';

interface Props {
  text: string;
  /** What a screen reader says for the cross. */
  removeLabel: string;
  onRemove: () => void;
  testID?: string;
}

/** Something that narrows the menu, with a cross that takes it away. */
export const RemovablePill = ({ text, removeLabel, onRemove, testID }: Props) => (
  <Pill
    testID={testID}
    text={text}
    icon={<X size={14} strokeWidth={2.5} color={getColor('teal-dark')} />}
    iconLabel={removeLabel}
    onPressIcon={onRemove}
    pillClasses="py-2 pr-3 rounded-full bg-teal-lightest"
    textClasses="text-teal-dark font-medium mr-1"
  />
);
