import { useRoute, type RouteProp } from '@react-navigation/native';
import { useCheckAlgoliaV3Index } from '@/hooks/products';
import type { RootParams } from '@/navigation/routes';
import { ProductDetailV2 } from './current/ProductDetailV2';
import { ProductDetail } from './older/ProductDetail';

/** The page of one product, from the generation of the catalogue that serves its week. */
export function ProductDetailScreen() {
  const { params } = useRoute<RouteProp<RootParams, 'ProductDetail'>>();
  const isV3Week = useCheckAlgoliaV3Index(params.productDeliveryDate || params.deliveryDate);
  const Page = isV3Week ? ProductDetailV2 : ProductDetail;
  // What was chosen for one product must not pass to the next.
  return <Page key={params.productSKU} {...params} />;
}
