/*
 * Draws the two kinds of card that a content page can hold. One shows a plain title and
 * description, the other a rich text below a dividing line. Both start with a picture, where a
 * leaf stands in for a missing image, and both share one button component that draws nothing when
 * the link has no words.
 */
import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import type { ButtonVariant } from '@/components/kit/buttons/buttonVariants';
import { Card } from '@/components/kit/layout/Card';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import type { HelpCard as Help, InfoCard as Info } from '@/services/content';
import { ContentPicture } from '../ContentPicture';
import { useContentfulRichText } from '../richText';

/** No query asks for these, so the card of a page has none. */
interface Looks {
  containerClasses?: string;
  imageClasses?: string;
}

type InfoProps = Info & Looks;
/**
 * The help card does not draw this title. It only goes into the testID of the button.
 */
type HelpProps = Help & Looks & { title?: string };

/**
 * The button is kept for the type "Tile". A card of another type shows none, even when its link
 * has words.
 */
export const InfoCard = (card: InfoProps) => (
  <Card>
    <View style={tailwind(`w-full my-4 items-center ${card.containerClasses ?? ''}`)}>
      <ContentPicture
        picture={card.image}
        classes={`rounded-lg max-w-full ${card.imageClasses ?? ''}`}
        styles={{ width: 300, height: 200 }}
      />
      {!!card.title && (
        <TitleText role="heading" text={card.title} classes="text-center mt-2 text-lg" />
      )}
      {!!card.description && <BaseText text={card.description} classes="text-center mt-1" />}
      {card.type === 'Tile' && <CardButton card={card} variant="PRIMARY" />}
    </View>
  </Card>
);

/**
 * The dividing line belongs to the box around the rich text, so a card without text has no stray
 * line. The button does not depend on a type here, only on the words of its link.
 */
export function HelpCard(card: HelpProps) {
  const blocks = useContentfulRichText(card.content, 'HELP_CARD');
  return (
    <Card>
      <View style={tailwind(`w-full my-2 py-2 items-center ${card.containerClasses ?? ''}`)}>
        <ContentPicture
          picture={card.image}
          classes={`rounded-lg my-4 ${card.imageClasses ?? ''}`}
          styles={{ width: 80, height: 80 }}
        />
        {!!blocks?.length && (
          <View style={tailwind('w-full border-t-1 border-grey pt-4 mt-4')}>{blocks}</View>
        )}
        <CardButton card={card} variant="SECONDARY" />
      </View>
    </Card>
  );
}

/** Its press is reported, and leads nowhere. */
function CardButton({ card, variant }: { card: InfoProps | HelpProps; variant: ButtonVariant }) {
  // Covers a missing link as well as one whose text is null or empty.
  if (!card.primaryLink?.text) return null;
  return (
    <ButtonWithLogAnalyticsOnPress
      testID={`${card.title ?? ''}-Tile__Button`}
      variant={variant}
      isFullLength
      buttonClasses="mt-2"
      onPress={() => {}}
    >
      {card.primaryLink.text}
    </ButtonWithLogAnalyticsOnPress>
  );
}
