import type { FieldMeta } from '@/components/kit/inputs/Input/fieldTypes';
import { NewsText } from '@/components/kit/notices/News';

interface Props {
  name: string;
  meta: FieldMeta;
}

/** What is wrong with a field that is no text input; those say it themselves. */
export function FieldMessage({ name, meta }: Props) {
  if (!meta.touched || !meta.error) return null;
  return (
    <NewsText
      testID={`input__error-text-${name}`}
      text={meta.error}
      classes="mt-1 text-red-500"
      styles={AS_UNDER_AN_INPUT}
    />
  );
}

const AS_UNDER_AN_INPUT = { fontSize: 12 };
