import type { FieldMeta } from '@/components/kit/inputs/Input/fieldTypes';
import { News } from '@/components/kit/notices/News';
import { BaseText } from '@/components/kit/text/BaseText';

interface Props {
  name: string;
  meta: FieldMeta;
  id?: string;
}

/** What is wrong with a field that is no text input; those say it themselves. */
export function FieldMessage({ name, meta, id }: Props) {
  if (!meta.touched || !meta.error) return null;
  return (
    <News id={id} says={meta.error}>
      <BaseText
        testID={`input__error-text-${name}`}
        text={meta.error}
        classes="mt-1 text-red-500"
        styles={AS_UNDER_AN_INPUT}
      />
    </News>
  );
}

const AS_UNDER_AN_INPUT = { fontSize: 12 };
