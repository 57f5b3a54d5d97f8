/*
 * Turns GraphQL queries into TypeScript declarations that hold just the fields those queries
 * select. A first pass walks the queries against the content schema and gathers field names by
 * type, and notes which types are asked for without __typename. A second pass goes through the
 * schema's types in their own order and prints those that the first one gathered.
 */
import {
  getNamedType,
  isAbstractType,
  isListType,
  isNonNullType,
  isObjectType,
  parse,
  TypeInfo,
  visit,
  visitWithTypeInfo,
  type FieldNode,
  type GraphQLNamedType,
  type GraphQLObjectType,
  type GraphQLOutputType,
} from 'graphql';

import { contentSchema } from '../local-service/content/schema.ts';

const HEAD = `// Written by "npm run format", from the queries and the content model.
import type { Collection, Maybe, RichTextNode } from './common';
`;

const SCALARS: Readonly<Record<string, string>> = {
  Boolean: 'boolean',
  DateTime: 'string',
  Int: 'number',
  JSON: 'RichTextNode',
  String: 'string',
};

const COLLECTION = /^(\w+)Collection$/;

/** The TypeScript types of all that these queries ask for, and of nothing else. */
export function contentTypes(queries: readonly string[]): string {
  const asked = readQueries(queries);
  const declarations = Object.values(contentSchema.getTypeMap()).flatMap((type) => {
    // A type such as MealCollection gets no declaration, because valueOf writes it as
    // Collection<Meal>.
    if (!asked.fields.has(type.name) || COLLECTION.test(type.name)) return [];
    if (isObjectType(type)) return commentOf(type) + interfaceOf(type, asked);
    // What is left here is a union or an interface. Its members are declared too, since
    // readQueries counts a field of the abstract type for each of them.
    const members = membersOf(type).map(({ name }) => name);
    return `export type ${type.name} = ${members.join(' | ')};\n`;
  });
  return [HEAD, ...declarations].join('\n');
}

/** The types that a union or an interface stands for. */
const membersOf = (type: GraphQLNamedType): readonly GraphQLObjectType[] =>
  isAbstractType(type) ? contentSchema.getPossibleTypes(type) : [];

function readQueries(queries: readonly string[]) {
  /** The names of the fields, by that of their type. */
  const fields = new Map<string, Set<string>>();
  /** Types that some query asks for without their name. */
  const nameless = new Set<string>();

  for (const query of queries) {
    const info = new TypeInfo(contentSchema);
    // TypeInfo has already entered the field here: the parent type is the one that has the field,
    // the type is what it yields.
    const Field = ({ name, selectionSet }: FieldNode) => {
      const parent = info.getParentType();
      const type = getNamedType(info.getType());
      for (const { name: of } of parent ? [parent, ...membersOf(parent)] : []) {
        fields.set(of, (fields.get(of) ?? new Set()).add(name.value));
      }
      // Only a __typename directly in the selection counts. One within a fragment leaves the name
      // optional.
      const asksForName = selectionSet?.selections.some(
        (selection) => selection.kind === 'Field' && selection.name.value === '__typename',
      );
      if (type && !asksForName) [type, ...membersOf(type)].forEach((of) => nameless.add(of.name));
    };
    visit(parse(query), visitWithTypeInfo(info, { Field }));
  }
  return { fields, nameless };
}

function interfaceOf(
  type: GraphQLObjectType,
  { fields, nameless }: ReturnType<typeof readQueries>,
): string {
  const isAskedFor = (name: string) => fields.get(type.name)?.has(name);
  const lines = Object.values(type.getFields())
    .filter(({ name }) => isAskedFor(name))
    .map((field) => `${commentOf(field, '  ')}  ${field.name}?: ${typeOf(field.type)};\n`);
  if (isAskedFor('__typename')) {
    // All queries share one interface, so a single query without the name makes it optional.
    lines.unshift(`  __typename${nameless.has(type.name) ? '?' : ''}: '${type.name}';\n`);
  }
  return `export interface ${type.name} {\n${lines.join('')}}\n`;
}

const commentOf = ({ description }: { description?: string | null }, indentation = ''): string =>
  description ? `${indentation}/** ${description} */\n` : '';

/**
 * GraphQL types may be null unless marked otherwise, so the plain case gets the wrapper. With
 * valueOf it works inwards through lists: [String!] becomes Maybe<readonly string[]>, and [String]
 * becomes Maybe<readonly Maybe<string>[]>.
 */
const typeOf = (type: GraphQLOutputType): string =>
  isNonNullType(type) ? valueOf(type.ofType) : `Maybe<${valueOf(type)}>`;

function valueOf(type: GraphQLOutputType): string {
  if (isListType(type)) return `readonly ${typeOf(type.ofType)}[]`;
  const name = String(type);
  return SCALARS[name] ?? name.replace(COLLECTION, 'Collection<$1>');
}
