import type { ReactNode } from 'react';

import type { CartModel, ServiceFee as Fee } from '@/state/cart/types';
import { feeOf } from './fees';
import { RuralFee, ServiceFee, SmallOrderFee } from './rows/amountRows';
import { FrozenFee } from './rows/FrozenFee';

interface RowProps {
  /** The first of its type, if the cart names one. */
  fee?: Fee;
  cart: CartModel;
  testID: string;
}

/** Without delivery, which stands further down and is also there when the cart names no fee for it. */
type Rows = Readonly<Record<Exclude<Fee['type'], 'DELIVERY'>, (props: RowProps) => ReactNode>>;

/** The row of each fee, in the order of the bills: whoever adds a fee says here how it is shown. */
export const FEE_ROWS: Rows = {
  FROZEN_BOX: ({ fee }) => <FrozenFee amount={fee} />,
  RURAL: ({ fee, testID }) => <RuralFee amount={fee?.amount} testID={`${testID}-rural-fee`} />,
  SERVICE: ({ fee }) => <ServiceFee amount={fee?.amount} />,
  MINIMUM_BASKET: ({ fee }) => <SmallOrderFee amount={fee?.amount} />,
};

interface Props {
  cart: CartModel;
  /** For a bill that shows some of them in its own way. */
  rows?: Rows;
  /** Begins the identifiers of the rows. */
  testID?: string;
}

export const FeeRows = ({ cart, rows = FEE_ROWS, testID = '' }: Props) =>
  (Object.keys(rows) as (keyof Rows)[]).map((type) => {
    const Row = rows[type];
    return <Row key={type} fee={feeOf(cart, type)} cart={cart} testID={testID} />;
  });
