import { useContext } from 'react';

import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { BaseText } from '@/components/kit/text/BaseText';
import type { Asset, Maybe, RichTextNode } from '@/services/content';
import { ContentPicture } from '../ContentPicture';
import { bodyText, DOCUMENT_BLOCKS, plainText, titleText } from './blocks';
import type { RichTextFormat } from './renderRichText';

export const RichTextTypes = {
  UPSELL_CONTENT: 'UPSELL_CONTENT',
  REVIEW_CONTENT: 'REVIEW_CONTENT',
  HELP_CARD: 'HELP_CARD',
  SHARE_WITH_FRIENDS: 'SHARE_WITH_FRIENDS',
  GENERAL_MESSAGE_APP: 'GENERAL_MESSAGE_APP',
} as const;

export type RichTextType = keyof typeof RichTextTypes;

/** The alignment of a prompt, or true for the last review of a list. */
export type RichTextOption = Maybe<string> | boolean | undefined;

type Pictures = readonly Maybe<Asset>[];
type FormatBuilder = (pictures: Pictures, option: RichTextOption) => RichTextFormat;

const pictureOf = ({ data }: RichTextNode, pictures: Pictures) =>
  pictures.find((picture) => picture?.sys && picture.sys.id === data?.target?.sys.id);

/** Prompts: a large picture, headings and text, all aligned the same way. */
const upsellContent: FormatBuilder = (pictures, alignment) => {
  const aligned =
    alignment === 'left' || alignment === 'right' ? `text-${alignment}` : 'text-center';
  return {
    ...DOCUMENT_BLOCKS,
    paragraph: bodyText(`text-base mb-2 ${aligned}`),
    'heading-1': titleText(`text-4xl mb-2 ${aligned}`),
    'heading-2': titleText(`text-3xl mb-2 ${aligned}`),
    'heading-3': titleText(`text-2xl mb-2 ${aligned}`),
    'heading-4': titleText(`text-xl mb-2 ${aligned}`),
    'embedded-asset-block': (node) => (
      <LargePicture
        // Sign-up prompts are asked for without identifiers, so any picture with an address will do.
        picture={pictureOf(node, pictures) ?? pictures.find((picture) => picture?.url)}
      />
    ),
  };
};

/** On the smallest phones it leaves the room to large words. */
function LargePicture({ picture }: { picture?: Maybe<Asset> }) {
  const { isShort, hasActiveZoomText } = useContext(DeviceInfoContext);
  if (isShort && hasActiveZoomText) return null;
  return (
    <ContentPicture
      picture={picture}
      classes="rounded-md mb-4 max-w-120 self-center"
      styles={{ width: '100%', height: isShort ? 96 : 200 }}
    />
  );
}

/** Cards: small text under centred headings, and pictures of the size of a row of stars. */
const helpCard: FormatBuilder = (pictures, isLast) => ({
  ...DOCUMENT_BLOCKS,
  paragraph: bodyText(`text-sm mb-2 ${isLast ? 'text-center mb-0 mt-4' : ''}`),
  'heading-1': titleText('text-4xl mb-2 text-center'),
  'heading-2': titleText('text-3xl mb-2 text-center'),
  'heading-3': titleText('text-2xl mb-2 text-center'),
  'heading-4': titleText('text-xl mb-2 text-center'),
  'heading-5': titleText('text-lg mb-2 text-center'),
  'heading-6': titleText('text-base mb-2 text-center'),
  'embedded-asset-block': (node) => (
    <ContentPicture
      picture={pictureOf(node, pictures)}
      fit="contain"
      classes={`mb-2 mx-auto ${isLast ? 'mt-0' : 'mt-2'}`}
      styles={{ width: isLast ? '33%' : '40%', height: 25 }}
    />
  ),
});

const reviewContent: FormatBuilder = (pictures, isLast) => ({
  ...helpCard(pictures, isLast),
  // It names the source of a review and leads nowhere.
  hyperlink: ({ content }) => (
    <BaseText text={content?.[0]?.value} classes="text-xs text-teal underline" numberOfLines={0} />
  ),
});

/** The looks that texts of the content service have here. */
export const RichTextFormats: Readonly<Record<RichTextType, FormatBuilder>> = {
  UPSELL_CONTENT: upsellContent,
  REVIEW_CONTENT: reviewContent,
  HELP_CARD: helpCard,
  SHARE_WITH_FRIENDS: () => ({ paragraph: plainText }),
  GENERAL_MESSAGE_APP: () => ({ paragraph: plainText, 'heading-5': plainText }),
};

export const createOptions = (
  pictures: Pictures = [],
  type: RichTextType,
  option: RichTextOption = false,
): RichTextFormat => RichTextFormats[type](pictures, option);
