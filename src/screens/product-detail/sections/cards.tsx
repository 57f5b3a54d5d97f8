/*
 * Draws the titled cards for ingredients, nutrition and needs that both generations of the product
 * page share. Section gives them a common frame and ListLine the bulleted rows. Each exported card
 * returns null when its list is empty, so no heading is left without content.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Card } from '@/components/kit/layout/Card';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import { ProductPills } from './pills';

interface SectionProps {
  testID: string;
  title: string;
  children: ReactNode;
}

const Section = ({ testID, title, children }: SectionProps) => (
  <Card testID={testID} classes="py-4">
    <TitleText text={title} role="heading" classes="text-base mb-2" />
    {children}
  </Card>
);

/**
 * The bullet is hidden from screen readers, which then read out just the text.
 */
const ListLine = ({ text, testID }: { text: string; testID?: string }) => (
  <View style={tailwind('flex-row gap-2 py-0.5')}>
    <View aria-hidden>
      <BaseText text="•" classes="text-sm text-grey-medium" />
    </View>
    <BaseText text={text} testID={testID} classes="flex-1 text-sm" numberOfLines={0} />
  </View>
);

export function Ingredients({
  ingredients,
}: {
  /**
   * The id serves only the testID of a row. The React key is the index, so two ingredients with
   * the same id do no harm.
   */
  ingredients: readonly { id: number | string; text: string }[];
}) {
  if (ingredients.length === 0) return null;
  return (
    <Section testID="product-detail__ingredients" title={translate('productDetail.ingredients')}>
      {ingredients.map(({ id, text }, index) => (
        <ListLine key={index} text={text} testID={`product-detail__ingredients-${id}`} />
      ))}
    </Section>
  );
}

export interface NutritionFact {
  code: string;
  label: string;
  value: string;
}

export function NutritionSection({
  facts,
  calories,
}: {
  facts: readonly NutritionFact[];
  /**
   * Number turns '450' into 450, null into 0 and undefined into NaN. Neither 0 nor NaN is above 0,
   * so ProductPills draws no pill for them.
   */
  calories?: number | string | null;
}) {
  // Calories alone don't bring up the card: without facts the pill is left out too.
  if (facts.length === 0) return null;
  return (
    <Section testID="product-detail__nutrition" title={translate('productDetail.nutrition')}>
      <ProductPills calories={Number(calories)} containerClasses="mb-1" />
      <View style={tailwind('flex-row flex-wrap')}>
        {facts.map(({ code, label, value }, index) => (
          <View
            key={index}
            accessible
            testID={`product-detail__nutrition-${code}`}
            style={tailwind('w-half pt-2 pr-2')}
          >
            <BaseText text={label} classes="text-grey-dark" />
            <TitleText text={value} classes="text-sm" />
          </View>
        ))}
      </View>
    </Section>
  );
}

export function WhatYouNeed({ needs }: { needs?: readonly string[] }) {
  if (!needs?.length) return null;
  return (
    <Section testID="product-detail__needs" title={translate('productDetail.needs')}>
      {needs.map((need, index) => (
        <ListLine key={index} text={need} />
      ))}
    </Section>
  );
}
