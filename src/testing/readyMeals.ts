/** The content that offers ready meals beside meal kits in this province. */
export const readyMealsAreSoldIn = (province: string) =>
  ({
    type: 'cms/contentful_content/SET',
    contentType: 'planL1CategoryCollection',
    source: '',
    contentfulContent: {
      data: {
        planL1CategoryCollection: {
          items: [
            { code: 'Ready-to-cook', title: 'Kits' },
            { code: 'Ready-to-eat', title: 'Ready meals', provinces: [province] },
          ],
        },
      },
    },
  }) as const;
