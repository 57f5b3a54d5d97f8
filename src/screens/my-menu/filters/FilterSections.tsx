/*
 * Lays out the filter screen as an accordion with one section for each kind of filter. It also
 * runs the product search from which the avoidable ingredients are listed, and hands that search
 * to the one section that needs it. The other sections find their own data.
 */
import { Accordion } from '@/components/kit/layout/Accordion';
import { useProductSearch } from '@/hooks/search/useProductSearch';
import translate from '@/i18n';
import { ALL_MEALS } from '@/state/search/filterStrings';
import { ACCORDION_ICONS } from './accordionIcons';
import { AllergenGroupsList } from './AllergenGroupsList';
import { CalorieRangeSlider } from './CalorieRangeSlider';
import { PrepTimeRangeSlider } from './PrepTimeRangeSlider';
import { PriceOptions } from './PriceOptions';
import { ProteinsFilter } from './ProteinsFilter';

/**
 * The search belongs to this component and not to the section, so it does not depend on that row
 * being open. It asks for one hit per page, as the products themselves are not shown here.
 */
export function FilterSections({ date }: { date: string }) {
  // Without the text that is looked for: the list must not shrink while one types.
  const search = useProductSearch({ date, filter: ALL_MEALS, query: '', hitsPerPage: 1 });
  // The order matters: the accordion opens index 0 at the start, which is the price.
  const sections = [
    { heading: translate('filterScreen.pricePerPortion'), content: <PriceOptions /> },
    {
      heading: translate('filterScreen.ingredientsToAvoid'),
      content: <AllergenGroupsList search={search} />,
    },
    { heading: translate('filterScreen.prepTime'), content: <PrepTimeRangeSlider /> },
    { heading: translate('filterScreen.caloriesPerPortion'), content: <CalorieRangeSlider /> },
    { heading: translate('filterScreen.protein'), content: <ProteinsFilter />, showNewBadge: true },
  ];
  return (
    <Accordion
      data={sections}
      headingKeyName="heading"
      contentKeyName="content"
      allowMultipleOpen
      defaultOpenIndices={[0]}
      togglesByHeadingOnly
      customPlusIcon={ACCORDION_ICONS.plus}
      customMinusIcon={ACCORDION_ICONS.minus}
      accordionClasses="py-0 border-separator"
      rowClasses="py-5"
      contentClasses="self-stretch items-stretch mt-0 pb-4"
    />
  );
}
