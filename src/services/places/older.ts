/*
 * Asks the older places interface for suggestions and details and renames the fields of its
 * answers to those of the common Places types. Both methods build their address with addressOf,
 * which puts the whole question and the key into the query, and pass it to ask with the shape that
 * the reply must fit. A denied key comes out of ask as a Denial, which passes through here
 * untouched to the caller.
 */
import { getLanguageCode } from '@/i18n/language';
import { shape } from '@/utilities/shapes';
import { config } from '../config';
import { ask } from './ask';
import type { Places } from './types';

interface Predictions {
  predictions: readonly {
    place_id: string;
    structured_formatting: {
      main_text: string;
      main_text_matched_substrings?: readonly { offset: number; length: number }[];
      secondary_text?: string;
    };
  }[];
}

/**
 * The list itself is required: an 'OK' without predictions is a failure, while an empty list
 * simply means no suggestions.
 */
const predictionsShape = shape.record({
  predictions: shape.listOf(
    shape.record({
      place_id: shape.filledText,
      structured_formatting: shape.record({
        main_text: shape.text,
        main_text_matched_substrings: shape.optional(
          shape.listOf(shape.record({ offset: shape.number, length: shape.number })),
        ),
        secondary_text: shape.optional(shape.text),
      }),
    }),
  ),
});

interface Details {
  result: {
    formatted_address: string;
    address_components?: readonly { types: string[]; long_name: string; short_name?: string }[];
  };
}

const detailsShape = shape.record({
  result: shape.record({
    formatted_address: shape.filledText,
    address_components: shape.optional(
      shape.listOf(shape.record({ types: shape.listOf(shape.text), long_name: shape.text })),
    ),
  }),
});

/**
 * Values are encoded so that typed text can't add a parameter: "King&components=x" stays one
 * value, King%26components%3Dx. Names go out as written. The key and the language are spread last
 * and would replace fields of the same name.
 */
function addressOf(operation: string, fields: Readonly<Record<string, string>>): string {
  const query = Object.entries({ ...fields, key: config.places.key, language: getLanguageCode() })
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
  return `${config.places.url}/${operation}/json?${query}`;
}

export const older: Places = {
  async suggest(typed) {
    const { predictions } = await ask<Predictions>(
      'autocomplete',
      addressOf('autocomplete', {
        input: typed,
        // The completion goes by `types`, the vendor's other searches by `type`.
        type: 'address',
        types: 'address',
        components: 'country:ca',
      }),
      predictionsShape,
    );
    return predictions.map(({ place_id, structured_formatting: texts }) => ({
      placeId: place_id,
      mainText: texts.main_text,
      matches: texts.main_text_matched_substrings ?? [],
      secondaryText: texts.secondary_text ?? '',
    }));
  },

  async getDetails(placeId) {
    // To read one more field, name it in this list, in Details and in detailsShape.
    const { result } = await ask<Details>(
      'details',
      addressOf('details', {
        place_id: placeId,
        fields: 'address_components,formatted_address',
      }),
      detailsShape,
    );
    // The shape has already made sure of types and long_name, so no component is dropped; only
    // short_name may be undefined.
    return {
      formattedAddress: result.formatted_address,
      components: (result.address_components ?? []).map(({ types, long_name, short_name }) => ({
        types,
        longName: long_name,
        shortName: short_name,
      })),
    };
  },
};
