/*
 * Shows the questions of a content section as an accordion, and nothing at all when no question is
 * left.
 */
import { View } from 'react-native';

import { Accordion } from '@/components/kit/layout/Accordion';
import { itemsOf, type CommonQuestionGrid as Questions } from '@/services/content';

export function CommonQuestionGrid({ code, contentCollection }: Questions) {
  // An entry without a question would have no heading, so it is dropped. One without an answer
  // stays.
  const rows = itemsOf(contentCollection).flatMap(({ question, answer }) =>
    question ? [{ question, answer }] : [],
  );
  if (rows.length === 0) return null;
  return (
    <View testID={`common-questions __${code ?? ''}`}>
      <Accordion data={rows} headingKeyName="question" contentKeyName="answer" />
    </View>
  );
}
