// A whole set: what can happen here, not only what today's pages ask for.
export * from './address';
export * from './appReview';
export * from './cancellation';
export * from './catalogue';
export * from './deliveryDays';
export * from './notifications';
export * from './record';
export * from './storeCredit';
export * from './waitlist';
