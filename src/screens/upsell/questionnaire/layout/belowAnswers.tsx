/*
 * Holds the optional pieces that a question puts under its answers. Each renders nothing when its
 * text is empty, so a step can pass on whatever its content has without checking first.
 */
import type { ReactNode } from 'react';

import { News } from '@/components/kit/notices/News';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import type { Asset, Maybe } from '@/services/content';
import { OptionSelector } from './OptionSelector';

/** A comment on the chosen answer. */
export function Reinforcement({ message }: { message?: Maybe<string> }) {
  // Covers an option without a message as well as no chosen option, whose message is undefined.
  if (!message) return null;
  return (
    <News says={message} style={tailwind('bg-golden-light rounded-lg px-4 py-3')}>
      <BaseText text={message} classes="text-sm text-seasoned text-center" />
    </News>
  );
}

interface LinkTileProps {
  text?: Maybe<string>;
  icon?: Maybe<Asset>;
  onPress?: () => void;
}

/**
 * Passes no role, so the tile is a plain button and not an answer. Its text doubles as its code,
 * the name for analytics.
 */
export function LinkTile({ text, icon, onPress }: LinkTileProps) {
  if (!text) return null;
  return (
    <OptionSelector
      code={text}
      text={text}
      icon={icon}
      onPress={onPress}
      iconPosition="left"
      classes="rounded-full border-teal min-h-12 py-1.5"
      containerStyles={tailwind('w-4/5 self-center')}
      textClasses="font-bold text-teal"
    />
  );
}

export function FinePrint({ text }: { text?: ReactNode }) {
  if (!text) return null;
  return <BaseText text={text} numberOfLines={0} classes="text-grey-dark text-center px-4" />;
}
