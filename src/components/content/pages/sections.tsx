/*
 * Turns the sections of a content page into React elements, chosen by their type name. The path is
 * recursive: renderSections passes each item to renderPageSection, and a page section or grid
 * draws a Container that calls renderSections for its own items. Containers can therefore nest as
 * deep as the content does. Kinds without a component are left out, and their neighbours are not
 * affected.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { itemsOf, type Collection, type Maybe, type Section } from '@/services/content';
import { HelpCard, InfoCard } from './cards';
import { CommonQuestionGrid } from './CommonQuestionGrid';
import { ContentFragment } from './ContentFragment';
import { HeroSlider } from './HeroSlider';
import { MarketingSlider } from './MarketingSlider';

type Sections = Maybe<Collection<Section>> | undefined;

/** Nothing for a kind of section that the app does not draw. */
export function renderPageSection(section: Section, position?: number): ReactElement | undefined {
  switch (section.__typename) {
    case 'HeroSlider':
      return <HeroSlider key={position} {...section} />;
    case 'MarketingSlider':
      return <MarketingSlider key={position} {...section} />;
    case 'PageSection':
      return <PageSection key={position} {...section} />;
    case 'ResponsiveGrid':
      return <ResponsiveGrid key={position} {...section} />;
    case 'CommonQuestionGrid':
      return <CommonQuestionGrid key={position} {...section} />;
    case 'ContentFragment':
      return <ContentFragment key={position} {...section} />;
    case 'InfoCard':
      return <InfoCard key={position} {...section} />;
    case 'HelpCard':
      return <HelpCard key={position} {...section} />;
    default:
      return undefined;
  }
}

/**
 * An undefined result becomes an empty list, which flatMap removes. Keys count the positions
 * before that: when the first of two items is unknown, the second still has the key 1.
 */
export const renderSections = (sections: Sections): ReactElement[] =>
  itemsOf(sections).flatMap((section, position) => renderPageSection(section, position) ?? []);

interface ContainerProps {
  title?: Maybe<string>;
  classes?: Maybe<string>;
  contentCollection?: Sections;
}

/**
 * The fallback keeps the word "null" out of the class string when the content has no classes.
 */
function PageSection({ classes, ...container }: ContainerProps) {
  return (
    <Container
      {...container}
      classes={`${classes ?? ''} my-2`}
      titleClasses="mt-2 text-center text-lg"
    />
  );
}

function ResponsiveGrid(container: ContainerProps) {
  return <Container {...container} titleClasses="text-center text-teal-dark my-4 text-xl" />;
}

function Container({
  title,
  titleClasses,
  classes,
  contentCollection,
}: ContainerProps & { titleClasses: string }) {
  const sections = renderSections(contentCollection);
  // This counts elements, not what they draw. A container of unknown kinds alone vanishes, but one
  // with a banner that itself renders null still stands with its margins.
  if (!title && sections.length === 0) return null;
  return (
    <View style={tailwind(classes ?? '')}>
      {!!title && <TitleText role="heading" text={title} classes={titleClasses} />}
      {sections}
    </View>
  );
}
