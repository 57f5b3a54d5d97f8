/*
 * Asks the newer places interface for suggestions and details and reshapes its answers into the
 * common Places types. Both methods give ask an address, a shape and the request's options. As ask
 * rejects a reply that doesn't fit the shape, the mapping can rely on the required fields and has
 * to provide only for the optional ones. The key travels in a header, not in the address.
 */
import { getLanguageCode } from '@/i18n/language';
import { shape } from '@/utilities/shapes';
import { config } from '../config';
import { ask } from './ask';
import type { Places } from './types';

// What is empty or 0 is left out of its answers.

interface Suggestions {
  suggestions?: readonly {
    placePrediction: {
      placeId: string;
      structuredFormat: {
        mainText: {
          text: string;
          matches?: readonly { startOffset?: number; endOffset: number }[];
        };
        secondaryText?: { text?: string };
      };
    };
  }[];
}

const { filledText, listOf, number, optional, record, text } = shape;

/**
 * Suggestions exists only for the compiler, while this is what ask tests at run time, so the two
 * have to change together.
 */
const suggestionsShape = record({
  suggestions: optional(
    listOf(
      record({
        placePrediction: record({
          placeId: filledText,
          structuredFormat: record({
            mainText: record({
              text,
              matches: optional(
                listOf(record({ startOffset: optional(number), endOffset: number })),
              ),
            }),
            secondaryText: optional(record({ text: optional(text) })),
          }),
        }),
      }),
    ),
  ),
});

interface Place {
  formattedAddress: string;
  addressComponents?: readonly { types?: string[]; longText?: string; shortText?: string }[];
}

const placeShape = record({
  formattedAddress: filledText,
  addressComponents: optional(
    listOf(record({ types: optional(listOf(text)), longText: optional(text) })),
  ),
});

export const newer: Places = {
  async suggest(typed) {
    const { suggestions } = await ask<Suggestions>(
      'autocomplete',
      `${config.places.newerUrl}/places:autocomplete`,
      suggestionsShape,
      {
        method: 'POST',
        headers: { 'Content-Type': 'application/json', 'X-Goog-Api-Key': config.places.key },
        body: JSON.stringify({
          input: typed,
          languageCode: getLanguageCode(),
          includedRegionCodes: ['ca'],
          includedPrimaryTypes: ['street_address', 'premise', 'subpremise', 'route'],
        }),
      },
    );
    // The interface gives a start and an end, the app wants an offset and a length: startOffset 3
    // and endOffset 9 become offset 3 and length 6, and a lone endOffset 2 becomes offset 0 and
    // length 2.
    return (suggestions ?? []).map(({ placePrediction: { placeId, structuredFormat: texts } }) => ({
      placeId,
      mainText: texts.mainText.text,
      matches: (texts.mainText.matches ?? []).map(({ startOffset = 0, endOffset }) => ({
        offset: startOffset,
        length: endOffset - startOffset,
      })),
      secondaryText: texts.secondaryText?.text ?? '',
    }));
  },

  async getDetails(placeId) {
    // The id is encoded so that a slash in it doesn't split the path: "a/b" goes out as a%2Fb. The
    // field mask has to name each field that Place is to receive.
    const { formattedAddress, addressComponents } = await ask<Place>(
      'details',
      `${config.places.newerUrl}/places/${encodeURIComponent(placeId)}?languageCode=${getLanguageCode()}`,
      placeShape,
      {
        headers: {
          'X-Goog-Api-Key': config.places.key,
          'X-Goog-FieldMask': 'addressComponents,formattedAddress',
        },
      },
    );
    // A component without types or without a long text adds an empty array, which flatMap drops.
    // The short text may be missing and stays undefined.
    return {
      formattedAddress,
      components: (addressComponents ?? []).flatMap(({ types, longText, shortText }) =>
        types && longText ? [{ types, longName: longText, shortName: shortText }] : [],
      ),
    };
  },
};
