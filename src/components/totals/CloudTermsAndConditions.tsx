export { PurchasePolicyLink as CloudTermsAndConditions } from '@/components/content/links/ExternalLink';
