/*
 * Draws a card with a title, an edit button and a description, followed by whatever the caller
 * puts below. One flag governs the button, its colour and the description together; the children
 * are shown either way.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { PressableDebounce } from '@/components/kit/buttons/PressableDebounce';
import { Card } from '@/components/kit/layout/Card';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';

interface Props {
  title: string;
  /**
   * Not drawn while the card is off, so a caller may pass a text that makes no sense yet:
   * `PaymentSection` builds its own from digits that can be missing.
   */
  description?: string;
  /** Off: the title alone, and nothing to edit. */
  isCardEnabled?: boolean;
  handleEdit?: () => void;
  /** Below the description. */
  children?: ReactNode;
}

/** Something that we have on file, with the way to change it. */
export function InfoViewCard({
  title,
  description = '',
  isCardEnabled = false,
  handleEdit,
  children,
}: Props) {
  // Joined with the title for screen readers, since several of these cards on one page would
  // otherwise all announce the same word.
  const edit = translate('buttons.edit');
  return (
    <Card classes="pt-1 pb-4">
      <View style={tailwind('flex-row items-center justify-between gap-3')}>
        <TitleText role="heading" text={title} classes="text-base flex-1 py-2" numberOfLines={2} />
        <PressableDebounce
          accessibilityLabel={`${edit}: ${title}`}
          disabled={!isCardEnabled}
          onPress={handleEdit}
          style={tailwind('min-h-11 pl-4 justify-center')}
        >
          <BaseText
            text={edit}
            classes={`text-sm underline ${isCardEnabled ? 'text-teal' : 'text-grey-dark'}`}
          />
        </PressableDebounce>
      </View>
      {isCardEnabled && <BaseText text={description} classes="text-sm" numberOfLines={0} />}
      {children}
    </Card>
  );
}
