/** Stands for a date, or for the line that holds it. */
export { BoxSkeleton as DateSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
