import type { RootState } from '../contract';
import { getProviceCodeFromPostalCode } from './provinces';

/** The province whose prices apply: that of the address, else that of where the visitor is. */
export const selectProvinceCode = ({
  userReducer: { address },
  locationReducer: { location },
}: RootState): string =>
  address?.provinceCode || location?.region_code || getProviceCodeFromPostalCode(location?.postal);
