import { getColor } from '@/components/kit/style';

export interface StatusAction {
  action: 'shop' | 'unskip' | 'view';
  text: 'deliveryScreen.shop' | 'deliveryScreen.viewDetails' | 'buttons.unskip';
  pillClasses: string;
  textClasses: string;
  statusColor: string;
}

const SHOP: StatusAction = {
  action: 'shop',
  text: 'deliveryScreen.shop',
  pillClasses: 'bg-white border-teal',
  textClasses: 'text-teal',
  statusColor: getColor('teal'),
};

const UNSKIP: StatusAction = {
  action: 'unskip',
  text: 'buttons.unskip',
  pillClasses: 'bg-red border-red',
  textClasses: 'text-white',
  statusColor: getColor('red-dark'),
};

const LOCKED: StatusAction = {
  ...UNSKIP,
  pillClasses: 'bg-grey border-grey',
  textClasses: 'text-grey-dark',
  statusColor: '#9CA3AF',
};

/** What a row offers for its status; nothing for a status that we don't know. */
export function deliveryStatusActions(status: string, isLocked: boolean): StatusAction | undefined {
  switch (status) {
    case 'SCHEDULED':
      return { ...SHOP, pillClasses: 'bg-white border-white' };
    // A box below its minimum is the one that most needs shopping for.
    case 'INCOMPLETE':
    case 'ACTIVE':
      return SHOP;
    case 'CANCELLED':
      return isLocked ? LOCKED : UNSKIP;
    case 'ENROUTE':
      return { ...SHOP, action: 'view', text: 'deliveryScreen.viewDetails' };
    default:
      return undefined;
  }
}
