import {
  execute,
  GraphQLError,
  parse,
  validate,
  type DocumentNode,
  type ExecutionResult,
} from 'graphql';

import { contentAt } from './contents/index.ts';
import type { Announcement } from './contents/notices.ts';
import { readField, readType, type Reading, type ReadingContext } from './readEntry.ts';
import { contentSchema } from './schema.ts';

/** The app asks the same few questions at every start: each is read and checked once. */
const checked = new Map<string, DocumentNode>();

/** A query that the content model doesn't know is refused as a whole: it gets no data. */
export async function answerQuery(
  query: string,
  now: Date,
  contextValue: ReadingContext,
  announced?: () => Announcement[],
): Promise<ExecutionResult> {
  try {
    const document = checked.get(query) ?? parse(query);
    const errors = checked.has(query) ? [] : validate(contentSchema, document);
    if (errors.length > 0) return { errors };
    checked.set(query, document);

    const rootValue: Reading = { entry: contentAt(now, announced), locale: 'en-CA' };
    return await execute({
      schema: contentSchema,
      document,
      rootValue,
      contextValue,
      fieldResolver: readField,
      typeResolver: readType,
    });
  } catch (error) {
    if (error instanceof GraphQLError) return { errors: [error] };
    throw error;
  }
}
