import { sessionReplay } from '@/services/sessionReplay';
import type { LineChangeParams } from '../changeTypes';
import { proteinSkuOf } from '../quantities';

interface ProductLine {
  sku: string;
  quantity: number;
  product_type?: string;
  size: string;
}

interface ProteinLine {
  sku: string;
  parent_sku_id: string;
  quantity: number;
  product_type: 'protein';
}

export type CartItemsBody = { items: [ProductLine] | [ProductLine, ProteinLine] };

/** The body of a request that sets a line to its new quantity. */
export function transformParamsToV2Format(params: LineChangeParams): CartItemsBody {
  const { product_sku: sku, quantity, product_type, product, selectedProtein } = params;
  // A product that is not sold by the portion counts as one.
  const size = String(product?.portionSize ?? 1);
  tellSessionReplay(params, size);
  const line = { sku, quantity, product_type, size };
  const proteinSku = proteinSkuOf(selectedProtein);
  return {
    items: proteinSku
      ? [line, { sku: proteinSku, parent_sku_id: sku, quantity, product_type: 'protein' }]
      : [line],
  };
}

function tellSessionReplay(params: LineChangeParams, size: string): void {
  const told = {
    cartId: params.cartId,
    selectedProteinSku: params.selectedProtein?.sku,
    selectedProteinType: params.selectedProtein?.type,
    parentSku: params.product_sku,
    productType: params.product_type,
    quantity: params.quantity,
    size,
  };
  try {
    sessionReplay.event('Add to cart', { params: JSON.stringify(told) });
  } catch {
    try {
      sessionReplay.event('Add to cart full story error', { error: 'Error' });
    } catch {
      // A recording that doesn't work must not keep anybody from ordering.
    }
  }
}
