export * from './quantityTexts';
export * from './quantityTranslations';
